namespace Game;

/// <summary>Chooses who is invited: monsters and ultimates that don't play and haven't signed as free agents.</summary>
public sealed class FANegotiationPlayerListPopup : UIPopup
{
    public enum SORT_TYPE { NONE, NAME, POSITION, OVERALL }

    [Node] KivFastGrid m_grid = null!;
    [Node] Node _goNoListNoti = null!, _goPlayerCard = null!, _goSort = null!, goNobody = null!, btnConfirm = null!, goList = null!, lbSecond = null!;
    [Node("refPlayerCardBig")] KivRefPrefab cardPlace = null!;
    [Node] Label m_lbConfirm = null!;
    PlayerCardBig card = null!;
    Action<JsonNode> callback = _ => { };
    List<FANegotiationPlayerListItem> items = [];
    TeamPlayer? selected;
    SORT_TYPE _currentSortType;
    bool desc;

    public static void create(JsonNode data, Action<JsonNode> callback)
    {
        var popup = Open<FANegotiationPlayerListPopup>("FANegotiationPlayerListPopup", false);
        popup.callback = callback;
        popup.SetInfo(data);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        cardPlace.OnCreate += made => card = made.Get<PlayerCardBig>()!;
    }

    public void SetInfo(JsonNode data)
    {
        var roster = GameContext.Instance.GetRoster();
        var players = JsonUtils.GetList(data, "players", p => roster.Join(new TeamPlayer(p)));
        var signed = players.FindAll(p => p.playerType is PlayerType.FA or PlayerType.ULTIMATE_FA);
        items = [.. players.Where(p => p.playerType is PlayerType.MONSTER or PlayerType.ULTIMATE && roster.MayLeave(p)
            && !signed.Exists(s => s.personId == p.personId && s.year == p.year)).Select(p => new FANegotiationPlayerListItem(p, this))];
        _goNoListNoti.Active = items.Count == 0;
        btnConfirm.Active = goList.Active = items.Count > 0;
        _goSort.Active = items.Count > 1;
        (_currentSortType, desc) = (SORT_TYPE.OVERALL, true);
        ShowSorted();
        Select(null);
    }

    // ---- the order

    void OnClickName() => Sort(SORT_TYPE.NAME);
    void OnClickPosition() => Sort(SORT_TYPE.POSITION);
    void OnClickOverall() => Sort(SORT_TYPE.OVERALL);

    // The same again turns the order round.
    void Sort(SORT_TYPE type)
    {
        (_currentSortType, desc) = (type, type == _currentSortType && !desc);
        ShowSorted();
        m_grid.scrollView!.SetDragAmount(0, Math.Max(0, items.FindIndex(IsSelected)) / Math.Max(1f, items.Count - 1), false);
    }

    void ShowSorted()
    {
        items = [.. items.Order(Comparer<FANegotiationPlayerListItem>.Create((a, b) => desc ? Compare(b.Player, a.Player) : Compare(a.Player, b.Player)))];
        m_grid.SetItems(items);
    }

    int Compare(TeamPlayer a, TeamPlayer b)
    {
        var collation = LanguageManager.Instance.Collation;
        int order = _currentSortType switch
        {
            SORT_TYPE.NAME => collation.Compare(PlayerUtils.getLastName(a.name), PlayerUtils.getLastName(b.name)),
            SORT_TYPE.POSITION => string.CompareOrdinal(b.GetPosName(), a.GetPosName()),
            _ => (a.GetPriority(), a.GetOverall(StatType.STAT_TYPE_NORMAL)).CompareTo((b.GetPriority(), b.GetOverall(StatType.STAT_TYPE_NORMAL))),
        };
        return order != 0 ? order : collation.Compare(a.name, b.name);
    }

    internal bool IsSelected(FANegotiationPlayerListItem item) => item.Player == selected;

    internal void Select(FANegotiationPlayerListItem? item)
    {
        selected = item?.Player;
        _goPlayerCard.Active = selected is not null;
        goNobody.Active = selected is null && items.Count > 0;
        m_lbConfirm.Id = selected is null ? "Popup_Ok" : "Talks_Invite";
        lbSecond.Active = selected is not null && GameContext.Instance.GetRoster().GetUseOf(selected) == TeamRoster.CardUse.SECOND_CARD;
        if (selected is null) return;
        card.SetInfo(new(selected, CardMode.Native, -128, false, true));
        m_grid.UpdateAllCellData();
    }

    // Without anybody chosen it only closes.
    void OnClickConfirm()
    {
        if (selected is null) Hide();
        else KivNetAPI.GetFaNegotiationPlayerSelect(this, selected.playerId, data =>
        {
            Hide();
            callback(data);
        }, UILobby.Instance.ProcessErrorFaNegotiation);
    }
}
