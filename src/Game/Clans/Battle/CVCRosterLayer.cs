namespace Game;

/// <summary>The line-ups that a club handed in for the clans' battles.</summary>
public sealed class CVCRosterLayer : CommonRosterLayer
{
    [Node] KivSwitch _switchAllStarInfo = null!;
    [Node] Node _goRecordSlot = null!;
    [Node] Table _tableRecord = null!;
    const string IsNext = "next";
    TeamRoster? _currentRoster, _nextRoster;
    bool isOver;                // nobody starts in the current match any more

    public override void SetInfo(JsonNode data)
    {
        (_currentRoster, _nextRoster) = (JsonUtils.GetObject(data, "current", r => new TeamRoster(r)), JsonUtils.GetObject(data, "next", r => new TeamRoster(r)));
        isOver = JsonUtils.GetBool(JsonUtils.GetNode(data, "current"), "isOver");
        bool isNext = GetPreObj(IsNext, false) is true;         // before a look at the shop
        SetInfo((isNext ? _nextRoster ?? _currentRoster : _currentRoster ?? _nextRoster)!, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL_FUE, TakeCategory(), RosterLayerPlayersSlot.CLICK_STATE.BIGCARD);
        AskAfter(KivUtils.Tomorrow, () => UILobby.Instance.Reopen());           // the next match is the current one then
    }

    public override bool CommonUpdateJob()
    {
        SetObjForParam(IsNext, _roster == _nextRoster);
        return base.CommonUpdateJob();
    }

    public override DataContext GenerateMenuDataContext()
    {
        var context = base.GenerateMenuDataContext();
        (context["CurrentRoster"], context["NextRoster"]) = (_currentRoster, _nextRoster);
        return context;
    }

    public override void Refresh()
    {
        _rosterLayerPlayers.IsOver = isOver && _roster == _currentRoster;
        base.Refresh();
        _switchAllStarInfo.SetCase("synergy");
        RosterLayerRecordSlot.ShowAll(_goRecordSlot, _tableRecord, _roster);
    }

    void OnClickAllStarRecordEffect() => AllstarRecordEffectInfoPopup.create(_roster, null, false);
}
