namespace Game;

/// <summary>A player in the line-up of a coming game.</summary>
public sealed class FirstPlayer
{
    public readonly int year;
    public readonly string name, pos, seasonCode;
    public readonly PlayerType playerType;

    public FirstPlayer(JsonNode? data)
    {
        (year, name, pos) = (JsonUtils.GetInt(data, "year"), JsonUtils.GetString(data, "name"), JsonUtils.GetString(data, "pos"));
        (playerType, seasonCode) = (KivUtils.GetPlayerType(JsonUtils.GetString(data, "playerType")), JsonUtils.GetString(data, "seasonCode", useNullStr: false));
    }

    public FirstPlayer(Player player, string pos) => (year, name, this.pos, playerType, seasonCode) = (player.year, player.name, pos, player.playerType, player.seasonCode);
}
