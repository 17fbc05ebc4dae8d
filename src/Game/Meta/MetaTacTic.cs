namespace Game;

/// <summary>A tactic by its code.</summary>
public sealed class MetaTacTic(JsonNode? data)
{
    public readonly string tacticCode = JsonUtils.GetText(data, "tacticCode");
    public readonly string title = JsonUtils.GetText(data, "title"), descr = JsonUtils.GetText(data, "descr");
}
