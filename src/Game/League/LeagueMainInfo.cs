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

    public LeagueMainInfo() { }
    public LeagueMainInfo(JsonNode? data) => SetData(data);

    public void SetData(JsonNode? data)
    {
        (homePitcher, awayPitcher) = (Pitcher("homePitcherWrapper"), Pitcher("awayPitcherWrapper"));
        (homeTeam, awayTeam) = (new(JsonUtils.GetNode(data, "homeTeam")), new(JsonUtils.GetNode(data, "awayTeam")));
        (homeRank, awayRank) = (JsonUtils.GetInt(data, "homeRank"), JsonUtils.GetInt(data, "awayRank"));
        if (JsonUtils.GetNode(data, "games") is { } array) games = LeagueGame.getGames(array);
        if (JsonUtils.GetNode(data, "homePitcherRecord") is { } home) homePitcherRecord = new(home);
        if (JsonUtils.GetNode(data, "awayPitcherRecord") is { } away) awayPitcherRecord = new(away);
        // The card of the line-up has what its club adds.
        if (JsonUtils.GetNode(data, "awayTeamRoster") is { } awayRoster)
        {
            awayTeamRoster = new(awayRoster);
            LegacyLog.LogWarning("AWAY TEAM ROSTER :: " + awayTeamRoster);
            awayPitcher = awayTeamRoster.GetPlayer(awayPitcher.playerId);
        }
        if (JsonUtils.GetNode(data, "homeTeamRoster") is { } homeRoster)
        {
            homeTeamRoster = new(homeRoster);
            LegacyLog.LogWarning("HOME TEAM ROSTER :: " + homeTeamRoster);
            homePitcher = homeTeamRoster.GetPlayer(homePitcher.playerId);
        }

        TeamPlayer Pitcher(string key) => new(JsonUtils.GetNode(data, key), true);
    }
}

/// <summary>A starting pitcher's season so far.</summary>
public sealed class LeaguePitcherRecord(JsonNode? data)
{
    public readonly string pitEra = JsonUtils.GetString(data, "pitEra");
    public readonly int pitK = JsonUtils.GetInt(data, "pitK"), pitW = JsonUtils.GetInt(data, "pitW");
}
