namespace Game;

/// <summary>The missions of the day and of the week.</summary>
public sealed class MissionTotalInfo(JsonNode? data)
{
    public readonly DailyMissions dailyMissions = new(JsonUtils.GetNode(data, "dailyMissions"));
    public readonly List<WeeklyMission> weeklyMissions = JsonUtils.GetList(JsonUtils.GetNode(data, "weeklyMissions"), "missions", m => new WeeklyMission(m));
    /// <summary>The steps of the week's reward for all.</summary>
    public readonly List<ClearReward> clearRewards = JsonUtils.GetList(JsonUtils.GetNode(data, "weeklyMissions"), "clearRewards", r => new ClearReward(r));
    public readonly ClearMission clearMission = new(JsonUtils.GetNode(JsonUtils.GetNode(data, "weeklyMissions"), "clearMission"));
    public readonly int rewardableMissions = JsonUtils.GetInt(data, "rewardableMissions"), rewardableAchvs = JsonUtils.GetInt(data, "rewardableAchvs");
    public readonly bool isWeeklyMission = JsonUtils.GetBool(data, "isWeeklyMission");
}

/// <summary>The day's missions and the reward for all of them.</summary>
public sealed class DailyMissions
{
    public readonly bool isAllClear, isReceiveClearReward;
    public readonly ulong endDate;
    public readonly (string, int) clear1, clear2;
    public readonly List<DailyMission> missions;

    public DailyMissions(JsonNode? data)
    {
        (isAllClear, isReceiveClearReward, endDate) = (JsonUtils.GetBool(data, "allClear"), JsonUtils.GetBool(data, "receiveClearReward"), JsonUtils.GetULong(data, "endDate"));
        clear1 = (JsonUtils.GetText(data, "clear1ImgPath"), JsonUtils.GetInt(data, "clear1Amount"));
        clear2 = (JsonUtils.GetText(data, "clear2ImgPath"), JsonUtils.GetInt(data, "clear2Amount"));
        int number = 0;
        missions = JsonUtils.GetList(data, "missions", m => new DailyMission(m, ++number));
    }
}

/// <summary>A mission with its place in the server's list, which is its number.</summary>
public sealed class DailyMission(JsonNode? data, int number)
{
    public readonly int missionNumberForUi = number, goalCnt = JsonUtils.GetInt(data, "goalCnt"), currCnt = JsonUtils.GetInt(data, "currCnt"), amount = JsonUtils.GetInt(data, "amount");
    public readonly string title = JsonUtils.GetString(data, "title"), imgPath = JsonUtils.GetString(data, "imgPath"), link = JsonUtils.GetText(data, "link");
    public readonly bool isClear = JsonUtils.GetBool(data, "clear"), isReceive = JsonUtils.GetBool(data, "receive");
}

/// <summary>A mission with levels.</summary>
public sealed class WeeklyMission(JsonNode? data)
{
    public readonly int missionId = JsonUtils.GetInt(data, "missionId"), lv = JsonUtils.GetInt(data, "lv"), maxLv = JsonUtils.GetInt(data, "maxLv"), currCnt = JsonUtils.GetInt(data, "currCnt"),
        goalCnt = JsonUtils.GetInt(data, "goalCnt"), cnt = JsonUtils.GetInt(data, "cnt");
    public readonly string link = JsonUtils.GetText(data, "link"), itemAttrCode = JsonUtils.GetString(data, "itemAttrCode"), descr = JsonUtils.GetString(data, "descr");
    public readonly bool received = JsonUtils.GetBool(data, "received"), clear = JsonUtils.GetBool(data, "clear");
}

/// <summary>How many levels were done in the week, and how many the next step wants.</summary>
public sealed class ClearMission(JsonNode? data)
{
    public readonly int clearCnt = JsonUtils.GetInt(data, "clearCnt"), goalCnt = JsonUtils.GetInt(data, "goalCnt");
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    public readonly bool received = JsonUtils.GetBool(data, "received");
    public bool CanReceive => !received && goalCnt > 0 && clearCnt >= goalCnt;
}

/// <summary>A step of the week's reward, with up to three items.</summary>
public sealed class ClearReward
{
    public readonly int goalCnt;
    public readonly (string ImgPath, int Amount)[] items;

    public ClearReward(JsonNode? data)
    {
        goalCnt = JsonUtils.GetInt(data, "goalCnt");
        items = [.. Enumerable.Range(1, 3).Select(i => (MetaInfoItem.PictureOf(JsonUtils.GetText(data, $"itemAttrCode{i}")), JsonUtils.GetInt(data, $"cnt{i}"))).Where(i => i.Item1 != "")];
    }
}
