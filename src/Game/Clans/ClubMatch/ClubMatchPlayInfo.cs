namespace Game;

/// <summary>A club match: both clans with their clubs in order, and the games so far.</summary>
public sealed class ClubMatchPlayInfo
{
    public readonly List<ClubMatchLeagueGame> games;
    public readonly bool finished;
    public readonly List<ClanPlayTeam> myTeams, otherTeams;
    public readonly int roundNo, spNo, myClanPointDelta, otherClanPointDelta;
    public readonly Clan myClan, otherClan;

    public ClubMatchPlayInfo(JsonNode? data)
    {
        games = JsonUtils.GetList(data, "games", g => new ClubMatchLeagueGame(g));
        finished = JsonUtils.GetBool(data, "finished");
        myTeams = JsonUtils.GetList(data, "myTeams", t => new ClanPlayTeam(t));
        otherTeams = JsonUtils.GetList(data, "otherTeams", t => new ClanPlayTeam(t));
        (roundNo, spNo, myClanPointDelta, otherClanPointDelta) = (JsonUtils.GetInt(data, "roundNo"), JsonUtils.GetInt(data, "spNo"), JsonUtils.GetInt(data, "myClanPointDelta"), JsonUtils.GetInt(data, "otherClanPointDelta"));
        // The values of the match count, not those of the league.
        myClan = new(JsonUtils.GetNode(data, "myClan")) { point = JsonUtils.GetInt(data, "myClanPoint"), rank = JsonUtils.GetInt(data, "myClanRank") };
        otherClan = new(JsonUtils.GetNode(data, "otherClan")) { point = JsonUtils.GetInt(data, "otherClanPoint"), rank = JsonUtils.GetInt(data, "otherClanRank") };
    }
}
