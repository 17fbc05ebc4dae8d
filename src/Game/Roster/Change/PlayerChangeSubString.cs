namespace Game;

/// <summary>The bench, or those of it who can take a starter's place; the best first.</summary>
public sealed class PlayerChangeSubString : Component
{
    [Node("kivScrollView")] KivFastGrid _kivFastGrid = null!;
    [Node] Label _lbNobody = null!;
    List<DeckChangeCondition> _listDeckChangeDonditions = [];
    NewPlayerChangeLayerPlayerChange panel = null!;
    PlayerCategory? bench;                      // none: it begins anew
    bool isWhole;
    float place;                                // of the whole bench, while only those are listed who can take a starter's place

    public IEnumerable<TeamPlayer> Players => _kivFastGrid.m_listData.Select(i => ((PlayerChangeSlotItem)i).Player);
    public bool IsEmpty => _lbNobody.Node.Active;

    public void SetInfo(NewPlayerChangeLayerPlayerChange panel, List<DeckChangeCondition> rules) => (this.panel, _listDeckChangeDonditions) = (panel, rules);

    /// <summary>Another choice of players begins at its start.</summary>
    public void Restart() => bench = null;

    public void SetSubPlayerList(TeamRoster roster, PlayerCategory playerCategory, PlayerFilter filter, TeamPlayer? starter)
    {
        var players = playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER
            ? starter is null ? roster.GetSecondPitchers() : roster.GetSubstitutePitchers(starter.playerId, starter.GetPitcherPosition())
            : starter is null ? roster.GetSecondFielders() : roster.GetSubstituteFielders(starter.playerId);
        // where rules fill the whole line-up, nobody else can come in
        var minimums = _listDeckChangeDonditions.Where(r => !r.IsLess()).ToList();
        if (minimums.Sum(r => r.GetCount()) < DeckChangeCondition.MAX_PLAYER_NUM) minimums.Clear();
        if (bench != playerCategory) (bench, place) = (playerCategory, 0);
        else if (isWhole) place = _kivFastGrid.scrollView!.panel.ClipOffset.X;
        isWhole = starter is null;
        _kivFastGrid.SetItems(players.Select(p => (Player: p, Overall: p.GetOverall(roster.Counts)))
            .Where(p => filter.Check(p.Player, p.Overall) && p.Player.playerId != GameContext.Instance.FaPlayerId && minimums.TrueForAll(r => r.CheckCondition(p.Player)))
            .OrderByDescending(p => p.Overall).ThenByDescending(p => p.Player.GetPriority()).Select(p => new PlayerChangeSlotItem(panel, p.Player)));
        var view = _kivFastGrid.scrollView!;
        view.MoveTo(view.panel.ClipOffset with { X = isWhole ? place : 0 });
        view.RestrictWithinBounds(true);
        _lbNobody.Node.Active = _kivFastGrid.m_listData.Count == 0;
        _lbNobody.Id = players.Exists(p => !filter.Check(p, p.GetOverall(roster.Counts))) ? "List_Nobody" : starter is null ? "Change_NobodyWaits" : "Found_Nobody";
    }

    public void ShowPicks()
    {
        foreach (var cell in _kivFastGrid.CellListData ?? []) if (cell is PlayerChangeSlot slot) slot.ShowPick();
    }
}
