namespace Game;

/// <summary>A mission of a club's first weeks. Its level counts from 1.</summary>
public sealed class MissionNewbie : MissionInfo
{
    public readonly int missionId, amount, maxLv;
    public readonly string imgPath;

    public MissionNewbie(JsonNode? data)
    {
        (link, title, lv) = (JsonUtils.GetText(data, "link"), JsonUtils.GetString(data, "title"), JsonUtils.GetInt(data, "lv"));
        (currCnt, goalCnt, isReceived, isAllClearMission) = (JsonUtils.GetInt(data, "currCnt"), JsonUtils.GetInt(data, "goalCnt"), JsonUtils.GetBool(data, "received"), JsonUtils.GetBool(data, "allClearMission"));
        (missionId, amount) = (JsonUtils.GetInt(data, "missionId"), JsonUtils.GetInt(data, "amount"));
        imgPath = MetaInfoItem.PictureOf(JsonUtils.GetString(data, "itemAttrCode"));
        maxLv = Math.Max(1, JsonUtils.GetInt(data, "maxLv"));
    }
}

/// <summary>A league or a strength to reach, and what it pays.</summary>
public sealed class MissionGrowth(JsonNode? data)
{
    public readonly int missionID = JsonUtils.GetInt(data, "missionId"), currCnt = JsonUtils.GetInt(data, "currCnt"), goalCnt = JsonUtils.GetInt(data, "goalCnt"), amount = JsonUtils.GetInt(data, "amount");
    public readonly bool isCleared = JsonUtils.GetBool(data, "cleared"), isReceived = JsonUtils.GetBool(data, "received");
    public readonly string imgPath = JsonUtils.GetString(data, "imgPath");
    /// <summary>The next step of its list.</summary>
    public bool isProgress;

    public bool CanGetReward => isCleared && !isReceived;

    public static List<MissionGrowth> Read(JsonNode? list)
    {
        var missions = JsonUtils.GetList(list, m => new MissionGrowth(m));
        if (missions.Where(m => m.goalCnt > m.currCnt).MinBy(m => m.goalCnt - m.currCnt) is { } next) next.isProgress = true;
        return missions;
    }
}
