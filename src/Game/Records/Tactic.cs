namespace Game;

/// <summary>What a key player is told to do.</summary>
public sealed class Tactic(JsonNode? data)
{
    public readonly string title = JsonUtils.GetString(data, "title");
    public readonly string descr = JsonUtils.GetString(data, "descr");
}
