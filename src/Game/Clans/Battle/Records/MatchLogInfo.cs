namespace Game;

/// <summary>A game in a club's log.</summary>
public sealed class MatchLogInfo(JsonNode? data)
{
    public readonly string mySpName = JsonUtils.GetString(data, "mySpName"), spName = JsonUtils.GetString(data, "spName"), teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode"),
        playDate = JsonUtils.GetString(data, "playDate");
    public readonly int overall = JsonUtils.GetInt(data, "overall"), myScore = JsonUtils.GetInt(data, "myScore"), otherScore = JsonUtils.GetInt(data, "otherScore");
}
