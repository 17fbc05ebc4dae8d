namespace Game;

/// <summary>One of the two clans in a battle.</summary>
public sealed class CvCMatchInfo(JsonNode? data)
{
    public readonly int rank = JsonUtils.GetInt(data, "rank"), starCnt = JsonUtils.GetInt(data, "starCnt"), point = JsonUtils.GetInt(data, "point"), tier = JsonUtils.GetInt(data, "tier");
    public readonly string clanName = JsonUtils.GetString(data, "clanName");
}
