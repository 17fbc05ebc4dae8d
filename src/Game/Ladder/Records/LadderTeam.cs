namespace Game;

/// <summary>A club's place in its group.</summary>
public sealed class LadderTeam(JsonNode? data)
{
    public readonly int teamId = JsonUtils.GetInt(data, "teamId"), point = JsonUtils.GetInt(data, "point"), rank = JsonUtils.GetInt(data, "rank");
    public readonly int winCnt = JsonUtils.GetInt(data, "winCnt"), drawCnt = JsonUtils.GetInt(data, "drawCnt"), loseCnt = JsonUtils.GetInt(data, "loseCnt");
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
    /// <summary>The rank as a percentage of the group.</summary>
    public readonly float rankPer = JsonUtils.GetFloat(data, "rankPer");
}
