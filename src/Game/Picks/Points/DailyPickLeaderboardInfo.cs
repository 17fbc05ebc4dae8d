namespace Game;

/// <summary>One page of a board of the season.</summary>
public sealed class DailyPickLeaderboardInfo(JsonNode? data)
{
    public readonly Team? team = JsonUtils.GetNode(data, "team") is { } club ? new(club) : null;
    public readonly DailyPickLeaderboardBoardInfo? board = JsonUtils.GetNode(data, "board") is { } page ? new(page) : null;

    public override string ToString() => $"[DailyPickLeaderboardInfo] :  / (team) : {team} / (board) : {board}";
}

/// <summary>The page's rows, and what the player himself has reached.</summary>
public sealed class DailyPickLeaderboardBoardInfo(JsonNode? data)
{
    /// <summary>P for the pick of players, W for that of clubs.</summary>
    public readonly string rankType = JsonUtils.GetString(data, "rankType");
    public readonly int page = JsonUtils.GetInt(data, "page");
    public readonly List<DailyPickLeaderboardRankInfo> ranks = JsonUtils.GetList(data, "ranks", r => new DailyPickLeaderboardRankInfo(r));
    public readonly DailyPickLeaderboardRankInfo? rank = JsonUtils.GetNode(data, "rank") is { } own ? new(own) : null;
    public readonly DailyPickLeaderboardSeasonInfo? season = JsonUtils.GetNode(data, "season") is { } now ? new(now) : null;
    /// <summary>Rewards of the last season: on the other board, and on this one.</summary>
    public readonly bool existOtherReward = JsonUtils.GetBool(data, "existOtherReward"), existRankReward = JsonUtils.GetBool(data, "existRankReward");
    /// <summary>What the places pay: a rank and its reward in turn, a line each.</summary>
    public readonly string rewardDescr = JsonUtils.GetText(data, "rewardDescr");

    public override string ToString() =>
        $"[DailyPickLeaderboardBoardInfo] :  / rankType : [{rankType}] / page : [{page}] / existOtherReward : [{existOtherReward}] / existRankReward : [{existRankReward}] / rewardDescr : [{rewardDescr}]"
        + $" / (rank) : {rank} / (season) : {season}{string.Concat(ranks.Select((row, i) => $" / (ranks) ({i}) {row}"))}";
}

/// <summary>A manager's place.</summary>
public sealed class DailyPickLeaderboardRankInfo(JsonNode? data)
{
    public readonly int rank = JsonUtils.GetInt(data, "rank"), point = JsonUtils.GetInt(data, "point"), teamId = JsonUtils.GetInt(data, "teamId"), successCnt = JsonUtils.GetInt(data, "successCnt"),
        successRatio = JsonUtils.GetInt(data, "successRatio");
    /// <summary>The best evening, or the longest streak.</summary>
    public readonly int maxPoint = JsonUtils.GetInt(data, "maxPoint");
    public readonly int rankPer = JsonUtils.GetInt(data, "rankPer"), rankDiff = JsonUtils.GetInt(data, "rankDiff");
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");

    public override string ToString() =>
        $"[DailyPickLeaderboardRankInfo] :  / rank : [{rank}] / point : [{point}] / teamId : [{teamId}] / teamName : [{teamName}] / badgeCode : [{badgeCode}] / successCnt : [{successCnt}]"
        + $" / successRatio : [{successRatio}] / maxPoint : [{maxPoint}] / rankPer : [{rankPer}] / rankDiff : [{rankDiff}]";
}

/// <summary>The season and its end.</summary>
public sealed class DailyPickLeaderboardSeasonInfo(JsonNode? data)
{
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    public readonly int year = JsonUtils.GetInt(data, "year"), no = JsonUtils.GetInt(data, "no");

    public override string ToString() => $"[DailyPickLeaderboardSeasonInfo] :  / endDate : [{endDate}] / year : [{year}] / no : [{no}]";
}
