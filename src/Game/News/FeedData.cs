namespace Game;

/// <summary>What an entry of the news shows below its message; each kind has a record of its own.</summary>
public class FeedData(JsonNode? data)
{
    public readonly string type = JsonUtils.GetString(data, "type");

    /// <summary>None for a kind that isn't known.</summary>
    public static FeedData? Read(string kind, JsonNode data) => kind switch
    {
        "COMPARE" => new CompareFeedData(data),
        "SELECT" => new SelectFeedData(data),
        "BUTTON" => new ButtonFeedData(data),
        "LINK" => new LinkFeedData(data),
        "KEY_PLAYER" => new KeyPlayerFeedData(data),
        "FA" or "YEAR_FA" => new FaFeedData(data),
        "MISSION" or "MISSION_V2" => new MissionFeedData(data),
        "TM_COMPARE" => new TmCompareFeedData(data),
        "TEAM_COLOR" => new TeamColorFeedData(data),
        "TEAM_STRATEGY" => new TeamStrategyFeedData(data),
        "TM_EQUIPMENT" => new TmEquipmentFeedData(data),
        "TM_SP" => new TmSpFeedData(data),
        "TM_OTHER_SP" => new TmOtherSpFeedData(data),
        "TM_AROUSAL" => new TmArousalFeedData(data),
        "TM_OTHER_SP_ASK" => new TmOtherSpAskFeedData(data),
        _ => null,
    };
}

/// <summary>The club and its next opponent.</summary>
public sealed class CompareFeedData(JsonNode? data) : FeedData(data)
{
    public readonly TeamCompareInfo? home = Side(data, "home"), away = Side(data, "away");
    /// <summary>During the tutorial: whether the button works, and whether it is pointed at.</summary>
    public readonly bool enable = JsonUtils.GetBool(data, "enable"), focus = JsonUtils.GetBool(data, "focus");

    static TeamCompareInfo? Side(JsonNode? data, string key) => JsonUtils.GetNode(data, key) is { } team ? new(team) : null;
}

/// <summary>A club's season in figures, with its place in each.</summary>
public sealed class TeamCompareInfo(JsonNode? data)
{
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
    public readonly int rank = JsonUtils.GetInt(data, "rank"), winCnt = JsonUtils.GetInt(data, "winCnt"), drawCnt = JsonUtils.GetInt(data, "drawCnt"),
        loseCnt = JsonUtils.GetInt(data, "loseCnt"), tier = JsonUtils.GetInt(data, "tier");
    public readonly string batAvg = JsonUtils.GetString(data, "batAvg"), batObp = JsonUtils.GetString(data, "batObp");
    public readonly int batHr = JsonUtils.GetInt(data, "batHr"), batSb = JsonUtils.GetInt(data, "batSb"), batBb = JsonUtils.GetInt(data, "batBb");
    public readonly string pitEra = JsonUtils.GetString(data, "pitEra");
    public readonly int batAvgRank = JsonUtils.GetInt(data, "batAvgRank"), batObpRank = JsonUtils.GetInt(data, "batObpRank"), batHrRank = JsonUtils.GetInt(data, "batHrRank"),
        batSbRank = JsonUtils.GetInt(data, "batSbRank"), batBbRank = JsonUtils.GetInt(data, "batBbRank"), pitEraRank = JsonUtils.GetInt(data, "pitEraRank");
}

/// <summary>Two or three answers.</summary>
public sealed class SelectFeedData(JsonNode? data) : FeedData(data)
{
    public readonly string reply1 = JsonUtils.GetString(data, "reply1"), reply2 = JsonUtils.GetString(data, "reply2"), reply3 = JsonUtils.GetString(data, "reply3");
    public readonly int replyCnt = JsonUtils.GetInt(data, "replyCnt");
    /// <summary>What each answer costs in points.</summary>
    readonly List<int> prices = JsonUtils.GetInts(data, "prices");

    public bool IsFree(int no) => prices.ElementAtOrDefault(no - 1) == 0;
    /// <summary>The numbers of the answers that cost nothing, from 1.</summary>
    public IEnumerable<int> FreeReplies => Enumerable.Range(1, Math.Clamp(replyCnt, 0, 3)).Where(IsFree);
}

