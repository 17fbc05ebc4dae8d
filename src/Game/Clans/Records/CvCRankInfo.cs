namespace Game;

/// <summary>A clan in a ranking.</summary>
public sealed class CvCRankInfo(JsonNode? data)
{
    public readonly int winCnt = JsonUtils.GetInt(data, "winCnt"), drawCnt = JsonUtils.GetInt(data, "drawCnt"), loseCnt = JsonUtils.GetInt(data, "loseCnt"), point = JsonUtils.GetInt(data, "point"),
        rank = JsonUtils.GetInt(data, "rank"), upDownRank = JsonUtils.GetInt(data, "upDownRank"), clanId = JsonUtils.GetInt(data, "clanId"), stadiumId = JsonUtils.GetInt(data, "stadiumId"),
        stadiumRank = JsonUtils.GetInt(data, "stadiumRank"), tier = JsonUtils.GetInt(data, "tier");
    public readonly string clanName = JsonUtils.GetString(data, "clanName");
}
