namespace Game;

/// <summary>How a league ended, and what the club has won.</summary>
public sealed class FriendLeagueFinishResult(JsonNode? data)
{
    public readonly Team? team = JsonUtils.GetObject(data, "team", t => new Team(t));
    public readonly FriendLeague league = new(JsonUtils.GetNode(data, "league"));
    public readonly List<FriendLeagueTeam> topRankers = FriendLeagueTeam.getList(data, "topRankers");
    public readonly List<int> prizes = JsonUtils.GetInts(data, "prizes");
    public readonly int myPrize = JsonUtils.GetInt(data, "myPrize"), myRank = JsonUtils.GetInt(data, "myRank");
    public readonly List<CompleteAchv> completeAchvs = CompleteAchv.Of(data);

    public bool existPrize() => prizes.Exists(p => p > 0);
}
