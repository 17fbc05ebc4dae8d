namespace Game;

/// <summary>The next game of the club.</summary>
public sealed class LeagueMainInfo
{
    /// <summary>None when the club's line-up lacks him.</summary>
    public TeamPlayer? homePitcher, awayPitcher;
    public SimpleTeam homeTeam = new(), awayTeam = new();
    public int homeRank, awayRank;
    public List<LeagueGame> games = [];
    public LeaguePitcherRecord? homePitcherRecord, awayPitcherRecord;
    public TeamRoster? homeTeamRoster, awayTeamRoster;

    public void SetData(JsonNode? data)
    {
        (homePitcher, awayPitcher) = (Pitcher("homePitcherWrapper"), Pitcher("awayPitcherWrapper"));
        (homeTeam, awayTeam) = (new(JsonUtils.GetNode(data, "homeTeam")), new(JsonUtils.GetNode(data, "awayTeam")));
        (homeRank, awayRank) = (JsonUtils.GetInt(data, "homeRank"), JsonUtils.GetInt(data, "awayRank"));
        if (JsonUtils.GetNode(data, "games") is { } array) games = LeagueGame.getGames(array);
        if (JsonUtils.GetNode(data, "homePitcherRecord") is { } home) homePitcherRecord = new(home);
        if (JsonUtils.GetNode(data, "awayPitcherRecord") is { } away) awayPitcherRecord = new(away);
        if (JsonUtils.GetNode(data, "awayTeamRoster") is { } awayRoster) awayPitcher = Find(awayTeamRoster = new(awayRoster), awayPitcher, "AWAY");
        if (JsonUtils.GetNode(data, "homeTeamRoster") is { } homeRoster) homePitcher = Find(homeTeamRoster = new(homeRoster), homePitcher, "HOME");

        TeamPlayer Pitcher(string key)
        {
            var player = new TeamPlayer();
            player.SetData(JsonUtils.GetNode(data, key), true);
            return player;
        }
    }

    // The card of the line-up has what its club adds.
    static TeamPlayer? Find(TeamRoster roster, TeamPlayer? pitcher, string side)
    {
        LegacyLog.LogWarning($"{side} TEAM ROSTER :: {roster}");
        return roster.GetPlayer(pitcher!.playerId);
    }
}

/// <summary>A starting pitcher's season so far.</summary>
public sealed class LeaguePitcherRecord(JsonNode? data)
{
    public readonly string pitEra = JsonUtils.GetString(data, "pitEra");
    public readonly int pitK = JsonUtils.GetInt(data, "pitK"), pitW = JsonUtils.GetInt(data, "pitW");
}
