namespace Game;

/// <summary>Who came out of reports last. What is locked here is saved when the list closes.</summary>
public sealed class ScoutRecentPopup : UIPopup
{
    [Node] Node m_goEmpty = null!, m_goSlot = null!;
    readonly List<ScoutReportRecentSlot> slots = [];
    bool isSending;

    public static void create(JsonNode data) => Open<ScoutRecentPopup>("scoutRecentPopup", false).SetInfo(data);

    public void SetInfo(JsonNode data)
    {
        foreach (var player in JsonUtils.GetList(data, "recentSrPlayers", p => p))
        {
            slots.Add(Rows.Add<ScoutReportRecentSlot>(m_goSlot));
            slots[^1].SetInfo(GameContext.Instance.GetRoster().Join(new(JsonUtils.GetNode(player, "teamPlayer"))), JsonUtils.GetBool(player, "firstPlayer"));
        }
        m_goEmpty.Active = slots.Count == 0;
    }

    public override void onCloseClick()
    {
        if (!slots.Exists(s => s.IsChanged)) Hide();
        else if (!isSending) Save();
    }

    void Save()
    {
        isSending = true;
        var locked = slots.FindAll(s => s.IsLocked).ConvertAll(s => s.Player.playerId);
        KivNetAPI.Watch(() => isSending = false, () => KivNetAPI.SetRecentSrPlayerLock(this, _ =>
        {
            foreach (var slot in slots) GameContext.Instance.GetRoster().LockPlayer(slot.Player.playerId, slot.IsLocked);
            Hide();
        }, locked.Count > 0 ? locked : null));
    }

    public override void onBackBtnClick() => onCloseClick();
}
