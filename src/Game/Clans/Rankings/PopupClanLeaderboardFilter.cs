namespace Game;

/// <summary>Chooses a ballpark, or all of them.</summary>
public sealed class PopupClanLeaderboardFilter : UIPopup
{
    public const int TOTAL_STADIUM_ID = 99;
    /// <summary>The ballpark chosen last.</summary>
    public const string ChosenKey = "clanSelectedStadiumId";

    // The template has room for three rows.
    const int InRow = 3, WrittenRows = 3;
    const float RowHeight = 120;

    [Node] Node m_grid = null!, m_goSlot = null!, frame = null!;
    readonly List<PopupClanLeaderboardFilterSlot> slots = [];
    Action<int> choose = _ => { };
    int shown, selectedStadiumId;

    /// <summary>The choice is asked for only if it isn't shown already.</summary>
    public static void create(List<Stadium> stadiums, int shown, Action<int> choose, bool hasAll = true) =>
        Open<PopupClanLeaderboardFilter>("clanLeaderboardFilterPopup", isAccumulate: false).SetInfo(stadiums, shown, choose, hasAll);

    public void SetInfo(List<Stadium> stadiums, int shown, Action<int> choose, bool hasAll)
    {
        (this.shown, selectedStadiumId, this.choose) = (shown, shown, choose);
        IEnumerable<Stadium> all = hasAll ? [new(null) { stadiumId = TOTAL_STADIUM_ID, stadiumName = Texts.Of("Clan_AllParks") }, .. stadiums] : stadiums;
        Rows.Fill(slots, m_goSlot, m_grid, all, (slot, stadium) => slot.SetInfo(stadium, this));
        frame.SetSize(frame.Width, frame.Height + ((slots.Count + InRow - 1) / InRow - WrittenRows) * RowHeight);
        SetSlotList(shown);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(JsonUtils.GetList(data, "info", s => new Stadium(s)), 2, _ => { }, true);

    public void SetSlotList(int stadiumId)
    {
        selectedStadiumId = stadiumId;
        foreach (var slot in slots) slot.SetSelectState(slot.GetStadiumId() == stadiumId);
    }

    void OnClickChooseStadium()
    {
        if (selectedStadiumId == shown)
        {
            Hide();
            return;
        }
        KivNetAPI.Repeat(this, () =>
        {
            var store = KivUserDefault.Instance;
            int before = store.GetIntForKey(ChosenKey);
            store.SetIntForKey(ChosenKey, selectedStadiumId);
            KivNetAPI.Watch(() => store.SetIntForKey(ChosenKey, before), () => choose(selectedStadiumId));
        });
    }
}
