namespace Game;

/// <summary>A home run, and how many it brought home.</summary>
public sealed class HomerunRecord(JsonNode? data) : InningPlayerRecord(data)
{
    public readonly int run = JsonUtils.GetInt(data, "run");
}
