namespace Game;

/// <summary>All games of the club in its league.</summary>
public sealed class FriendLeagueSchedule(JsonNode? data)
{
    public readonly List<FriendLeagueTeam> teams = FriendLeagueTeam.getList(data, "teams");
    /// <summary>At home, in the order in which they are played, and away.</summary>
    public readonly List<FriendLeagueGame> atkGames = Games(data, "atkGames"), defGames = Games(data, "defGames");

    public int totalGameCnt => atkGames.Count + defGames.Count;
    public int currGameCnt => atkGames.Concat(defGames).Count(g => g.IsFinished);
    /// <summary>The number of the next home game, from 1.</summary>
    public int nextGameNo => atkGames.Count(g => g.IsFinished) + 1;

    public FriendLeagueTeam? findTeam(int teamId) => teams.Find(t => t.teamId == teamId);

    static List<FriendLeagueGame> Games(JsonNode? data, string member) => JsonUtils.GetList(data, member, g => new FriendLeagueGame(g));
}

/// <summary>One of them.</summary>
public sealed class FriendLeagueGame(JsonNode? data)
{
    public readonly int homeTeamId = JsonUtils.GetInt(data, "homeTeamId"), awayTeamId = JsonUtils.GetInt(data, "awayTeamId"), homeScore = JsonUtils.GetInt(data, "homeScore"), awayScore = JsonUtils.GetInt(data, "awayScore");
    public readonly bool IsFinished = JsonUtils.GetString(data, "status") == "FINISHED";
}
