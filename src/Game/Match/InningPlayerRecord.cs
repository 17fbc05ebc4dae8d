namespace Game;

/// <summary>Something that a player did in an inning.</summary>
public class InningPlayerRecord(JsonNode? data)
{
    public readonly int playerId = JsonUtils.GetInt(data, "playerId"), inning = JsonUtils.GetInt(data, "inning"), no = JsonUtils.GetInt(data, "no");
    /// <summary>0 in the top half, 1 in the bottom half.</summary>
    public readonly int dir = JsonUtils.GetString(data, "dir") == "U" ? 0 : 1;
}
