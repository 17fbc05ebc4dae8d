namespace Game;

/// <summary>The missions of a club's first weeks, and the rewards for growing.</summary>
public sealed class NuMissionManager : SingletonBehaviour<NuMissionManager>
{
    /// <summary>What these missions wait for.</summary>
    readonly HashSet<string> actionCodes = [];

    public static new NuMissionManager Instance => GetOrCreateInstance();

    public List<MissionNewbie> Missions { get; private set; } = [];
    public List<MissionGrowth> LeagueGradeMissions { get; private set; } = [];
    public List<MissionGrowth> HighOverallMissions { get; private set; } = [];
    public IEnumerable<MissionGrowth> GrowthMissions => LeagueGradeMissions.Concat(HighOverallMissions);

    public Task RequestMissionStateInfo() => KivNetAPI.GetRewardMissionsNuState(this, ProcessGetNuMissionState);
    public Task RequestMissionInfo() => KivNetAPI.GetMissionsNu(this, ProcessGetNuMission);

    void ProcessGetNuMissionState(JsonNode data)
    {
        actionCodes.Clear();
        actionCodes.UnionWith(JsonUtils.GetList(data, "eventCodes", c => $"{c}"));
    }

    /// <summary>An answer without one of the lists leaves the old one.</summary>
    public void ProcessGetNuMission(JsonNode data)
    {
        if (JsonUtils.IsArray(data, "missions")) Missions = JsonUtils.GetList(data, "missions", m => new MissionNewbie(m));
        if (JsonUtils.GetNode(data, "growthMissions") is { } growth)
            (LeagueGradeMissions, HighOverallMissions) = (MissionGrowth.Read(JsonUtils.GetNode(growth, "leagueGradeMissions")), MissionGrowth.Read(JsonUtils.GetNode(growth, "highOverallMissions")));
        BannerMissionManager.Instance.Refresh();
    }

    public void AddCountMission(MissionCounter missionCounter) => GuideMissionManager.Instance.AddCountMission(missionCounter);

    // The server has counted it; the list tells what it brought.
    internal void Count(MissionCounter missionCounter)
    {
        if (TutorialManager.IsRunning) return;
        var actionCode = missionCounter.ComputeActionCode();
        if (!actionCodes.Contains(actionCode.ToString())) return;
        KivNetAPI.RequestNuMissionIncrease(null, actionCode, data =>
        {
            ProcessGetNuMissionState(data);
            RequestMissionInfo().Forget(this);
        });
    }

    /// <summary>A game that was told at its start has been played, and counts now.</summary>
    public void Follow(ActionCode actionCode)
    {
        if (!TutorialManager.IsRunning && actionCodes.Contains(actionCode.ToString())) RequestMissionInfo().Forget(this);
    }

    public int CountRewards() => Missions.Count(m => m.CanRecvReward());
    public int CountGrowthRewards() => GrowthMissions.Count(m => m.CanGetReward);
    public bool IsNewbieEnd() => Missions.TrueForAll(m => m.IsEndMission());
    public bool IsGrowthEnd() => GrowthMissions.All(m => m.isReceived);

    /// <summary>The way up is what the player sees first: rewards wait only there, or the first steps are done.</summary>
    public bool BeginsWithGrowth() => CountRewards() == 0 && (CountGrowthRewards() > 0 || IsNewbieEnd());

    /// <summary>One whose reward waits, the reward for all of them last; else the first that is open.</summary>
    public MissionNewbie? GetOutputMission()
    {
        static MissionNewbie? First(IEnumerable<MissionNewbie> missions) => missions.OrderBy(m => m.isAllClearMission).ThenBy(m => m.lv).ThenBy(m => m.missionId).FirstOrDefault();
        return First(Missions.Where(m => m.CanRecvReward())) ?? First(Missions.Where(m => !m.IsClear() && !m.isAllClearMission));
    }
}
