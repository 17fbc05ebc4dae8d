namespace Game;

/// <summary>A player whose cards of a kind can be advanced.</summary>
public sealed class MetaPlayerAdvance(JsonNode? data)
{
    public readonly string playerId = JsonUtils.GetText(data, "playerId");
}
