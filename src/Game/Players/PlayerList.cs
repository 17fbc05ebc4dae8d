using static Game.PlayerList.SORT_TYPE;

namespace Game;

/// <summary>The club's fielders or pitchers: filtered, sorted, and with seven columns of ratings or records.</summary>
public sealed partial class PlayerList : CommonLayer
{
    public enum TAB_TYPE { STAT, RECORD_1, RECORD_2, RECORD_3, NUM }
    public enum RECORD_TYPE { LEAGUE, LADDER }

    const string SAVE_KEY_SORTNUM = "SORT_NUM", SAVE_KEY_SORTFILTER = "SORT_FILTER", SAVE_KEY_SORTTYPE = "SORT_TYPE", SAVE_KEY_RECORDTYPE = "RECORD_TYPE", TAB_CATEGORY_PITCHER = "PITCHER";
    const int NoColumn = -1;

    SortOn m_sortOn = new();
    PlayerCategory m_playerCategory;
    TAB_TYPE m_tabType;
    int m_sortNum = NoColumn;
    PlayerFilter m_playerFilter = null!;
    TeamRoster? shownRoster;
    [Node] KivRadio m_radioCategory = null!;
    [Node] KivToggleButton m_toggleLeagueLadder = null!;
    [Node] KivLabelChangerParser m_lbChangerTabName = null!;
    [Node] TradePlayerCount m_tradePlayerCount = null!;
    [Node] List<KivLabelChangerParser> m_listLabelChangerHd = [];
    [Node] List<Node> m_listSprSelect = [];
    [Node] KivFastGrid m_KivUIGrid = null!;
    [Node] KivFastScrollView m_scrollViewRow = null!;
    [Node] Node m_goNobody = null!, goFiltered = null!;

    public RECORD_TYPE RecordType { get; private set; }
    /// <summary>What stands in the seven columns.</summary>
    internal SORT_TYPE[] Columns { get; private set; } = [];
    /// <summary>The column that the list is sorted by, unless it is that of the level.</summary>
    internal int MarkedColumn => m_sortNum;
    /// <summary>The players as they are listed now.</summary>
    public IEnumerable<TeamPlayer> Players => m_KivUIGrid.m_listData.Select(i => ((PlayerListItem)i).m_Player);

    /// <summary>Begins with the filter, category, records, order and place of the last visit that the way back leads to.</summary>
    public void Init(PlayerCategory playerCategory)
    {
        m_playerFilter = GetPreObj(SAVE_KEY_SORTFILTER, false) as PlayerFilter ?? new(true);
        bool isPitcher = GetPreStrTabType(false) is { Length: > 0 } tab ? tab == TAB_CATEGORY_PITCHER : playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
        SetStrTabTypeForParam(() => m_radioCategory.PressedButtonKey);
        SetScrollForParam(m_scrollViewRow);
        SetObjForParam(SAVE_KEY_SORTFILTER, m_playerFilter);
        m_radioCategory.SetToggle(isPitcher ? 1 : 0);
        m_toggleLeagueLadder.SetState(GetPreObj(SAVE_KEY_RECORDTYPE, false) is RECORD_TYPE.LADDER);
        ChooseRecords();
        ShowCategory();
        RestoreOrder();
        GetPreScPos(m_scrollViewRow, false);
        SetUpdateJob();
    }

    void RestoreOrder()
    {
        if (GetPreObj(SAVE_KEY_SORTTYPE, false) is not SortOn saved) return;
        int column = GetPreObj(SAVE_KEY_SORTNUM, false) as int? ?? NoColumn;
        // The list begins with its first columns again: what was sorted by one of the others follows the one in its place.
        if (column != NoColumn && Columns[column] != saved.sortType)
        {
            SortBy(Columns[column], column);
            return;
        }
        m_sortOn = saved;
        Mark(column);
        Sort();
        m_KivUIGrid.UpdateAllCellData();
    }

    /// <summary>Shows the cards as the club has them now: changed ones anew, and none that has left. Who came meanwhile is sorted in.</summary>
    public void Renew()
    {
        var roster = GameContext.Instance.GetRoster();
        var listed = m_KivUIGrid.m_listData.Select(i => ((PlayerListItem)i).m_Player.playerId).ToHashSet();
        if (Fitting.Any(p => !listed.Contains(p.playerId)))
        {
            GeneratePlayerList();
            return;
        }
        foreach (PlayerListItem item in m_KivUIGrid.m_listData.ToArray())
            if (roster.GetPlayer(item.m_Player.playerId) is { } player) item.m_Player = player; else m_KivUIGrid.RemoveItem(item, false);
        Sort();
        ShowCount();
    }

    // A reward that is taken over the list brings players.
    protected override void OnUpdate()
    {
        if (!ReferenceEquals(shownRoster, GameContext.Instance.GetRoster())) GeneratePlayerList();
    }

