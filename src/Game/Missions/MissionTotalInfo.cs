namespace Game;

/// <summary>The missions of the day and of the week.</summary>
public sealed class MissionTotalInfo(JsonNode? data)
{
    public readonly DailyMissions dailyMissions = new(JsonUtils.GetNode(data, "dailyMissions"));
    /// <summary>Of a newcomer; the last one asks for all the others.</summary>
    public readonly List<NewbieMission> nuMissions = JsonUtils.GetList(data, "nuMissions", m => new NewbieMission(m));
    /// <summary>The first generation, 0, has a plain list of missions; later ones have levels and steps.</summary>
    public readonly int weeklyMissionVersion = JsonUtils.GetInt(data, "weeklyMissionVersion");
    public readonly List<WeeklyMission> weeklyMissions = JsonUtils.IsArray(data, "weeklyMissions") ? JsonUtils.GetList(data, "weeklyMissions", m => new WeeklyMission(m)) : [];
    public readonly List<WeeklyMission_v2> weeklyMissions_v2 = JsonUtils.GetList(Week(data), "missions", m => new WeeklyMission_v2(m));
    /// <summary>The steps of the week's reward for all.</summary>
    public readonly List<ClearReward> clearRewards = JsonUtils.GetList(Week(data), "clearRewards", r => new ClearReward(r));
    public readonly ClearMission clearMission = new(JsonUtils.GetNode(Week(data), "clearMission"));
    public readonly int rewardableMissions = JsonUtils.GetInt(data, "rewardableMissions"), rewardableAchvs = JsonUtils.GetInt(data, "rewardableAchvs");
    public readonly bool isWeeklyMission = JsonUtils.GetBool(data, "isWeeklyMission");

    // A list in the first generation.
    static JsonNode? Week(JsonNode? data) => JsonUtils.GetNode(data, "weeklyMissions") as JsonObject;
}

/// <summary>The day's missions and the reward for all of them.</summary>
public sealed class DailyMissions
{
    const int FirstClearNumber = 4;

    public readonly bool isAllClear, isReceiveClearReward;
    /// <summary>0 is the first generation.</summary>
    public readonly int version;
    /// <summary>Under which the reward for all is taken: the first generation has a fixed one.</summary>
    public readonly int clearNumber;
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
        version = JsonUtils.GetInt(data, "version");
        clearNumber = version == 0 ? FirstClearNumber : missions.Count + 1;
    }
}

/// <summary>A mission with its place in the server's list, which is its number.</summary>
public sealed class DailyMission(JsonNode? data, int number)
{
    public readonly int missionNumberForUi = number, goalCnt = JsonUtils.GetInt(data, "goalCnt"), currCnt = JsonUtils.GetInt(data, "currCnt"), amount = JsonUtils.GetInt(data, "amount");
    public readonly string title = JsonUtils.GetString(data, "title"), imgPath = JsonUtils.GetString(data, "imgPath"), link = JsonUtils.GetText(data, "link");
    public readonly bool isClear = JsonUtils.GetBool(data, "clear"), isReceive = JsonUtils.GetBool(data, "receive");
}

/// <summary>A mission of the week in the first generation; the reward for all is one of them.</summary>
public sealed class WeeklyMission(JsonNode? data)
{
    public readonly int missionId = JsonUtils.GetInt(data, "missionId"), currCnt = JsonUtils.GetInt(data, "currCnt"), goalCnt = JsonUtils.GetInt(data, "goalCnt");
    public readonly string descr = JsonUtils.GetString(data, "descr");
    public readonly bool isAllClearMission = JsonUtils.GetBool(data, "allClearMission"), isClear = JsonUtils.GetBool(data, "clear"), isReceived = JsonUtils.GetBool(data, "received");
    public readonly (string, int) item1 = (JsonUtils.GetText(data, "imgPath1"), JsonUtils.GetInt(data, "amount1")), item2 = (JsonUtils.GetText(data, "imgPath2"), JsonUtils.GetInt(data, "amount2"));
}

/// <summary>A mission of a club's first weeks. How far it is may be left out.</summary>
public sealed class NewbieMission(JsonNode? data)
{
    public readonly int missionId = JsonUtils.GetInt(data, "missionId"), amount = JsonUtils.GetInt(data, "amount"), currCnt = JsonUtils.GetInt(data, "currCnt"), goalCnt = JsonUtils.GetInt(data, "goalCnt");
    /// <summary>How many of its levels are done.</summary>
    public readonly int level = JsonUtils.GetInt(data, "level"), maxLv = JsonUtils.GetInt(data, "maxLv");
    public readonly string link = JsonUtils.GetText(data, "link"), title = JsonUtils.GetString(data, "title"), itemImgPath = JsonUtils.GetText(data, "itemImgPath"), missionStatus = JsonUtils.GetString(data, "missionStatus");
    public bool IsReceived => missionStatus == "CLEAR";
    public bool CanReceive => missionStatus == "REWARD";
}

/// <summary>A mission with levels.</summary>
public sealed class WeeklyMission_v2(JsonNode? data)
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
