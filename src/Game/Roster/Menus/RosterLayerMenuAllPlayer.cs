namespace Game;

/// <summary>Opens the list of all players.</summary>
public sealed class RosterLayerMenuAllPlayer : CommonRosterLayerMenu
{
    public override void OnClick() => UILobby.Instance.OpenPlayerList(Category);
}
