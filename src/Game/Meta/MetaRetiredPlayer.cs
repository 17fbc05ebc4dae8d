namespace Game;

/// <summary>A franchise player who has retired.</summary>
public sealed class MetaRetiredPlayer(JsonNode? data)
{
    public readonly string playerId = JsonUtils.GetText(data, "playerId");
}
