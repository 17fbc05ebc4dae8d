namespace Game;

/// <summary>A challenge: its matches, and what winning so many of them brings.</summary>
public sealed class SpecialChallengeLobby(JsonNode? data)
{
    public readonly int specialChallengeId = JsonUtils.GetInt(data, "scId"), playCnt = JsonUtils.GetInt(data, "playCnt");
    /// <summary>0 is no limit.</summary>
    public readonly int maxPlayCnt = JsonUtils.GetInt(data, "maxPlayCnt");
    public readonly int lastPlayMatchNo = data.GetOrDefault("lastPlayMatchNo", -1);
    /// <summary>The match played last had never been won before; an answer that doesn't tell leaves it to what is remembered here.</summary>
    public readonly bool isFirstWin = data.GetOrDefault("firstWin", true);
    public readonly LiveEventCurrent.Status status = LiveEventNames.Read<LiveEventCurrent.Status>(data, "status");
    public readonly ulong dailyRefreshDate = JsonUtils.GetULong(data, "dailyRefreshDate"), matchRefreshDate = JsonUtils.GetULong(data, "matchRefreshDate"), endDate = JsonUtils.GetULong(data, "endDate");
    /// <summary>Of this set of matches.</summary>
    public readonly ulong matchDateId = JsonUtils.GetULong(data, "matchDateId");
    public readonly List<SpecialChallengeMatchTeam> listMatchTeam = JsonUtils.GetList(data, "matches", m => new SpecialChallengeMatchTeam(m));
    public readonly List<LiveEventCompleteReward> listCompleteReward = JsonUtils.GetList(data, "completeRewards", r => new LiveEventCompleteReward(r));

    public bool IsReward => status == LiveEventCurrent.Status.REWARD;
    public bool IsAllClear => listMatchTeam.TrueForAll(m => m.matchClear);
}

/// <summary>One match: the opponent, the price of a game and the prizes.</summary>
public sealed class SpecialChallengeMatchTeam(JsonNode? data)
{
    public enum RewardType { NONE, NOT_CLEAR, FIRST_CLEAR, CLEAR }

    public readonly int matchNo = JsonUtils.GetInt(data, "matchNo");
    public readonly bool matchClear = JsonUtils.GetBool(data, "matchClear"), open = JsonUtils.GetBool(data, "open");
    public readonly LiveEventMatchTeamInfo matchTeamInfo = new(JsonUtils.GetNode(data, "otherTeam"));
    public readonly List<LiveEventConsume> listConsume = JsonUtils.GetList(data, "consumes", c => new LiveEventConsume(c));
    readonly Dictionary<RewardType, List<LiveEventRewardItem>> rewards = Rewards(data);

    // The later one of a kind counts.
    static Dictionary<RewardType, List<LiveEventRewardItem>> Rewards(JsonNode? data)
    {
        var all = new Dictionary<RewardType, List<LiveEventRewardItem>>();
        foreach (var reward in JsonUtils.GetList(data, "rewards", r => r)) all[LiveEventNames.Read<RewardType>(reward, "rewardType")] = JsonUtils.GetList(reward, "items", i => new LiveEventRewardItem(i));
        return all;
    }

    public List<LiveEventRewardItem> ItemsOf(RewardType type) => rewards.GetValueOrDefault(type) ?? [];
}

public sealed class LiveEventMatchTeamInfo(JsonNode? data)
{
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
    public readonly string deckTeamCode = JsonUtils.GetText(data, "deckTeamCode"), deckGrade = JsonUtils.GetText(data, "deckGrade");
    public readonly int overall = JsonUtils.GetInt(data, "overall"), deckYear = JsonUtils.GetInt(data, "deckYear");
}

public sealed class LiveEventRewardItem(JsonNode? data)
{
    public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode"), imgPath = JsonUtils.GetString(data, "imgPath"), name = JsonUtils.GetString(data, "name");
    public readonly int amount = JsonUtils.GetInt(data, "amount");
}

public sealed class LiveEventConsume(JsonNode? data)
{
    public readonly string consumeType = JsonUtils.GetText(data, "consumeType");
    public readonly int amount = JsonUtils.GetInt(data, "amount");
}

/// <summary>What is added when so many matches are won.</summary>
public sealed class LiveEventCompleteReward(JsonNode? data)
{
    public readonly int clearCnt = JsonUtils.GetInt(data, "clearCnt");
    public readonly List<LiveEventRewardItem> listRewardItem = JsonUtils.GetList(data, "items", i => new LiveEventRewardItem(i));
}
