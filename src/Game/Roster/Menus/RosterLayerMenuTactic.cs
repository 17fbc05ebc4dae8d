/*
 * Leaves for the strategy screen on a click, giving nothing back.
 */
namespace Game;

/// <summary>Opens the club's strategy.</summary>
public sealed class RosterLayerMenuTactic : CommonRosterLayerMenu
{
    public override void OnClick() => UILobby.Instance.SetLayerType(LAYER_TYPE.TEAM_STRATEGY);
}
