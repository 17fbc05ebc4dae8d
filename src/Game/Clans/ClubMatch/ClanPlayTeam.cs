namespace Game;

/// <summary>A club in a club match, with its last opponent.</summary>
public sealed class ClanPlayTeam(JsonNode? data)
{
    public readonly SimpleTeam team = new(JsonUtils.GetNode(data, "team"));
    public readonly SimpleTeam? otherTeam = JsonUtils.GetNode(data, "otherTeam") is { } other ? new(other) : null;
    public readonly int overall = JsonUtils.GetInt(data, "overall"), homeScore = JsonUtils.GetInt(data, "homeScore"), awayScore = JsonUtils.GetInt(data, "awayScore");
    public readonly bool IsBeaten = JsonUtils.GetString(data, "winStatus") == "LOSE";
}
