namespace Server;

/// <summary>The beginners' programme: each day opens a step of the table.</summary>
static class GuideMissions
{
    const int finalStep = 100;

    sealed class Row
    {
        public int GuideMissionStep, No, GoalCnt;
        /// <summary>None asks for all others of the step.</summary>
        public string ActionCode = "";
        public RewardRow[] RewardItems = [];
    }

    sealed class RewardRow
    {
        public string RecvCode = "";
        public int Amount;
    }

    public static bool IsDue(Club club) => club.Part<GuideProgress>().LastDay != ServerClock.Day(club.Now);

    [Post("/guideMission/attend")]
    public static object? Attend(Club club)
    {
        var progress = club.Part<GuideProgress>();
        if (IsDue(club)) (progress.Day, progress.LastDay) = (progress.Day + 1, ServerClock.Day(club.Now));
        return null;
    }

    [Get("/guideMission")]
    public static object Show(Club club)
    {
        var progress = club.Part<GuideProgress>();
        return new
        {
            attendanceDay = progress.Day, actionCnts = Rows(club).Select(m => m.ActionCode).Where(a => a != "").Distinct().Select(a => new { actionCode = a, cnt = Done(club, a) }),
            recvRewardMissions = progress.Received.Select(r => r.Split('/')).Select(r => new { guideMissionStep = int.Parse(r[0]), no = int.Parse(r[1]) }),
        };
    }

    /// <summary>The client has seen something finished and wants to know what that brings.</summary>
    [Post("/guideMission/increase")]
    public static object Increase(Club club, string actionCode)
    {
        Report(club, actionCode);
        return Show(club);
    }

    /// <summary>Everything is counted where it happens, but for visits: only the client knows of those.</summary>
    public static void Report(Club club, string actionCode)
    {
        if (actionCode.EndsWith("_VISIT", StringComparison.Ordinal) && Rows(club).Any(m => m.ActionCode == actionCode)) club.Did(actionCode);
    }

    [Post("/guideMission/reward")]
    public static object Receive(Club club, int guideMissionStep, int no, string option = "")
    {
        var progress = club.Part<GuideProgress>();
        var mission = Array.Find(Rows(club), m => m.GuideMissionStep == guideMissionStep && m.No == no);
        if (mission is null || !MayTake(club, mission)) throw new Refusal("CANNOT_RECV_REWARD");
        if (IsTaken(club, mission)) throw new Refusal("ALREADY_RECV_REWARD");
        var goods = mission.RewardItems.Select(r => new Good(r.RecvCode, r.Amount)).ToList();
        // The last one doesn't ask for a choice.
        var reward = guideMissionStep == finalStep ? PostBox.Deliver(club, goods) : club.Pay(goods, option);
        progress.Received.Add($"{guideMissionStep}/{no}");
        return club.Took(reward);
    }

    /// <summary>Steps and numbers of those whose reward waits.</summary>
    internal static List<(int Step, int No)> Due(Club club) => [.. Rows(club).Where(m => MayTake(club, m) && !IsTaken(club, m)).Select(m => (m.GuideMissionStep, m.No))];

    static bool MayTake(Club club, Row mission) => (mission.GuideMissionStep == finalStep || mission.GuideMissionStep <= club.Part<GuideProgress>().Day) && IsDone(club, mission);

    static bool IsDone(Club club, Row mission)
    {
        var progress = club.Part<GuideProgress>();
        if (mission.ActionCode != "") return Done(club, mission.ActionCode) >= mission.GoalCnt;
        return mission.GuideMissionStep == finalStep
            ? Rows(club).Where(m => m.ActionCode == "" && m.GuideMissionStep != finalStep).All(m => progress.Received.Contains($"{m.GuideMissionStep}/{m.No}"))
            : Rows(club).Where(m => m.ActionCode != "" && m.GuideMissionStep == mission.GuideMissionStep).All(m => IsDone(club, m));
    }

    static bool IsTaken(Club club, Row mission) => club.Part<GuideProgress>().Received.Contains($"{mission.GuideMissionStep}/{mission.No}");

    // What was paid stays done, also when the player who had the level has left.
    static int Done(Club club, string action) => Math.Max(club.Done(action, MissionBook.Of(club).BeforeStart), Rows(club).Where(m => m.ActionCode == action && IsTaken(club, m)).Select(m => m.GoalCnt).DefaultIfEmpty().Max());
    static Row[] Rows(Club club) => club.Tables.Read<Row[]>("guide-missions");
}
