namespace Game;

/// <summary>The missions of the day, of the week, and of a club's first weeks.</summary>
public sealed class MissionTotalLayer : MissionCommonController
{
    const string Daily = "daily", Weekly = "weekly", Newbie = "newbie";
    static readonly string[] tabs = [Daily, Weekly, Newbie];

    [Node] KivSwitch m_switchContent = null!;
    [Node] MissionTicket dailyFinal = null!, dailyTicket = null!, weeklyFinal = null!, weeklyTicket = null!, newbieTicket = null!;
    [Node] Node m_goNotiDailyReward = null!, m_goNotiWeeklyReward = null!, m_goNotiNewbieReward = null!, tabWeekly = null!, tabNewbie = null!, goSteps = null!;
    readonly List<MissionTicket> dailyTickets = [], weeklyTickets = [], newbieTickets = [];
    MissionTotalInfo missionInfo = null!;
    string tab = "";

    protected override string MainTab => "mission";

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        // Who comes back from the newcomers' missions finds those of the week, from their beginning.
        bool isOther = tab == "" && (tab = tabs[Math.Max(0, GetPreTabType(false))]) == Newbie && JsonUtils.GetBool(data, "isWeeklyMission");
        if (isOther) tab = Weekly;
        SetTabTypeForParam(() => Array.IndexOf(tabs, tab));
        Fill(data);
        KeepPlace(List);
        if (isOther || (tab == Daily ? m_goNotiDailyReward : tab == Weekly ? m_goNotiWeeklyReward : m_goNotiNewbieReward).Active) List.MoveTo(default);       // rewards wait there
    }

    void Fill(JsonNode data)
    {
        missionInfo = new(data);
        ShowWaiting(missionInfo.rewardableMissions, missionInfo.rewardableAchvs);
        ShowDaily(missionInfo.dailyMissions);
        tabWeekly.Active = missionInfo.isWeeklyMission;
        if (missionInfo.isWeeklyMission) ShowWeekly();
        ShowNewbie();
        if (tab == Newbie && !tabNewbie.Active || tab == Weekly && !tabWeekly.Active) tab = Daily;
        Show(tab);
        AskAfter(missionInfo.dailyMissions.endDate, Refill);            // a new week begins with a day, too
    }

    ScrollView List => m_switchContent.Node.All<ScrollView>(inactive: false).First();

    void Show(string content)
    {
        tab = content;
        _radioSub.SetToggle(content);
        m_switchContent.SetCase(content);
        SetScrollForParam(List);
        if (content == Newbie) RowOpening.With(newbieTickets, Newcomers.FindIndex(m => m.CanReceive));         // they keep their order
    }

    void Choose(string content)
    {
        if (tab == content) return;
        Show(content);
        List.StopScroll();
        List.MoveTo(default);                   // where the template has it: a corner of the next ticket shows
    }

    internal void OnClickTabDaily() => Choose(Daily);
    void OnClickTabWeekly() => Choose(Weekly);
    void OnClickTabNewbie() => Choose(Newbie);

    // Rewards that wait come first, what is over last. The first generation keeps its order.
    static int Rank(int version, bool clear, bool received) => version == 0 ? 0 : received ? 2 : clear ? 0 : 1;

    void ShowDaily(DailyMissions day)
    {
        dailyFinal.Node.Active = day.missions.Count > 0;
        dailyFinal.SetInfo(day.missions.Count(m => m.isClear), day.missions.Count, day.isAllClear, day.isReceiveClearReward, () => TakeDaily(day.clearNumber));
        dailyFinal.SetRewards(day.clear1, day.clear2);
        dailyFinal.SetEnd(day.endDate);
        Rows.Fill(dailyTickets, dailyTicket, day.missions.OrderBy(m => Rank(day.version, m.isClear, m.isReceive)), (ticket, mission) =>
        {
            ticket.SetInfo(mission.currCnt, mission.goalCnt, mission.isClear, mission.isReceive, () => TakeDaily(mission.missionNumberForUi));
            ticket.SetText(mission.missionNumberForUi, mission.title, mission.link);
            ticket.SetRewards((mission.imgPath, mission.amount));
        });
        m_goNotiDailyReward.Active = day.isAllClear && !day.isReceiveClearReward || day.missions.Exists(m => m.isClear && !m.isReceive);
    }

    void ShowWeekly()
    {
        goSteps.Active = missionInfo.weeklyMissionVersion != 0;
        if (missionInfo.weeklyMissionVersion == 0)
        {
            ShowFirstWeekly();
            return;
        }
        var (all, steps) = (missionInfo.clearMission, missionInfo.clearRewards);
        int step = Step;
        weeklyFinal.Node.Active = all.goalCnt > 0;
        weeklyFinal.SetInfo(all.clearCnt, all.goalCnt, all.CanReceive, all.received, () => Take(done => KivNetAPI.GetRewardWeeklyClearMission(this, done)));
        weeklyFinal.SetStep(step + 1);
        weeklyFinal.SetRewards(steps.ElementAtOrDefault(step)?.items ?? []);
        weeklyFinal.SetEnd(all.endDate);
        ShowWeekly(missionInfo.weeklyMissions_v2, m => (m.clear, m.received), (ticket, number, mission) =>
        {
            ticket.SetInfo(mission.currCnt, mission.goalCnt, mission.clear, mission.received, () => TakeWeekly(mission.missionId));
            ticket.SetText(number, mission.descr, mission.link);
            ticket.SetRewards((MetaInfoItem.PictureOf(mission.itemAttrCode), mission.cnt));
            ticket.SetLevels(mission.lv, mission.maxLv);
        });
        m_goNotiWeeklyReward.Active |= all.CanReceive;
    }

    void ShowFirstWeekly()
    {
        var missions = missionInfo.weeklyMissions.FindAll(m => !m.isAllClearMission);
        ShowWeekly(missions, m => (m.isClear, m.isReceived), (ticket, number, mission) =>
        {
            ticket.SetInfo(mission.currCnt, mission.goalCnt, mission.isClear, mission.isReceived, () => TakeWeekly(mission.missionId));
            ticket.SetText(number, mission.descr, "");
            ticket.SetRewards(mission.item1);
        });
        var all = missionInfo.weeklyMissions.FindLast(m => m.isAllClearMission);
        weeklyFinal.Node.Active = all is not null;
        if (all is null) return;
        weeklyFinal.SetInfo(all.currCnt, all.goalCnt, all.isClear, all.isReceived, () => TakeWeekly(all.missionId));
        weeklyFinal.SetText(0, all.descr, "");
        weeklyFinal.SetRewards(all.item1, all.item2);
        weeklyFinal.SetEnd(0);
        m_goNotiWeeklyReward.Active |= all.isClear && !all.isReceived;
    }

    void ShowWeekly<TMission>(List<TMission> missions, Func<TMission, (bool IsClear, bool IsReceived)> state, Action<MissionTicket, int, TMission> show)
    {
        Rows.Fill(weeklyTickets, weeklyTicket, missions.Index().OrderBy(m => Rank(missionInfo.weeklyMissionVersion, state(m.Item).IsClear, state(m.Item).IsReceived)), (ticket, entry) => show(ticket, entry.Index + 1, entry.Item));
        m_goNotiWeeklyReward.Active = missions.Exists(m => state(m) is (true, false));
    }

    // The one for all others comes first and has no number.
    List<NewbieMission> Newcomers => [.. missionInfo.nuMissions.TakeLast(1), .. missionInfo.nuMissions.SkipLast(1)];

    void ShowNewbie()
    {
        var missions = Newcomers;
        tabNewbie.Active = missions.Exists(m => !m.IsReceived);
        m_goNotiNewbieReward.Active = missions.Exists(m => m.CanReceive);
        Rows.Fill(newbieTickets, newbieTicket, missions.Index(), (ticket, entry) =>
        {
            var (number, mission) = entry;
            ticket.SetInfo(mission.currCnt, mission.goalCnt, mission.CanReceive, mission.IsReceived, () => MissionRewards.Take(mission, number, Refill));
            ticket.SetText(number, mission.title, mission.link);
            ticket.SetRewards((mission.itemImgPath, mission.amount));
            ticket.SetLevels(mission.level, mission.maxLv);
        });
    }

    // ---- rewards

    void TakeDaily(int number) => Take(done => KivNetAPI.GetRewardDailyMission(this, data =>
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.MISSION_REWARD));
        done(data);
    }, number));

    void TakeWeekly(int missionId) => Take(done => KivNetAPI.GetRewardWeeklyMission(this, done, missionId));

    void Take(Action<KivNetAPI.SuccessCallback> request) => request(data => CommonRecvRewardPopup.create("DEFAULT", data, Refill, true));

    // What was taken must not look as if it still waited.
    void Refill() => KivNetAPI.Repeat(this, () => KivNetAPI.GetMissions(this, Fill));

    /// <summary>The banner may have had one of these.</summary>
    internal override void OnRewarded() => Refill();

    // The step that is next, or the last one.
    int Step => Math.Max(0, missionInfo.clearRewards.FindIndex(s => s.goalCnt == missionInfo.clearMission.goalCnt));

    void OnClickRewardItemPopup() => MissionRewardPopup.create(missionInfo.clearRewards, missionInfo.clearMission.received ? missionInfo.clearRewards.Count : Step, false);
}
