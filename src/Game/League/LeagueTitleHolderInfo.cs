namespace Game;

/// <summary>Who won the titles of a regular season.</summary>
public sealed class LeagueTitleHolderInfo(JsonNode? data)
{
    public readonly LeaguePlayerAward award = new(JsonUtils.GetNode(data, "award"));
    public readonly List<CompleteAchv> completeAchvs = CompleteAchv.Of(data);
    public readonly Team? team = JsonUtils.GetObject(data, "team", t => new Team(t));
}

public sealed class LeaguePlayerAward(JsonNode? data)
{
    public readonly List<PlayerRecordRank> fielders = JsonUtils.GetList(data, "fielders", r => new PlayerRecordRank(r));
    public readonly List<PlayerRecordRank> pitchers = JsonUtils.GetList(data, "pitchers", r => new PlayerRecordRank(r));
    public readonly Mvp? mvp = JsonUtils.GetNode(data, "mvp") is { } best ? new(best) : null;
    public readonly LeagueRanks? leagueRanks = JsonUtils.GetNode(data, "leagueRanks") is { } ranks ? new(ranks) : null;
    /// <summary>One of the club's own leads, and the reward for it is still to be taken.</summary>
    public readonly bool isTitleHolderReward = JsonUtils.GetBool(data, "titleHolderReward");
    public readonly int version = JsonUtils.GetInt(data, "version");
}
