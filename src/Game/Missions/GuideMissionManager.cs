namespace Game;

/// <summary>The guide missions: the downloaded table together with what the server knows of the club's progress.</summary>
public sealed class GuideMissionManager : SingletonBehaviour<GuideMissionManager>
{
    const string Closed = "CLOSED";

    List<MetaGuideMissionInfo> metaGuideMissionInfos = [];

    public static new GuideMissionManager Instance => GetOrCreateInstance();

    /// <summary>On how many days the player has come, which opens as many steps.</summary>
    public int AttendanceDay { get; private set; }

    static bool IsClosed => GameContext.Instance.guideMissionStatus == Closed;

    public List<MetaGuideMissionInfo> GetMetaGuideMissionInfos() => metaGuideMissionInfos;

    // ---- the core players that missions are about

    public bool IsCoreFielder(int playerId) => playerId == GetCorePlayerId(PlayerCategory.PLAYER_CATEGORY_FIELDER);
    public bool IsCorePitcher(int playerId) => playerId == GetCorePlayerId(PlayerCategory.PLAYER_CATEGORY_PITCHER);
    public bool IsCorePlayer(int playerId) => IsCoreFielder(playerId) || IsCorePitcher(playerId);
    /// <summary>As the roster has him now: an advanced card has another number.</summary>
    public int GetCorePlayerId(PlayerCategory category) => GameContext.Instance.GetRoster()?.corePlayerIds.ElementAtOrDefault(category == PlayerCategory.PLAYER_CATEGORY_PITCHER ? 1 : 0) ?? 0;

    // ---- progress

    /// <summary>Errors change nothing: the last progress stays in use.</summary>
    public Task RefreshMissionInfo() => KivNetAPI.GetGuideMissionInfo(null, ProcessSuccessMissionInfo, IgnoreError);

    static bool IgnoreError(string errorCode, JsonNode? errorParams) => true;

    void ProcessSuccessMissionInfo(JsonNode data)
    {
        if (MetaInfoManager.Instance.GetMetaInfoGuideMission() is not { } table) return;
        AttendanceDay = JsonUtils.GetInt(data, "attendanceDay");
        var counts = JsonUtils.GetList(data, "actionCnts", c => (Code: JsonUtils.GetString(c, "actionCode"), Count: JsonUtils.GetInt(c, "cnt"))).DistinctBy(c => c.Code).ToDictionary(c => c.Code, c => c.Count);
        var received = JsonUtils.GetList(data, "recvRewardMissions", m => (JsonUtils.GetInt(m, "guideMissionStep"), JsonUtils.GetInt(m, "no"))).ToHashSet();
        metaGuideMissionInfos = table.metaGuideMissions.ConvertAll(m => new MetaGuideMissionInfo(m) { currCnt = counts.GetValueOrDefault(m.actionCode), isReceived = received.Contains((m.guideMissionStep, m.lv)) });
        RefreshAllClearGuideMission();
        BannerMissionManager.Instance.Refresh();
    }

    // The server counts no missions that ask for others.
    void RefreshAllClearGuideMission()
    {
        foreach (var all in metaGuideMissionInfos.Where(m => m.isAllClearMission))
            all.currCnt = all.guideMissionStep != MetaGuideMissionInfo.FINAL_MISSION_STEP
                ? metaGuideMissionInfos.Count(m => !m.isAllClearMission && m.guideMissionStep == all.guideMissionStep && m.IsClear())
                : metaGuideMissionInfos.Where(m => m.isAllClearMission && m.guideMissionStep != all.guideMissionStep).All(m => m.isReceived) ? all.goalCnt : 0;
    }

    /// <summary>Something was done. The server has counted it; its answer tells what it brought.</summary>
    public void AddCountMission(MissionCounter missionCounter)
    {
        Count(missionCounter);
        NuMissionManager.Instance.Count(missionCounter);
    }

    internal void Count(MissionCounter missionCounter)
    {
        if (IsClosed || TutorialManager.IsRunning) return;
        var (actionCode, count) = (missionCounter.ComputeActionCode(), missionCounter.ComputeCount());
        if (actionCode == ActionCode.NONE || CheckMissionAllClear(actionCode)) return;
        foreach (var mission in Of(actionCode)) mission.currCnt += count;
        RefreshAllClearGuideMission();
        BannerMissionManager.Instance.Refresh();
        KivNetAPI.RequestGuideMissionIncrease(null, actionCode, count, TakeCounts, IgnoreError).Forget(this);
    }

    // A server may only say that it has counted; then the counts of here go on.
    internal void TakeCounts(JsonNode data)
    {
        if (JsonUtils.IsArray(data, "actionCnts")) ProcessSuccessMissionInfo(data);
    }

    /// <summary>Something was done that the server alone counts.</summary>
    public void Follow(ActionCode actionCode)
    {
        if (!IsClosed && !TutorialManager.IsRunning && !CheckMissionAllClear(actionCode)) RefreshMissionInfo().Forget(this);
    }

    /// <summary>Also when none asks for it.</summary>
    public bool CheckMissionAllClear(ActionCode actionCode) => Of(actionCode).All(m => m.IsClear());

    IEnumerable<MetaGuideMissionInfo> Of(ActionCode actionCode) => metaGuideMissionInfos.Where(m => m.actionCode == actionCode.ToString());

    // ---- which comes next

    public bool IsAvailableMission(MetaGuideMissionInfo mission) => mission.guideMissionStep == MetaGuideMissionInfo.FINAL_MISSION_STEP || mission.guideMissionStep <= AttendanceDay;
    public bool IsEndMissions() => IsClosed || metaGuideMissionInfos.TrueForAll(m => m.IsEndMission());
    public int CountRewards() => metaGuideMissionInfos.Count(m => m.CanRecvReward() && IsAvailableMission(m));

    /// <summary>One whose reward waits, else the first that is open.</summary>
    public MetaGuideMissionInfo? GetCurrentMission()
    {
        if (IsClosed) return null;
        MetaGuideMissionInfo? First(Func<MetaGuideMissionInfo, bool> wanted) => metaGuideMissionInfos.Where(wanted).OrderBy(m => m.guideMissionStep).ThenBy(m => m.lv).FirstOrDefault() is { } first && IsAvailableMission(first) ? first : null;
        return First(m => m.CanRecvReward()) ?? First(m => !m.IsClear() && !m.isAllClearMission);          // one for all others leads nowhere
    }

    // ---- the banner

    public void BannerShow() => BannerMissionManager.Instance.SetVisible(true);
    public void BannerHide() => BannerMissionManager.Instance.SetVisible(false);
}
