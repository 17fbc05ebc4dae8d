namespace Game;

/// <summary>The missions of the day, of the week, and of a club's first weeks.</summary>
public sealed class MissionTotalLayer : MissionCommonController
{
    const string Daily = "daily", Weekly = "weekly", Newbie = "newbie";
    static readonly string[] tabs = [Daily, Weekly, Newbie];

    [Node] KivSwitch m_switchContent = null!;
    [Node] MissionTicket dailyFinal = null!, dailyTicket = null!, weeklyFinal = null!, weeklyTicket = null!, newbieTicket = null!;
    [Node] Node m_goNotiDailyReward = null!, m_goNotiWeeklyReward = null!, m_goNotiNewbieReward = null!, tabWeekly = null!, tabNewbie = null!;
    [Node] ScrollView m_scrollViewWeekly = null!;
    readonly List<MissionTicket> dailyTickets = [], weeklyTickets = [], newbieTickets = [];
    MissionTotalInfo missionInfo = null!;
    string tab = "";
    bool isRenewing;

    protected override string MainTab => "mission";

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        if (tab == "") tab = tabs[Math.Max(0, GetPreTabType(false))];
        SetTabTypeForParam(() => Array.IndexOf(tabs, tab));
        SetScrollForParam(m_scrollViewWeekly);
        SetUpdateJob();
        Fill(data);
        GetPreScPos(m_scrollViewWeekly, true);
    }

    void Fill(JsonNode data)
    {
        missionInfo = new(data);
        isRenewing = false;
        ShowWaiting(missionInfo.rewardableMissions, missionInfo.rewardableAchvs);
        ShowDaily(missionInfo.dailyMissions);
        tabWeekly.Active = missionInfo.isWeeklyMission;
        if (missionInfo.isWeeklyMission) ShowWeekly();
        ShowNewbie();
        if (tab == Newbie && !tabNewbie.Active || tab == Weekly && !tabWeekly.Active) tab = Daily;
        Show(tab);
    }

    void Show(string content)
    {
        tab = content;
        _radioSub.SetToggle(content);
        m_switchContent.SetCase(content);
    }

    void Choose(string content)
    {
        SoundPlayer.Instance.Play("EF_028");
        if (tab != content) Show(content);
    }

    void OnClickTabDaily() => Choose(Daily);
    void OnClickTabWeekly() => Choose(Weekly);
    void OnClickTabNewbie() => Choose(Newbie);

    // Rewards that wait come first, what is over last.
    static int Rank(bool clear, bool received) => received ? 2 : clear ? 0 : 1;

    void ShowDaily(DailyMissions day)
    {
        dailyFinal.SetInfo(day.missions.Count(m => m.isClear), day.missions.Count, day.isAllClear, day.isReceiveClearReward, () => TakeDaily(day.missions.Count + 1));
        dailyFinal.SetRewards(day.clear1, day.clear2);
        dailyFinal.SetEnd(day.endDate, Renew);
        Rows.Fill(dailyTickets, dailyTicket, day.missions.OrderBy(m => Rank(m.isClear, m.isReceive)), (ticket, mission) =>
        {
            ticket.SetInfo(mission.currCnt, mission.goalCnt, mission.isClear, mission.isReceive, () => TakeDaily(mission.missionNumberForUi));
            ticket.SetText(mission.missionNumberForUi, mission.title, mission.link);
            ticket.SetRewards((mission.imgPath, mission.amount));
        });
        m_goNotiDailyReward.Active = day.isAllClear && !day.isReceiveClearReward || day.missions.Exists(m => m.isClear && !m.isReceive);
    }

    void ShowWeekly()
    {
        var (all, steps) = (missionInfo.clearMission, missionInfo.clearRewards);
        int step = Math.Max(0, steps.FindIndex(s => s.goalCnt == all.goalCnt));
        weeklyFinal.SetInfo(all.clearCnt, all.goalCnt, all.CanReceive, all.received, () => Take(done => KivNetAPI.GetRewardWeeklyClearMission(this, done)));
        weeklyFinal.SetStep(step + 1);
        weeklyFinal.SetRewards(steps.ElementAtOrDefault(step)?.items ?? []);
        weeklyFinal.SetEnd(all.endDate, Renew);
        int number = 0;
        Rows.Fill(weeklyTickets, weeklyTicket, missionInfo.weeklyMissions.Select(m => (Mission: m, No: ++number)).ToList().OrderBy(m => Rank(m.Mission.clear, m.Mission.received)), (ticket, entry) =>
        {
            var mission = entry.Mission;
            ticket.SetInfo(mission.currCnt, mission.goalCnt, mission.clear, mission.received, () => Take(done => KivNetAPI.GetRewardWeeklyMission(this, done, mission.missionId)));
            ticket.SetText(entry.No, mission.descr, mission.link);
            ticket.SetRewards((MetaInfoItem.PictureOf(mission.itemAttrCode), mission.cnt));
            ticket.SetLevels(mission.lv, mission.maxLv);
        });
        m_goNotiWeeklyReward.Active = all.CanReceive || missionInfo.weeklyMissions.Exists(m => m.clear && !m.received);
    }

    void ShowNewbie()
    {
        var newcomer = NuMissionManager.Instance;
        tabNewbie.Active = !BannerMissionManager.Instance.IsNewbieMissionEnd();
        m_goNotiNewbieReward.Active = newcomer.CountRewards() > 0;
        Rows.Fill(newbieTickets, newbieTicket, newcomer.Missions.OrderBy(m => !m.isAllClearMission), (ticket, mission) => GuideMissionLayer.Fill(ticket, mission, ShowNewbie));
    }

    // ---- rewards

    void TakeDaily(int number) => Take(done => KivNetAPI.GetRewardDailyMission(this, data =>
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.MISSION_REWARD));
        done(data);
    }, number));

    void Take(Action<KivNetAPI.SuccessCallback> request)
    {
        SoundPlayer.Instance.Play("EF_009");
        request(data => CommonRecvRewardPopup.create("DEFAULT", data, Refill, true));
    }

    void Refill() => KivNetAPI.GetMissions(this, Fill);

    // A new day, or a new week.
    void Renew()
    {
        if (isRenewing) return;
        isRenewing = true;
        KivNetAPI.Watch(() => isRenewing = false, Refill);
    }

    void OnClickRewardItemPopup()
    {
        SoundPlayer.Instance.Play("EF_009");
        MissionRewardPopup.create(missionInfo.clearRewards, false);
    }
}
