namespace Game;

/// <summary>The guide by days: each has some missions and a bonus for all of them; who finishes every day gets the last reward.</summary>
public sealed class GuideMissionDays : Component
{
    internal const string TAB_PARAM_KEY = "GuideMissionGuideMissionTabKey";

    [Node] KivTabGroup dayTabGroup = null!;
    [Node] GuideMissionTabButton dayTab = null!;
    [Node] MissionTicket dayTicket = null!, dayFinal = null!;
    [Node] Node lockObject = null!, finalCard = null!;
    [Node] KivSwitch switchRewardType = null!;
    [Node] Label lbDaysDone = null!;
    [Node] MissionSlotRewardItem finalReward = null!;
    readonly List<GuideMissionTabButton> tabs = [];
    readonly List<MissionTicket> tickets = [];
    readonly List<MissionSlotRewardItem> finalRewards = [];
    Action? then;
    int day = 1, shownAttendance;

    static GuideMissionManager Missions => GuideMissionManager.Instance;
    static List<MetaGuideMissionInfo> All => Missions.GetMetaGuideMissionInfos();
    static MetaGuideMissionInfo? Final => All.Find(m => m.guideMissionStep == MetaGuideMissionInfo.FINAL_MISSION_STEP);
    static IEnumerable<IGrouping<int, MetaGuideMissionInfo>> Days => All.Where(m => m.guideMissionStep != MetaGuideMissionInfo.FINAL_MISSION_STEP).GroupBy(m => m.guideMissionStep).OrderBy(d => d.Key);

    protected override void OnCreate() => BannerMissionManager.Instance.Changed += ShowNewDay;
    protected override void OnDestroy() => BannerMissionManager.Instance.Changed -= ShowNewDay;

    // It may begin while the player looks on.
    void ShowNewDay()
    {
        if (shownAttendance != Missions.AttendanceDay) then?.Invoke();
    }

    public void SetInfo(Action then)
    {
        this.then = then;
        Rows.Fill(tabs, dayTab, Days, (tab, missions) => tab.SetInfo(missions.Key));
        // The first is the card that stands there.
        if (Final?.rewardItems is [var card, ..]) TooltipToggle.Name(finalCard, card.recvCode, card.amount);
        Rows.Fill(finalRewards, finalReward, Final?.rewardItems.Skip(1) ?? [], (item, reward) => item.SetInfo(reward.ImgPath, reward.amount));
        dayTabGroup.SetCallbackSetTabButton(key =>
        {
            DataParameter.PushParam(TAB_PARAM_KEY, key);
            day = int.Parse(key);
            ShowDay();
        });
        // The day that is on, unless the player looked at another one last.
        var saved = DataParameter.GetStringParam(TAB_PARAM_KEY, false);
        dayTabGroup.StartWithKey(saved != "" ? saved : $"{Days.FirstOrDefault(d => d.Any(m => !m.IsEndMission()))?.Key ?? 1}");
    }

    public void Refresh()
    {
        shownAttendance = Missions.AttendanceDay;
        foreach (var tab in tabs) tab.SetNotice(All.Exists(m => m.guideMissionStep == tab.Day && m.CanRecvReward() && Missions.IsAvailableMission(m)));
        ShowDay();
        lbDaysDone.Fill(Days.Count(d => d.Where(m => m.isAllClearMission).All(m => m.IsEndMission())), Days.Count());            // as the last reward counts them
        if (Final is { } last) switchRewardType.SetCase(last.isReceived ? "CLEAR" : last.CanRecvReward() ? "REWARD" : "PROGRESS");
    }

    void ShowDay()
    {
        var missions = All.FindAll(m => m.guideMissionStep == day);
        Rows.Fill(tickets, dayTicket, missions.Where(m => !m.isAllClearMission), Fill);
        if (missions.Find(m => m.isAllClearMission) is { } all) Fill(dayFinal, all);
        int missing = day - Missions.AttendanceDay;
        lockObject.Active = missing > 0;
        if (missing > 0) lockObject.GetBelow<Label>()!.Fill(missing);           // days off don't count
    }

    void Fill(MissionTicket ticket, MetaGuideMissionInfo mission)
    {
        ticket.SetInfo(mission, mission.GetTitleString(), () =>
        {
            if (Missions.IsAvailableMission(mission)) MissionRewards.Take(mission, then);
        });
        ticket.SetRewards([.. mission.rewardItems.Select(r => (r.ImgPath, r.amount))]);
    }

    void OnClickGetReward()
    {
        if (Final is { } last && last.CanRecvReward()) MissionRewards.Take(last, then);
    }
}

/// <summary>A day of the guide, with a mark while a reward waits there.</summary>
public sealed class GuideMissionTabButton : Component
{
    [Node] Node notiObject = null!;
    [Node] List<Label> lbDay = [];

    public int Day { get; private set; }

    public void SetInfo(int day)
    {
        Day = day;
        Node.Get<KivTabButton>()!.tabKey = $"{day}";
        foreach (var label in lbDay) label.Fill(day);
    }

    public void SetNotice(bool isOn) => notiObject.Active = isOn;
}
