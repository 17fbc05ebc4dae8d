namespace Game;

/// <summary>One of tonight's games.</summary>
public sealed class DailyPickSchedule(JsonNode? data)
{
    public readonly int no = JsonUtils.GetInt(data, "no"), awayScore = JsonUtils.GetInt(data, "awayScore"), homeScore = JsonUtils.GetInt(data, "homeScore");
    /// <summary>Until then it can be picked.</summary>
    public readonly ulong endDate = JsonUtils.GetULong(data, "time");
    public readonly string status = JsonUtils.GetString(data, "status");
    public readonly float awayBet = JsonUtils.GetFloat(data, "awayBet"), homeBet = JsonUtils.GetFloat(data, "homeBet");
    public readonly DailyPickScheduleTeamInfo away = new(JsonUtils.GetNode(data, "away")), home = new(JsonUtils.GetNode(data, "home"));

    public bool IsReady => status == "READY" && !KivUtils.IsEndRemainTime(endDate);
    public bool IsCanceled => status == "CANCELED";
    public bool IsBetted => away.bet || home.bet;
    public string BettedTeamCode => away.bet ? away.teamCode : home.bet ? home.teamCode : "";
    /// <summary>Empty after a game without a winner.</summary>
    public string WinTeamCode => awayScore > homeScore ? away.teamCode : homeScore > awayScore ? home.teamCode : "";
    public bool IsBettedResultAfter => IsBetted && status == "FINISHED";
    public bool IsPredictSuccess => IsBettedResultAfter && BettedTeamCode == WinTeamCode;
    public bool Has(string teamCode) => away.teamCode == teamCode || home.teamCode == teamCode;
}

/// <summary>A club in it, with what it has done lately.</summary>
public sealed class DailyPickScheduleTeamInfo(JsonNode? data)
{
    public readonly string teamCode = JsonUtils.GetString(data, "teamCode"), teamName = JsonUtils.GetString(data, "teamName");
    public readonly DailyPickPitcher? spInfo = JsonUtils.GetNode(data, "sp") is { } pitcher ? new(pitcher) : null;
    /// <summary>Picked by the player.</summary>
    public bool bet = JsonUtils.GetBool(data, "bet");
    public readonly DailyPickTeamRecord teamRecord = new(JsonUtils.GetNode(data, "teamRecord"), JsonUtils.GetNode(data, "postSeason"));
}

/// <summary>In the post-season its games are counted instead.</summary>
public sealed class DailyPickTeamRecord(JsonNode? data, JsonNode? postSeason)
{
    public readonly bool isPostSeason = postSeason is not null && MainRightTopBannerSlot.IsPostSeason();
    JsonNode? games => isPostSeason ? postSeason : data;

    public readonly float avg = JsonUtils.GetFloat(data, "avg"), era = JsonUtils.GetFloat(data, "era");
    public int win => JsonUtils.GetInt(games, "win");
    public int lose => JsonUtils.GetInt(games, "lose");
}

/// <summary>A real player.</summary>
public class DailyPickPlayer(JsonNode? data)
{
    public readonly int personId = JsonUtils.GetInt(data, "personId");
    public readonly string name = JsonUtils.GetText(data, "name"), teamCode = JsonUtils.GetText(data, "teamCode"), imgPath = JsonUtils.GetText(data, "imgPath");
}

/// <summary>With his last week and his last month.</summary>
public sealed class DailyPickPitcher(JsonNode? data) : DailyPickPlayer(data)
{
    public readonly DailyPickPitcherRecord pRecord = new(JsonUtils.GetNode(data, "record")), pTotalRecord = new(JsonUtils.GetNode(data, "totalRecord"));
}

public sealed class DailyPickPitcherRecord(JsonNode? data)
{
    public readonly int game = JsonUtils.GetInt(data, "game"), w = JsonUtils.GetInt(data, "w"), hit = JsonUtils.GetInt(data, "hit"), hr = JsonUtils.GetInt(data, "hr");
    public readonly string ip = Text(data, "ip"), era = Text(data, "era"), whip = Text(data, "whip"), kPerG = Text(data, "kPerG"), bbPerG = Text(data, "bbPerG");

    static string Text(JsonNode? data, string key) => data.GetOrDefault(key, "0");
}
