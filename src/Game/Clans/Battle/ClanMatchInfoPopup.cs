namespace Game;

/// <summary>Every game of the battle: defences on one tab, attacks on the other.</summary>
public sealed class ClanMatchInfoPopup : UIPopup
{
    [Node] KivRadio m_radioTab = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] Node m_grid = null!, m_goClanMatchInfoSlot = null!, emptyLabel = null!;
    readonly List<ClanMatchInfoSlot> slots = [];
    List<CvCMatchSummaryInfo> m_listInfo = [];
    string shown = "";

    public static void create(JsonNode data) => Open<ClanMatchInfoPopup>("clanMatchInfoPopup", isAccumulate: false).SetInfo(data);

    public void SetInfo(JsonNode data)
    {
        m_listInfo = JsonUtils.GetList(data, g => new CvCMatchSummaryInfo(g));
        ShowTab();
    }

    void OnPressRadio()
    {
        if (m_radioTab.PressedButtonKey != shown) ShowTab();
    }

    void ShowTab()
    {
        shown = m_radioTab.PressedButtonKey;
        var other = shown == "attackInfo" ? "DEF" : "ATK";
        Rows.Fill(slots, m_goClanMatchInfoSlot, m_grid, m_listInfo.Where(g => g.gameType != other), (slot, game) => slot.SetInfo(game));
        emptyLabel.Active = slots.Count == 0;
        m_scrollView.ResetPosition();
    }
}
