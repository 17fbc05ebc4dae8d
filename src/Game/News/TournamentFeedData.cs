namespace Game;

// What only a tournament's news have.

/// <summary>The two clubs of a round.</summary>
public sealed class TmCompareFeedData(JsonNode? data) : FeedData(data)
{
    public readonly string homeTeamName = JsonUtils.GetString(data, "homeTeamName"), homeBadgeCode = JsonUtils.GetString(data, "homeBadgeCode"),
        awayTeamName = JsonUtils.GetString(data, "awayTeamName"), awayBadgeCode = JsonUtils.GetString(data, "awayBadgeCode");
    public readonly int homeOverall = JsonUtils.GetInt(data, "homeOverall"), awayOverall = JsonUtils.GetInt(data, "awayOverall");
}

/// <summary>Two things that help for the tournament, one for points and one for cash.</summary>
public sealed class TmEquipmentFeedData(JsonNode? data) : FeedData(data)
{
    public readonly int ap = JsonUtils.GetInt(data, "ap"), cash = JsonUtils.GetInt(data, "cash"), apBufStat = JsonUtils.GetInt(data, "apBufStat"), cashBufStat = JsonUtils.GetInt(data, "cashBufStat");
    public readonly string apItemImgPath = JsonUtils.GetString(data, "apItemImgPath"), cashItemImgPath = JsonUtils.GetString(data, "cashItemImgPath"),
        apItemName = JsonUtils.GetString(data, "apItemName"), cashItemName = JsonUtils.GetString(data, "cashItemName");
}

/// <summary>Who may start the next game.</summary>
public sealed class TmSpFeedData(JsonNode? data) : FeedData(data)
{
    public readonly List<SimplePlayer> players = JsonUtils.GetList(data, "players", p => new SimplePlayer(p, false));
}

/// <summary>Who may start in spite of his rest.</summary>
public sealed class TmOtherSpFeedData(JsonNode? data) : FeedData(data)
{
    public readonly List<SimplePlayer> players = JsonUtils.GetList(data, "players", p => new SimplePlayer(p, false));
}

/// <summary>Leads to how the club plays in the tournament.</summary>
public sealed class TeamStrategyFeedData(JsonNode? data) : ButtonFeedData(data);

/// <summary>Rousing words for cash.</summary>
public sealed class TmArousalFeedData(JsonNode? data) : ButtonFeedData(data)
{
    public readonly int cash = JsonUtils.GetInt(data, "cash");
}

/// <summary>Asks, for cash, who else could start.</summary>
public sealed class TmOtherSpAskFeedData(JsonNode? data) : ButtonFeedData(data)
{
    public readonly int cash = JsonUtils.GetInt(data, "cash");
}
