/*
 * Switches the screen between its two pages and lights a mark on each toggle whose first players
 * are incomplete.
 */
namespace Game;

/// <summary>Turns between fielders and pitchers, and warns of empty places.</summary>
public sealed class RosterLayerMenuPlayerCategory : CommonRosterLayerMenu
{
    const string PLAYER_CATEGORY_FIELDER = "FIELDER", PLAYER_CATEGORY_PITCHER = "PITCHER";

    [Node] KivRadio _radio = null!;
    [Node] Node _goNotifyFielder = null!, _goNotifyPitcher = null!;

    public override void SetInfo(DataContext dataContext, Callback? callback)
    {
        base.SetInfo(dataContext, callback);
        _radio.SetToggle(Category == PlayerCategory.PLAYER_CATEGORY_FIELDER ? PLAYER_CATEGORY_FIELDER : PLAYER_CATEGORY_PITCHER);
        (_goNotifyFielder.Active, _goNotifyPitcher.Active) = (Roster.ExistEmptyFirstFielder(), Roster.ExistEmptyFirstPitcher());
    }

    /// <summary>
    /// Give would send a roster, so the callback is called directly with the category alone. A
    /// pressed key other than FIELDER counts as pitchers.
    /// </summary>
    public override void OnClick() =>
        _callback?.Invoke(new() { ["PlayerCategory"] = _radio.PressedButtonKey == PLAYER_CATEGORY_FIELDER ? PlayerCategory.PLAYER_CATEGORY_FIELDER : PlayerCategory.PLAYER_CATEGORY_PITCHER });
}
