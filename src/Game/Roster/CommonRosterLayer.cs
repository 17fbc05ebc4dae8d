namespace Game;

/// <summary>A screen that shows a line-up: its menus get one set of arguments, and what they give back changes what is shown.</summary>
public abstract class CommonRosterLayer : CommonLayer
{
    [Node] protected RosterLayerMenu _rosterLayerMenu = null!;
    [Node] protected RosterLayerPlayers _rosterLayerPlayers = null!;
    [Node("overall", Optional = true)] RosterLayerCommonOverallInfo? _overallInfo;
    protected TeamRoster _roster = null!;
    protected PlayerCategory _playerCategory;
    protected string _playerCardMode = "";
    PlayerCategory? left;
    protected RosterLayerPlayersSlot.CLICK_STATE _playerCardClickState;

    public virtual void SetInfo(TeamRoster roster, string playerCardMode, PlayerCategory playerCategory, RosterLayerPlayersSlot.CLICK_STATE playerCardClickState)
    {
        base.SetInfo(null!);
        (_roster, _playerCardMode, _playerCategory, _playerCardClickState) = (roster, playerCardMode, playerCategory, playerCardClickState);
        Refresh();
    }

    /// <summary>Another club's line-up begins with its fielders; back from another screen, with those that were shown.</summary>
    protected PlayerCategory TakeCategory(PlayerCategory usual = PlayerCategory.PLAYER_CATEGORY_FIELDER)
    {
        if (GetPreTabType(true) is >= 0 and var shown) left = (PlayerCategory)shown;
        SetTabTypeForParam(() => (int)_playerCategory);
        SetUpdateJob();
        return left ?? usual;
    }

    public virtual void Refresh()
    {
        _rosterLayerMenu.SetInfo(GenerateMenuDataContext(), OnCallbackMenu);
        _rosterLayerPlayers.SetInfo(_roster, _playerCardMode, _playerCategory, _playerCardClickState, OnClickNullPlayer);
        if (_overallInfo != null) _overallInfo.SetInfo(_roster, _playerCategory, _playerCardMode);
    }

    public virtual DataContext GenerateMenuDataContext() => new() { ["PlayerCategory"] = _playerCategory, ["TeamRoster"] = _roster };

    /// <summary>What a tap on an empty place does, if anything.</summary>
    protected virtual Action? OnClickNullPlayer => null;

    public void OnCallbackMenu(DataContext data)
    {
        if (data["PlayerCategory"] is PlayerCategory category) _playerCategory = category;
        if (data["TeamRoster"] is TeamRoster roster) _roster = roster;
        Refresh();
    }
}
