namespace Game;

/// <summary>A game of the ladder, and what it brought.</summary>
public sealed class LadderGameLog(JsonNode? data)
{
    public readonly string dateStr = JsonUtils.GetString(data, "dateStr"), otherTeamName = JsonUtils.GetString(data, "otherTeamName"), otherBadgeCode = JsonUtils.GetString(data, "otherBadgeCode");
    public readonly int otherTeamId = JsonUtils.GetInt(data, "otherTeamId"), myScore = JsonUtils.GetInt(data, "myScore"), otherScore = JsonUtils.GetInt(data, "otherScore"), point = JsonUtils.GetInt(data, "point");
}
