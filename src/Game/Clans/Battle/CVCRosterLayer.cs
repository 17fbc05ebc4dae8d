namespace Game;

/// <summary>The line-ups that a club handed in for the clans' battles.</summary>
public sealed class CVCRosterLayer : CommonRosterLayer
{
    [Node] KivSwitch _switchAllStarInfo = null!;
    [Node] Node _goRecordSlot = null!;
    [Node] Table _tableRecord = null!;
    TeamRoster? _currentRoster, _nextRoster;

    public override void SetInfo(JsonNode data)
    {
        (_currentRoster, _nextRoster) = (JsonUtils.GetObject(data, "current", r => new TeamRoster(r)), JsonUtils.GetObject(data, "next", r => new TeamRoster(r)));
        SetInfo((_currentRoster ?? _nextRoster)!, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL_FUE, PlayerCategory.PLAYER_CATEGORY_FIELDER, RosterLayerPlayersSlot.CLICK_STATE.BIGCARD);
    }

    public override DataContext GenerateMenuDataContext()
    {
        var context = base.GenerateMenuDataContext();
        (context["CurrentRoster"], context["NextRoster"]) = (_currentRoster, _nextRoster);
        return context;
    }

    public override void Refresh()
    {
        base.Refresh();
        _switchAllStarInfo.SetCase("synergy");
        RosterLayerRecordSlot.ShowAll(_goRecordSlot, _tableRecord, _roster);
    }

    void OnClickAllStarRecordEffect() => AllstarRecordEffectInfoPopup.create(_roster, null, false);
}
