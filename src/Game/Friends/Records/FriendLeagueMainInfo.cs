namespace Game;

/// <summary>A league that is played.</summary>
public sealed class FriendLeagueMainInfo(JsonNode? data)
{
    public readonly FriendLeague league = new(JsonUtils.GetNode(data, "league"));
    /// <summary>The leader first.</summary>
    public readonly List<FriendLeagueTeam> teams = FriendLeagueTeam.getList(data, "teams");
    public readonly int todayGameCnt = JsonUtils.GetInt(data, "todayGameCnt"), todayGameLimit = JsonUtils.GetInt(data, "todayGameLimit"), totalGameLimit = JsonUtils.GetInt(data, "totalGameLimit"), day = JsonUtils.GetInt(data, "day");
    public readonly ulong todayEndDate = JsonUtils.GetULong(data, "todayEndDate");
    /// <summary>Of the next game, or none.</summary>
    public readonly SimpleTeam? homeTeam = JsonUtils.GetObject(data, "homeTeam", t => new SimpleTeam(t)), awayTeam = JsonUtils.GetObject(data, "awayTeam", t => new SimpleTeam(t));
    public readonly string rewardImgPath = JsonUtils.GetText(data, "rewardImgPath");
    /// <summary>By the final place.</summary>
    public readonly List<int> prizes = JsonUtils.GetInts(data, "prizes");
    public readonly bool isFinished = JsonUtils.GetBool(data, "finished");

    public int getRank(int teamId) => teams.Find(t => t.teamId == teamId)?.rank ?? 0;
    public bool isPlayable() => todayGameCnt < todayGameLimit;
}
