namespace Game;

/// <summary>The club's own weeks in the total ranking, the newest first, and the way to the next tier.</summary>
public sealed class TotalrankMainInfo(JsonNode? data)
{
    public readonly TotalrankTierInfo currTierInfo = new(JsonUtils.GetNode(data, "currTierInfo")), nextTierInfo = new(JsonUtils.GetNode(data, "nextTierInfo"));
    public readonly List<TotalRankBoardteam> teams = JsonUtils.GetList(data, "teams", t => new TotalRankBoardteam(t));

    public TotalRankBoardteam Now => teams.FirstOrDefault() ?? new(null);
}
