/*
 * Shows both picks of a player change. ChangePlayer passes the same state to the two boxes in one
 * call, and each derives from null picks and isFixed which hint is visible. Player details go to a
 * PlayerChangeInfoBox, which hides itself for null. Of the two, only the left box remembers
 * anything: the last fixed player.
 */
namespace Game;

/// <summary>Both picked players side by side, or what to do next.</summary>
public sealed class PlayerChangeBoxes : Component
{
    [Node] PlayerChangeLeftBox _playerChangeLeftBox = null!;
    [Node] PlayerChangeRightBox _playerChangeRightBox = null!;

    public void ChangePlayer(TeamRoster roster, TeamPlayer? left, TeamPlayer? right, bool isFixed, bool fitAll)
    {
        _playerChangeLeftBox.Show(roster, left, isFixed);
        _playerChangeRightBox.Show(roster, left, right, isFixed, fitAll);
    }
}

/// <summary>The first pick.</summary>
public sealed class PlayerChangeLeftBox : Component
{
    [Node] Node _goChangeSelectBoxEmpty = null!, _goChangeSelectBoxFixed = null!;
    [Node] PlayerChangeInfoBox _playerChangeInfoBox = null!;
    [Node] AlphaTween _tweenWhite = null!;
    TeamPlayer? _teamPlayer;

    public void Show(TeamRoster roster, TeamPlayer? player, bool isFixed)
    {
        _goChangeSelectBoxEmpty.Active = player is null;
        _goChangeSelectBoxFixed.Active = isFixed;
        _playerChangeInfoBox.SetInfo(player, roster);
        // Restarts the tween only when the fixed player differs from the remembered one, so
        // repeated calls with the same pick don't replay it.
        if (isFixed && player != _teamPlayer) {
            _tweenWhite.ResetToBeginning();
            _tweenWhite.PlayForward();
        }
        // Cleared while nothing is fixed, so fixing the same player again later plays the tween
        // anew.
        _teamPlayer = isFixed ? player : null;
    }
}

/// <summary>The second pick.</summary>
public sealed class PlayerChangeRightBox : Component
{
    [Node] Label _lbSecond = null!;
    [Node] Node _goChangeSelectBoxSeason = null!, _goChangeSelectBoxWait = null!, _goChangeSelectBoxEmpty = null!;
    [Node] PlayerChangeInfoBox _playerChangeInfoBox = null!;

    public void Show(TeamRoster roster, TeamPlayer? left, TeamPlayer? player, bool isFixed, bool fitAll)
    {
        _lbSecond.Id = fitAll ? "Change_PickAny" : "Change_PickSecond";
        _playerChangeInfoBox.SetInfo(player, roster);
        // Without a second player exactly one of the three hints shows; with one, none does.
        _goChangeSelectBoxEmpty.Active = player is null && isFixed;
        _goChangeSelectBoxWait.Active = player is null && !isFixed && left is not null;
        _goChangeSelectBoxSeason.Active = player is null && !isFixed && left is null;
    }
}
