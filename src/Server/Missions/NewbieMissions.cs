namespace Server;

/// <summary>The missions of a club's first weeks, and rewards for growing.</summary>
static class NewbieMissions
{
    /// <summary>The level of a mission that has no further one, by which the client knows it.</summary>
    const int Finished = 5;

    [Get("/missions/nu")]
    public static object Show(Club club) => new
    {
        missions = MissionTable.Of(club).Newbie.Select(m => View(club, m)),
        growthMissions = new { leagueGradeMissions = Steps(club, grade: true).Select(s => View(club, s)), highOverallMissions = Steps(club, grade: false).Select(s => View(club, s)) },
    };

    /// <summary>The same missions beside those of the day and of the week.</summary>
    internal static IEnumerable<object> List(Club club) => MissionTable.Of(club).Newbie.Select(m => (Mission: m, Next: Next(club, m), Done: Done(club, m))).Select(m => new
    {
        missionId = m.Mission.MissionId, title = m.Mission.Title.Fill(m.Next.Goal).In(club.Profile.Language), link = m.Mission.Link, itemImgPath = club.PictureOf(m.Next.Goods[0].Code), amount = m.Next.Goods[0].Count,
        missionStatus = IsOver(club, m.Mission) ? "CLEAR" : m.Done >= m.Next.Goal ? "REWARD" : "DOING", currCnt = Math.Min(m.Done, m.Next.Goal), goalCnt = m.Next.Goal,
        level = Taken(club, m.Mission), maxLv = Math.Max(1, m.Mission.Levels.Length),
    });

    static object View(Club club, MissionTable.MissionRow mission)
    {
        var (goal, goods) = Next(club, mission);
        bool isOver = IsOver(club, mission);
        return new
        {
            missionId = mission.MissionId, lv = isOver ? Finished : Taken(club, mission) + 1, title = mission.Title.Fill(goal).In(club.Profile.Language), link = mission.Link,
            currCnt = Math.Min(Done(club, mission), goal), goalCnt = goal, amount = goods[0].Count, itemAttrCode = club.CodeOf(goods[0]), received = isOver, maxLv = Math.Max(1, mission.Levels.Length), allClearMission = mission.AllClear,
        };
    }

    static object View(Club club, Step step) => new
    {
        missionId = step.Row.MissionId, currCnt = step.Now, goalCnt = step.Row.Goal, cleared = step.Now >= step.Row.Goal, received = MissionBook.Of(club).GrowthTaken.Contains(step.Row.MissionId),
        imgPath = club.PictureOf(step.Row.Goods[0].Code), amount = step.Row.Goods[0].Count,
    };

    /// <summary>For these the client tells at once what was done, and asks for the list anew.</summary>
    [Get("/missions/nu/state")]
    public static object State(Club club) => new
    {
        eventCodes = MissionTable.Of(club).Newbie.Where(m => !m.AllClear && !IsOver(club, m)).Select(m => m.Action).Distinct(), finished = IsFinished(club), rewardCnt = Ready(club),
    };

    [Post("/missions/nu/events/{actionCode}")]
    public static object Tell(Club club, string actionCode)
    {
        GuideMissions.Report(club, actionCode);
        return State(club);
    }

    // ---- rewards

    [Post("/missions/nu/reward/{missionId}/{lv}")]
    public static object Take(Club club, int missionId, int lv, string option = "")
    {
        var (reward, good) = Pay(club, missionId, lv, option);
        return new { reward, rewardItemAttr = new { itemAttrCode = club.CodeOf(good), imgPath = club.PictureOf(good.Code) }, team = club.Team, roster = club.Roster };
    }

    /// <summary>Whichever level is next.</summary>
    [Post("/missions/nuReward/{missionId}")]
    public static object TakeNext(Club club, int missionId, string option = "")
    {
        var (reward, good) = Pay(club, missionId, MissionBook.Of(club).NewbieTaken.GetValueOrDefault(missionId) + 1, option);
        return new { reward = new { reward, rewardImgPath = club.PictureOf(good.Code) }, team = club.Team, roster = club.Roster, rewardableMissions = Missions.Waiting(club), rewardableAchvs = Achievements.Ready(club) };
    }

    static (Reward Reward, Good First) Pay(Club club, int missionId, int lv, string option)
    {
        var mission = Array.Find(MissionTable.Of(club).Newbie, m => m.MissionId == missionId) ?? throw new Refusal("INVALID_REQUEST");
        if (IsOver(club, mission) || lv <= Taken(club, mission)) throw new Refusal("ALREADY_RECV_REWARD");
        var (goal, goods) = Next(club, mission);
        if (lv != Taken(club, mission) + 1 || Done(club, mission) < goal) throw new Refusal("CANNOT_RECV_REWARD");
        var reward = club.Pay(goods, option);
        MissionBook.Of(club).NewbieTaken[missionId] = lv;
        return (reward, goods[0]);
    }

    [Post("/missions/nu/growth/reward/{missionId}")]
    public static object TakeGrowth(Club club, int missionId)
    {
        var step = Steps(club, grade: true).Concat(Steps(club, grade: false)).FirstOrDefault(s => s.Row.MissionId == missionId);
        if (step.Row is null || step.Now < step.Row.Goal) throw new Refusal("CANNOT_RECV_REWARD");
        if (!MissionBook.Of(club).GrowthTaken.Add(missionId)) throw new Refusal("ALREADY_RECV_REWARD");
        return club.Took(club.Pay(step.Row.Goods));
    }

    // ---- how far

    public static int Ready(Club club) => MissionTable.Of(club).Newbie.Count(m => !IsOver(club, m) && Done(club, m) >= Next(club, m).Goal);
    public static int ReadyGrowth(Club club) => Steps(club, true).Concat(Steps(club, false)).Count(s => s.Now >= s.Row.Goal && !MissionBook.Of(club).GrowthTaken.Contains(s.Row.MissionId));

    /// <summary>Every reward was taken.</summary>
    public static bool IsFinished(Club club) =>
        MissionTable.Of(club).Newbie.All(m => IsOver(club, m)) && Steps(club, true).Concat(Steps(club, false)).All(s => MissionBook.Of(club).GrowthTaken.Contains(s.Row.MissionId));

    static int Taken(Club club, MissionTable.MissionRow mission) => MissionBook.Of(club).NewbieTaken.GetValueOrDefault(mission.MissionId);
    static bool IsOver(Club club, MissionTable.MissionRow mission) => Taken(club, mission) >= Math.Max(1, mission.Levels.Length);

    static (int Goal, Good[] Goods) Next(Club club, MissionTable.MissionRow mission)
    {
        if (mission.AllClear) return (MissionTable.Of(club).Newbie.Length - 1, mission.Goods);
        var level = mission.Levels[Math.Min(Taken(club, mission), mission.Levels.Length - 1)];
        return (level.Goal, level.Goods);
    }

    static int Done(Club club, MissionTable.MissionRow mission) => mission.AllClear
        ? MissionTable.Of(club).Newbie.Count(m => !m.AllClear && IsOver(club, m))
        : club.Done(mission.Action, MissionBook.Of(club).BeforeStart);

    readonly record struct Step(MissionTable.GrowthRow Row, int Now);

    static IEnumerable<Step> Steps(Club club, bool grade)
    {
        var growth = MissionTable.Of(club).Growth;
        int now = grade ? club.Profile.HighGrade : club.HighOverall;
        return (grade ? growth.LeagueGrade : growth.HighOverall).Select(row => new Step(row, now));
    }
}
