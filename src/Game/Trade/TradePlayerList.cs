namespace Game;

/// <summary>The club's cards that may go, filtered and sorted.</summary>
public sealed class TradePlayerList : Component
{
    public enum SORT_TYPE { NONE, OVERALL, NAME, POSITION }

    internal sealed record Order(SORT_TYPE Type, bool IsDesc, PlayerFilter Filter);

    [Node("goEmpty01")] KivFastGrid m_KivUIGrid = null!;
    [Node] KivSwitch m_switchNobody = null!;
    [Node] Node goFiltered = null!;
    SORT_TYPE m_currentSortType = SORT_TYPE.OVERALL;
    bool m_isDesc;
    PlayerFilter m_playerFilter = new(false);
    TradeLayer layer = null!;

    internal Order Shown => new(m_currentSortType, m_isDesc, m_playerFilter);
    internal ScrollView View => m_KivUIGrid.scrollView!;

    internal void SetInfo(TradeLayer layer, Order? order)
    {
        this.layer = layer;
        if (order is not null) (m_currentSortType, m_isDesc, m_playerFilter) = (order.Type, order.IsDesc, order.Filter);
        GeneratePlayerList();
    }

    /// <summary>Lists them anew; the list stays where it is.</summary>
    public void GeneratePlayerList()
    {
        var players = GameContext.Instance.GetRoster().players;
        var free = players.FindAll(MayGo);
        m_KivUIGrid.m_listData = [.. free.Where(p => m_playerFilter.Check(p, OverallOf(p))).Order(Comparer<TeamPlayer>.Create((a, b) => m_isDesc ? Compare(b, a) : Compare(a, b))).Select(p => new TradeListItem(p))];
        m_KivUIGrid.UpdateAllCellData();
        goFiltered.Active = !m_playerFilter.IsAll;
        m_switchNobody.SetCase(m_KivUIGrid.m_listData.Count > 0 ? null : free.Count > 0 ? "filtered" : players.Exists(p => layer.IsTrading(p.playerId)) ? "others" : "nobody");
    }

    bool MayGo(TeamPlayer player) => GameContext.Instance.GetRoster().MayLeave(player) && player.playerType is not (PlayerType.FA or PlayerType.ULTIMATE_FA)
        && !layer.IsTrading(player.playerId);

    static int OverallOf(TeamPlayer player) => player.GetOverall(StatType.STAT_TYPE_NATIVE);

    // Equals keep the order of the roster.
    int Compare(TeamPlayer a, TeamPlayer b)
    {
        var collation = LanguageManager.Instance.Collation;
        int order = m_currentSortType switch
        {
            SORT_TYPE.NAME => collation.Compare(PlayerUtils.getLastName(a.name), PlayerUtils.getLastName(b.name)),
            SORT_TYPE.POSITION => string.CompareOrdinal(b.GetPosName(), a.GetPosName()),
            _ => OverallOf(a).CompareTo(OverallOf(b)),
        };
        if (order == 0) order = collation.Compare(a.name, b.name);
        return order != 0 ? order : a.GetPriority().CompareTo(b.GetPriority());
    }

    void OnClickSortOverall() => Sort(SORT_TYPE.OVERALL);
    void OnClickSortName() => Sort(SORT_TYPE.NAME);
    void OnClickSortPos() => Sort(SORT_TYPE.POSITION);

    // The same again turns the order round.
    void Sort(SORT_TYPE type)
    {
        (m_isDesc, m_currentSortType) = (type == m_currentSortType && !m_isDesc, type);
        GeneratePlayerList();
        m_KivUIGrid.scrollView!.ResetPosition();
    }

    void OnClickOption()
    {
        PlayerFilterPopup.create(m_playerFilter, filter =>
        {
            (m_playerFilter, m_isDesc) = (filter, false);
            GeneratePlayerList();
            m_KivUIGrid.scrollView!.ResetPosition();
        }, false, false);
    }
}
