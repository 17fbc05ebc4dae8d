namespace Game;

/// <summary>Where a clan stands in the club match.</summary>
public sealed class ClanRank(JsonNode? data)
{
    public readonly int rank = JsonUtils.GetInt(data, "rank"), winCnt = JsonUtils.GetInt(data, "winCnt"), loseCnt = JsonUtils.GetInt(data, "loseCnt"), point = JsonUtils.GetInt(data, "point");
}
