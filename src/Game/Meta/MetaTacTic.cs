namespace Game;

/// <summary>A tactic by its code.</summary>
public sealed class MetaTacTic(JsonNode? data)
{
    public readonly string tacticCode = JsonUtils.GetString(data, "tacticCode", useNullStr: false);
    public readonly string title = JsonUtils.GetString(data, "title", useNullStr: false), descr = JsonUtils.GetString(data, "descr", useNullStr: false);
}
