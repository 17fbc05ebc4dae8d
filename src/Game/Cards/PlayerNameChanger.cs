namespace Game;

/// <summary>The place of a player's year and name.</summary>
public sealed class PlayerNameChanger : Component
{
    public Node? _goPlayerNameInfo;

    public void SetInfo(FirstPlayer player, PLAYER_NAME_TYPE type) =>
        Node.GetBelow<Label>()!.Text = type == PLAYER_NAME_TYPE.LAST ? PlayerUtils.getLastName(player.name) : player.name;
}
