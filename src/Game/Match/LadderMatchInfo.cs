namespace Game;

/// <summary>A match that was found: both clubs, and the key players to choose from with their tactics.</summary>
public sealed class LadderMatchInfo(JsonNode? data)
{
    public readonly SimpleTeam homeTeam = new(JsonUtils.GetNode(data, "homeTeam")), awayTeam = new(JsonUtils.GetNode(data, "awayTeam"));
    public readonly int homePoint = JsonUtils.GetInt(data, "homePoint"), awayPoint = JsonUtils.GetInt(data, "awayPoint"), spNo = JsonUtils.GetInt(data, "spNo"),
        tacticTimeout = JsonUtils.GetInt(data, "tacticTimeout");
    public readonly TeamRoster homeRoster = TeamRoster.ForGame(JsonUtils.GetNode(data, "homeRoster")), awayRoster = TeamRoster.ForGame(JsonUtils.GetNode(data, "awayRoster"));
    public readonly List<Dictionary<int, Tactic>> keyPlayers =
        JsonUtils.GetList(data, "keyPlayers", k => new Dictionary<int, Tactic> { [JsonUtils.GetInt(k, "first")] = new(JsonUtils.GetNode(k, "second")) });
    public readonly string gameType = JsonUtils.GetString(data, "gameType") is var type and not "null" ? type : "LADDER";
}
