namespace Game;

/// <summary>Replaces the core fielder or the core pitcher by another card of the roster.</summary>
public sealed class CorePlayerListPopup : UIPopup
{
    public delegate void Callback(TeamPlayer coreFielder, TeamPlayer corePitcher);

    public enum SORT_TYPE { NONE, NAME, POSITION, OVERALL }

    /// <summary>The order of the list: the best, the latest or the first in front, or the other way round.</summary>
    public sealed class SortOn : IComparer<TeamPlayer>
    {
        bool desc;
        SORT_TYPE sortType;

        public void SetDesc(bool isReversed) => desc = isReversed;
        public bool GetDesc() => desc;
        public void RevertDesc() => desc = !desc;
        public void SetType(SORT_TYPE type) => sortType = type;

        public int Compare(TeamPlayer? a, TeamPlayer? b) => (desc ? -1 : 1) * (sortType switch
        {
            SORT_TYPE.OVERALL => First(b!.GetOverall(StatType.STAT_TYPE_NATIVE).CompareTo(a!.GetOverall(StatType.STAT_TYPE_NATIVE)), Kind(a, b)),
            SORT_TYPE.NAME => First(string.CompareOrdinal(b!.teamCode, a!.teamCode), b.year.CompareTo(a.year),
                Texts(PlayerUtils.getLastName(a.name), PlayerUtils.getLastName(b.name)), Kind(a, b)),
            SORT_TYPE.POSITION => First(Texts(b!.GetPosName(), a!.GetPosName()), Kind(a, b), b.year.CompareTo(a.year), Texts(a.name, b.name)),
            _ => 0,
        });

        static int First(params ReadOnlySpan<int> results)
        {
            foreach (int result in results) if (result != 0) return result;
            return 0;
        }

        static int Kind(TeamPlayer a, TeamPlayer b) => b.GetPriority().CompareTo(a.GetPriority());

        static int Texts(string a, string b) => LanguageManager.Instance.Collation.Compare(a, b);
    }

    readonly SortOn m_sortOn = new();
    [Node] KivFastGrid m_grid = null!;
    [Node] KivRefPrefab m_cardPlace = null!;
    PlayerCardBig m_playerCard = null!;
    [Node] Node m_goNobody = null!;
    [Node] KivButton m_btnConfirm = null!;
    SORT_TYPE m_currentSortType;
    Callback? selector;
    PlayerCategory m_playerCategory;
    TeamRoster m_teamRoster = null!;
    List<TeamPlayer> m_listPlayer = [];
    int m_selectedPlayerId;

    public static void create(PlayerCategory category, TeamRoster roster, Callback? callback, bool isAccumulate) =>
        Open<CorePlayerListPopup>("corePlayerListPopup", isAccumulate).SetInfo(category, roster, callback);

    /// <summary>For previews: the sample club's fielders.</summary>
    public void ShowSample(JsonNode data) => SetInfo((PlayerCategory)JsonUtils.GetInt(data, "category"), GameContext.Instance.GetRoster(), null);

    public void SetInfo(PlayerCategory category, TeamRoster roster, Callback? callback)
    {
        (m_playerCategory, m_teamRoster, selector) = (category, roster, callback);
        m_sortOn.SetDesc(false);
        GenerateSlot(SORT_TYPE.OVERALL);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_cardPlace.OnCreate += OnCreatePlayer;
    }

    public void OnCreatePlayer(Node card) => m_playerCard = card.Get<PlayerCardBig>()!;

    // ---- the list

    void OnClickName() => GenerateSlot(SORT_TYPE.NAME);
    void OnClickPosition() => GenerateSlot(SORT_TYPE.POSITION);
    void OnClickOverall() => GenerateSlot(SORT_TYPE.OVERALL);

    void GenerateSlot(SORT_TYPE type)
    {
        m_listPlayer = [.. m_teamRoster.players.Where(p => p.playerCategory == m_playerCategory && !m_teamRoster.IsCorePlayer(p.playerId) && p.playerId != GameContext.Instance.FaPlayerId)];
        Sort(type);
        m_selectedPlayerId = 0;
        m_grid.SetItems(m_listPlayer.Select(p => new CorePlayerListItem(p, this)));
        m_grid.scrollView!.ResetPosition();
        m_cardPlace.Node.Active = m_listPlayer.Count > 0;
        m_goNobody.Active = m_listPlayer.Count == 0;
        m_btnConfirm.SetEnable(m_listPlayer.Count > 0);
        if (m_grid.GetCellData(0) is CorePlayerListItem first) OnSelectSlot(first);
    }

    // Another press on the same title turns the order round.
    void Sort(SORT_TYPE type)
    {
        if (type == m_currentSortType) m_sortOn.RevertDesc(); else m_sortOn.SetDesc(false);
        m_currentSortType = type;
        m_sortOn.SetType(type);
        m_listPlayer.Sort(m_sortOn);
    }

    public void OnSelectSlot(CorePlayerListItem selected)
    {
        foreach (var item in m_grid.m_listData.OfType<CorePlayerListItem>()) item.IsSelected = item == selected;
        m_grid.UpdateAllCellData();
        m_playerCard.SetInfo(new(selected.Player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, -128, false, true));
        m_selectedPlayerId = selected.Player.playerId;
    }

    // ---- the change

    void OnClickConfirm()
    {
        if (m_selectedPlayerId == 0) return;
        KivNetAPI.SetCorePlayer(this, m_playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? 2 : 1, m_selectedPlayerId, OnChanged);
    }

    void OnChanged(JsonNode data)
    {
        TeamPlayer fielder = m_teamRoster.Join(new(data["coreFielder"])), pitcher = m_teamRoster.Join(new(data["corePitcher"]));
        m_teamRoster.corePlayerIds = [fielder.playerId, pitcher.playerId];
        GameContext.Instance.SetRoster(m_teamRoster, false);
        selector?.Invoke(fielder, pitcher);
        Hide();
    }
}
