/*
 * Fetches a proposal on a click and shows it beside the present line-up; AutoSetPopup gets Give as
 * its callback.
 */
namespace Game;

/// <summary>Asks for a proposed line-up.</summary>
public sealed class RosterLayerMenuAutoRosterServer : CommonRosterLayerMenu
{
    public override void OnClick() => KivNetAPI.GetRosterAuto(this, proposal => AutoSetPopup.create(GameContext.Instance.GetRoster(), new(proposal), Give));
}
