/*
 * Decides which actions the two picks allow: cancelling needs the left one, comparing needs both,
 * and changing must also pass IsPossible. SetInfo has to run again after a pick or the roster
 * changes, because IsChangeable reads the button's state and doesn't check the roster.
 */
namespace Game;

/// <summary>What can be done with the picked players.</summary>
public sealed class PlayerChangeButtons : Component
{
    [Node] KivButton _btnCompare = null!, _btnCancel = null!, _btnDefenseChange = null!, _btnChange = null!;

    /// <summary>Where two are picked, the reason tells why they can't change.</summary>
    public void SetInfo(TeamPlayer? left, TeamPlayer? right, TeamRoster roster, PlayerCategory playerCategory, Func<string> whyNot)
    {
        bool isPitcher = playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER, hasBoth = left is not null && right is not null;
        _btnCompare.SetEnable(hasBoth, "Change_EffectHint");
        _btnCancel.SetEnable(left is not null);
        // whyNot is called inside the callback, not on each refresh.
        _btnChange.SetEnable(hasBoth && IsPossible(left!.playerId, right!.playerId, roster, isPitcher), () => Tell(hasBoth ? whyNot() : Texts.Of("Change_EffectHint")));
        _btnDefenseChange.Node.Active = !isPitcher;
        _btnDefenseChange.SetEnable(hasBoth && roster.IsFirstPlayer(left!.playerId) && roster.IsFirstPlayer(right!.playerId) && roster.IsSwapPositionAvailable(left.playerId, right.playerId), "Change_PositionsWhen");
    }

    static void Tell(string why) => ToastPopupManager.Instance.create(why);

    public bool IsChangeable() => _btnChange.IsEnable();

    internal static bool IsPossible(int left, int right, TeamRoster roster, bool isPitcher)
    {
        bool leftPlays = roster.IsFirstPlayer(left), rightPlays = roster.IsFirstPlayer(right);
        if (!leftPlays && !rightPlays) return false;
        // The one who plays becomes the source: if only 12 plays, (7, 12) turns into (12, 7). If
        // both play, left stays the source.
        var (source, target) = leftPlays ? (left, right) : (right, left);
        // Two fielders who both play pass at once; the position check is for one from outside the
        // line-up.
        return isPitcher ? roster.IsSubstitutablePitcher(source, target, false) : leftPlays && rightPlays || roster.CheckRosterPosition(source, target);
    }
}
