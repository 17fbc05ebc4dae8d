namespace Game;

/// <summary>A game of a club match.</summary>
public sealed class ClubMatchLeagueGame(JsonNode? data)
{
    public readonly int homeTeamId = JsonUtils.GetInt(data, "homeTeamId"), awayTeamId = JsonUtils.GetInt(data, "awayTeamId"), homeScore = JsonUtils.GetInt(data, "homeScore"), awayScore = JsonUtils.GetInt(data, "awayScore");
}