    /// <summary>The lineup opens on the side that was listed last, and the next visit begins anew.</summary>
    protected override void GoBack()
    {
        StackContext2.Instance.DelParam(LAYER_TYPE.PLAYER_LIST);
        UILobby.Instance.gotoBack(new() { ["PlayerCategory"] = m_playerCategory });
    }

    // The marks stay while he looks.
    protected override void OnDestroy()
    {
        SeenCards.Instance.Add(Players);
        base.OnDestroy();
    }

    // ---- which players

    void OnPressRadioCategory()
    {
        if (PressedCategory == m_playerCategory) return;
        SeenCards.Instance.Add(Players);
        ShowCategory();
        ToStart();
    }

    PlayerCategory PressedCategory => m_radioCategory.PressedButtonKey == TAB_CATEGORY_PITCHER ? PlayerCategory.PLAYER_CATEGORY_PITCHER : PlayerCategory.PLAYER_CATEGORY_FIELDER;

    void ShowCategory()
    {
        m_playerCategory = PressedCategory;
        m_tabType = TAB_TYPE.STAT;
        SetTab();
        m_sortOn = new() { sortType = OVERALL };
        Mark(NoColumn);
        GeneratePlayerList();
    }

    IEnumerable<TeamPlayer> Fitting => GameContext.Instance.GetRoster().players
        .Where(p => p.playerCategory == m_playerCategory && m_playerFilter.Check(p, p.GetOverall(StatType.STAT_TYPE_NORMAL)));

    void GeneratePlayerList()
    {
        m_KivUIGrid.m_listData = [.. Fitting.Select(p => new PlayerListItem(p, this))];
        Sort();
        ShowCount();
    }

    void ShowCount()
    {
        var roster = shownRoster = GameContext.Instance.GetRoster();
        m_goNobody.Active = m_KivUIGrid.m_listData.Count == 0;
        goFiltered.Active = !m_playerFilter.IsAll;
        m_tradePlayerCount.SetInfo(roster.players.Count, roster.rosterLimit);
        m_KivUIGrid.UpdateAllCellData();
    }

    void OnClickOption()
    {
        PlayerFilterPopup.create(m_playerFilter, _ =>
        {
            GeneratePlayerList();
            ToStart();
        }, true, false);
    }

    // ---- which columns

    void OnClickLeft() => Turn(-1);
    void OnClickRight() => Turn(1);

    void Turn(int step)
    {
        const int count = (int)TAB_TYPE.NUM;
        m_tabType = (TAB_TYPE)(((int)m_tabType + step + count) % count);
        Mark(NoColumn);
        SetTab();
        m_KivUIGrid.UpdateAllCellData();
    }

    void SetTab()
    {
        Columns = PlayerFigures.ColumnsOf(m_playerCategory, m_tabType);
        bool isPitcher = m_playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
        foreach (var head in m_listLabelChangerHd) head.SetLabel((int)m_tabType + (isPitcher ? (int)TAB_TYPE.NUM : 0));
        m_lbChangerTabName.SetLabel((int)m_tabType);
    }

    void ChooseRecords()
    {
        RecordType = m_toggleLeagueLadder.IsSelected ? RECORD_TYPE.LADDER : RECORD_TYPE.LEAGUE;
        SetObjForParam(SAVE_KEY_RECORDTYPE, RecordType);
    }

    void OnPressLeagueLadder()
    {
        ChooseRecords();
        if (m_sortNum != NoColumn) Sort();          // the marked column stays in order
        m_KivUIGrid.UpdateAllCellData();
    }

    // ---- which order

    void OnClickSortOverall() => OnClickSort(OVERALL, NoColumn);
    void OnClickSortName() => OnClickSort(NAME, NoColumn);
    void OnClickSortPos() => OnClickSort(POSITION, NoColumn);

    void OnClickColumn(Node head)
    {
        int column = m_listSprSelect.FindIndex(mark => mark.Parent == head);
        OnClickSort(Columns[column], column);
    }

    void OnClickSort(SORT_TYPE type, int column)
    {
        SortBy(type, column);
        ToStart();
    }

    // The same again turns the order round, as long as its column is marked.
    void SortBy(SORT_TYPE type, int column)
    {
        if (type == LEVEL) column = NoColumn;
        m_sortOn = new() { sortType = type, desc = type == m_sortOn.sortType && column == m_sortNum && !m_sortOn.desc };
        Mark(column);
        Sort();
        m_KivUIGrid.UpdateAllCellData();
    }

    void Sort()
    {
        SetObjForParam(SAVE_KEY_SORTTYPE, m_sortOn);
        m_sortOn.Sort(m_KivUIGrid.m_listData);
    }

    void Mark(int column)
    {
        m_sortNum = column;
        SetObjForParam(SAVE_KEY_SORTNUM, column, column == NoColumn);
        for (int i = 0; i < m_listSprSelect.Count; i++) m_listSprSelect[i].Active = i == column;
    }

    void ToStart() => m_scrollViewRow.ResetPosition();
}
