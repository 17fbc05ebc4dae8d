namespace Game;

/// <summary>The score of another game of the same round.</summary>
public sealed class OtherGameResult(JsonNode? data)
{
    public readonly string homeBadgeCode = JsonUtils.GetString(data, "homeBadgeCode"), homeTeamName = JsonUtils.GetString(data, "homeTeamName"),
        awayBadgeCode = JsonUtils.GetString(data, "awayBadgeCode"), awayTeamName = JsonUtils.GetString(data, "awayTeamName");
    public readonly int homeScore = JsonUtils.GetInt(data, "homeScore"), awayScore = JsonUtils.GetInt(data, "awayScore");
}
