namespace Game;

/// <summary>Knows the next guide mission and shows it on the banner of each screen that has one.</summary>
public sealed class BannerMissionManager : SingletonBehaviour<BannerMissionManager>
{
    const int FinalStep = 100;
    MainLayerGuideMissionBanner? banner;
    JsonNode? progress;

    public static new BannerMissionManager Instance => GetOrCreateInstance();

    public void BannerDestroy() => banner = null;

    /// <summary>The screen's banner; it gets the mission at once if one is known.</summary>
    public void SetGuideMissionBanner(MainLayerGuideMissionBanner shown)
    {
        banner = shown;
        banner.SetCurrentMission(Next());
        OpenGuideMissionBanner().Forget(this);
    }

    /// <summary>That banner's screen has gone; another one may be there already.</summary>
    public void Leave(MainLayerGuideMissionBanner gone)
    {
        if (ReferenceEquals(banner, gone)) banner = null;
    }

    /// <summary>Asks how far the club is, and shows what comes next.</summary>
    public Task OpenGuideMissionBanner() => banner == null ? Task.CompletedTask : RequestMissionInfo();

    public Task RequestMissionInfo() => KivNetAPI.GetGuideMissionInfo(this, data =>
    {
        progress = data;
        if (banner != null) banner.SetCurrentMission(Next());
    });

    public void RequestGuideMissionReward(MissionInfo mission) => KivNetAPI.RequestGuideMissionReward(this, mission.Meta.guideMissionStep, mission.Meta.lv, data =>
    {
        var team = new Team(JsonUtils.GetNode(data, "team"));
        var roster = new TeamRoster(JsonUtils.GetNode(data, "roster"));
        CommonRecvRewardPopup.create("MISSION", team, roster, new(JsonUtils.GetNode(data, "reward")), null, null, 1, false);
        RequestMissionInfo().Forget(this);
    }).Forget(this);

    public void GoLinkLayer(MissionInfo mission)
    {
        if (PrimitiveUtils.IsNullOrEmpty(mission.Meta.link)) return;
        Node.GetOrAdd<LinkController>().SetInfo(mission.Meta.link, LinkController.CALL_BACK_TYPE.NONE);
    }

    // The first that is open and hasn't been paid; those that can be paid come before the others.
    MissionInfo? Next()
    {
        if (progress is null || MetaInfoManager.Instance == null || MetaInfoManager.Instance.GetMetaInfoGuideMission() is not { } table) return null;
        int day = JsonUtils.GetInt(progress, "attendanceDay");
        var counts = JsonUtils.GetList(progress, "actionCnts", c => (Code: JsonUtils.GetString(c, "actionCode"), Count: JsonUtils.GetInt(c, "cnt"))).ToDictionary(c => c.Code, c => c.Count);
        var paid = JsonUtils.GetList(progress, "recvRewardMissions", m => (JsonUtils.GetInt(m, "guideMissionStep"), JsonUtils.GetInt(m, "no"))).ToHashSet();
        var open = table.metaGuideMissions.Where(m => m.guideMissionStep != FinalStep && m.guideMissionStep <= day && !PrimitiveUtils.IsNullOrEmpty(m.actionCode) && !paid.Contains((m.guideMissionStep, m.lv)))
            .Select(m => new MissionInfo(m, counts.GetValueOrDefault(m.actionCode), counts.GetValueOrDefault(m.actionCode) >= m.goalCnt)).ToList();
        return open.Find(m => m.IsClear()) ?? open.FirstOrDefault();
    }
}
