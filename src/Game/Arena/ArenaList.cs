namespace Game;

/// <summary>The arenas that are open.</summary>
public sealed class ArenaList(JsonNode? data)
{
    public readonly JsonNode? data = data;
}
