namespace Game;

/// <summary>A franchise player who has retired.</summary>
public sealed class MetaRetiredPlayer(JsonNode? data)
{
    public readonly string playerId = JsonUtils.GetString(data, "playerId", useNullStr: false);
}
