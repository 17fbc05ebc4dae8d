namespace Game;

/// <summary>Where a club stands in the total ranking, now or at the end of a week.</summary>
public sealed class TotalRankBoardteam(JsonNode? data)
{
    public readonly string badgeCode = data.GetOrDefault("badgeCode", ""), teamName = data.GetOrDefault("teamName", ""), clanName = data.GetOrDefault("clanName", "");
    /// <summary>Its tier asks for a place, not for points.</summary>
    public readonly bool isAbsoluteRank = JsonUtils.GetBool(data, "absoluteRank");
    /// <summary>Each year has its own seasons, from 1.</summary>
    public readonly int year = JsonUtils.GetInt(data, "year");
    public readonly int teamId = JsonUtils.GetInt(data, "teamId"), seasonNo = JsonUtils.GetInt(data, "seasonNo"), weekNo = JsonUtils.GetInt(data, "weekNo"), overall = JsonUtils.GetInt(data, "overall");
    /// <summary>0 for a club without a place.</summary>
    public readonly int rank = JsonUtils.GetInt(data, "rank"), rankPer = JsonUtils.GetInt(data, "rankPer"), prevRank = JsonUtils.GetInt(data, "prevRank");
    public readonly int point = JsonUtils.GetInt(data, "point"), tier = JsonUtils.GetInt(data, "tier");

    /// <summary>Its place or percentage; none for a club that isn't ranked yet.</summary>
    public string? ShownRank => rankPer == 0 ? null : KivUtils.ConvertComma(isAbsoluteRank ? rank : rankPer);
}
