namespace Game;

/// <summary>The place of a player's year and name. It makes its name template when it is first filled.</summary>
public sealed class PlayerNameChanger : Component
{
    public Node? _goPlayerNameInfo;
    PlayerNameInfo? _playerNameInfo;

    public void SetInfo(Player player, PLAYER_NAME_TYPE playerNameType)
    {
        if (_playerNameInfo == null) GeneratePlayerNameInfo();
        _playerNameInfo!.SetInfo(player, playerNameType);
    }

    public void SetInfo(FirstPlayer firstPlayer, PLAYER_NAME_TYPE playerNameType) =>
        SetInfo(new Player { playerType = firstPlayer.playerType, year = firstPlayer.year, seasonCode = firstPlayer.seasonCode, name = firstPlayer.name }, playerNameType);

    public void GeneratePlayerNameInfo()
    {
        var copy = _goPlayerNameInfo!.Copy(Node);
        (copy.LocalPosition, copy.LocalScale, copy.LocalAngles) = (Vector3.Zero, Vector3.One, Vector3.Zero);
        copy.Active = true;
        _playerNameInfo = copy.Get<PlayerNameInfo>();
    }
}
