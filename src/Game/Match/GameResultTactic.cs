namespace Game;

/// <summary>The tactic that a side had chosen for its key player.</summary>
public sealed class GameResultTactic(JsonNode? data)
{
    public readonly int playerId = JsonUtils.GetInt(data, "playerId");
    public readonly string title = JsonUtils.GetString(data, "title"), descr = JsonUtils.GetString(data, "descr");
    public readonly bool isCanceled = JsonUtils.GetBool(data, "canceled");
}
