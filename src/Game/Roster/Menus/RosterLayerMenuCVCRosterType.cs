/*
 * Offers the current and the next line-up as two toggles and gives back the one pressed.
 */
namespace Game;

/// <summary>Turns between the line-ups of this clan match and of the next.</summary>
public sealed class RosterLayerMenuCVCRosterType : CommonRosterLayerMenu
{
    const string ROSTER_TYPE_CURRNET = "CURRENT", ROSTER_TYPE_NEXT = "NEXT";

    [Node] KivRadio _radio = null!;

    public override void SetInfo(DataContext dataContext, Callback? callback)
    {
        base.SetInfo(dataContext, callback);
        // Compares by reference: an equal copy of the current line-up would turn the toggle to
        // NEXT.
        _radio.SetToggle(ReferenceEquals(Roster, RosterOf(ROSTER_TYPE_CURRNET)) ? ROSTER_TYPE_CURRNET : ROSTER_TYPE_NEXT);
        foreach (var button in _radio.GetToggles()) button.SetEnable(RosterOf(button.Key) is not null);
    }

    public override void OnClick()
    {
        // Nothing is given back when that line-up is missing.
        if (RosterOf(_radio.PressedButtonKey) is { } roster) Give(roster);
    }

    TeamRoster? RosterOf(string key) => _data[key == ROSTER_TYPE_CURRNET ? "CurrentRoster" : "NextRoster"] as TeamRoster;
}
