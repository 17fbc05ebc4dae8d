namespace Game;

/// <summary>A player in the line-up of a coming game.</summary>
public sealed class FirstPlayer(JsonNode? data)
{
    public readonly int year = JsonUtils.GetInt(data, "year");
    public readonly string name = JsonUtils.GetString(data, "name"), pos = JsonUtils.GetString(data, "pos");
    public readonly PlayerType playerType = KivUtils.GetPlayerType(JsonUtils.GetString(data, "playerType"));
    public readonly string seasonCode = JsonUtils.GetString(data, "seasonCode", useNullStr: false);
}