/// <summary>One button.</summary>
public class ButtonFeedData(JsonNode? data) : FeedData(data)
{
    public readonly string buttonLabel = JsonUtils.GetString(data, "buttonLabel");
    public readonly bool enable = JsonUtils.GetBool(data, "enable"), focus = JsonUtils.GetBool(data, "focus");
}

/// <summary>A way to another screen.</summary>
public sealed class LinkFeedData(JsonNode? data) : FeedData(data)
{
    public readonly string linkLabel = JsonUtils.GetString(data, "linkLabel"), linkLoc = JsonUtils.GetString(data, "linkLoc"), linkData = JsonUtils.GetString(data, "linkData");
    public readonly bool enable = JsonUtils.GetBool(data, "enable"), focus = JsonUtils.GetBool(data, "focus");
}

/// <summary>Four players, each with what he would do in the next game.</summary>
public sealed class KeyPlayerFeedData(JsonNode? data) : FeedData(data)
{
    public readonly List<KeyPlayerData> KeyPlayers = JsonUtils.GetList(data, "keyPlayers", p => new KeyPlayerData(new(JsonUtils.GetNode(p, "first"), false), new(JsonUtils.GetNode(p, "second"))));
}

public sealed record KeyPlayerData(SimplePlayer player, Tactic tactic);

/// <summary>Free agents who would come.</summary>
public sealed class FaFeedData(JsonNode? data) : FeedData(data)
{
    public readonly List<FaPlayer> players = JsonUtils.GetList(data, "players", p => new FaPlayer(p));
}

public sealed class FaPlayer(JsonNode? data)
{
    public readonly TeamPlayer player = new(JsonUtils.GetNode(data, "player"));
    public readonly int ap = JsonUtils.GetInt(data, "ap");
    public readonly bool isScouted = JsonUtils.GetBool(data, "scouted"), isEnabled = JsonUtils.GetBool(data, "enabled"), isWish = JsonUtils.GetBool(data, "wish"),
        isOwned = JsonUtils.GetBool(data, "owned");
}

/// <summary>Three missions, and what all of them together bring.</summary>
public sealed class MissionFeedData(JsonNode? data) : FeedData(data)
{
    public readonly List<MissionClearResult> missions = JsonUtils.GetList(data, "missions", m => new MissionClearResult(m));
    public readonly string clearTitle = JsonUtils.GetString(data, "clearTitle");
    public readonly bool isAllClear = JsonUtils.GetBool(data, "allClear"), isReceiveClearReward = JsonUtils.GetBool(data, "receiveClearReward");
    public readonly List<string> allClearItemImgPath = JsonUtils.GetList(data, "allClearItemImgPath", path => path?.ToString() is { } text and not "null" ? text : "");

    public int clearCnt => missions.Count(m => m.isClear);
}

public sealed class MissionClearResult(JsonNode? data)
{
    public readonly int group = JsonUtils.GetInt(data, "group"), currCnt = JsonUtils.GetInt(data, "currCnt"), goalCnt = JsonUtils.GetInt(data, "goalCnt");
    public readonly string title = JsonUtils.GetString(data, "title"), imgPath = JsonUtils.GetString(data, "imgPath");
    public readonly bool isClear = JsonUtils.GetBool(data, "clear"), isReceive = JsonUtils.GetBool(data, "receive");
}

/// <summary>How the whole club plays: its answer is one number with a place for each setting.</summary>
public sealed class TeamColorFeedData(JsonNode? data) : FeedData(data)
{
    public readonly int bat = JsonUtils.GetInt(data, "bat"), bunt = JsonUtils.GetInt(data, "bunt"), run = JsonUtils.GetInt(data, "run"), sp = JsonUtils.GetInt(data, "sp"), rp = JsonUtils.GetInt(data, "rp");

    public int getReplyNo => bat * 10000 + bunt * 1000 + run * 100 + sp * 10 + rp;
}
