namespace Server;

/// <summary>The beginners' programme: each day opens a step of the table.</summary>
static class GuideMissions
{
    const int finalStep = 100;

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
            attendanceDay = progress.Day, actionCnts = progress.Counts.Select(c => new { actionCode = c.Key, cnt = c.Value }),
            recvRewardMissions = progress.Received.Select(r => r.Split('/')).Select(r => new { guideMissionStep = int.Parse(r[0]), no = int.Parse(r[1]) }),
        };
    }

    /// <summary>The client reports one finished action at a time.</summary>
    [Post("/guideMission/increase")]
    public static object Increase(Club club, string actionCode, int cnt)
    {
        if (cnt is < 1 or > 10 || !Rows(club).Any(m => Action(m) == actionCode && actionCode != "")) throw new Refusal("INVALID_REQUEST");
        var counts = club.Part<GuideProgress>().Counts;
        counts[actionCode] = counts.GetValueOrDefault(actionCode) + cnt;
        return Show(club);
    }

    [Post("/guideMission/reward")]
    public static object Receive(Club club, int guideMissionStep, int no, string option = "")
    {
        var progress = club.Part<GuideProgress>();
        var mission = Rows(club).FirstOrDefault(m => Step(m) == guideMissionStep && m.GetProperty("no").GetInt32() == no);
        if (mission.ValueKind == JsonValueKind.Undefined || guideMissionStep != finalStep && guideMissionStep > progress.Day || !IsDone(club, mission)) throw new Refusal("CANNOT_RECV_REWARD");
        if (progress.Received.Contains($"{guideMissionStep}/{no}")) throw new Refusal("ALREADY_RECV_REWARD");
        var reward = club.Pay(mission.GetProperty("rewardItems").EnumerateArray().Select(r => new Good(r.GetProperty("recvCode").GetString()!, r.GetProperty("amount").GetInt32())), option);
        progress.Received.Add($"{guideMissionStep}/{no}");
        return new { reward, team = club.Team, roster = club.Roster };
    }

    // A mission without an action asks for all others of its step, the last one for the rewards of all steps.
    static bool IsDone(Club club, JsonElement mission)
    {
        var progress = club.Part<GuideProgress>();
        if (Action(mission) != "") return progress.Counts.GetValueOrDefault(Action(mission)) >= mission.GetProperty("goalCnt").GetInt32();
        return Step(mission) == finalStep
            ? Rows(club).Where(m => Action(m) == "" && Step(m) != finalStep).All(m => progress.Received.Contains($"{Step(m)}/{m.GetProperty("no").GetInt32()}"))
            : Rows(club).Where(m => Action(m) != "" && Step(m) == Step(mission)).All(m => IsDone(club, m));
    }

    static IEnumerable<JsonElement> Rows(Club club) => club.Tables.File("guide-missions").EnumerateArray();
    static string Action(JsonElement mission) => mission.GetProperty("actionCode").GetString()!;
    static int Step(JsonElement mission) => mission.GetProperty("guideMissionStep").GetInt32();
}
