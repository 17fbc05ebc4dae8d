namespace Server;

/// <summary>The missions of the day and of the week.</summary>
static class Missions
{
    /// <summary>The number by which older clients claim the steps for all of the week's missions.</summary>
    const int weekSteps = 0;

    [Get("/missions")]
    public static object Show(Club club)
    {
        var (table, book) = (MissionTable.Of(club), MissionBook.Of(club));
        book.Seen = book.Day;
        var (first, second) = (table.DailyAllClear[0], table.DailyAllClear[1]);
        return new
        {
            rewardableMissions = Waiting(club), rewardableAchvs = Achievements.Ready(club), isWeeklyMission = true, weeklyMissionVersion = table.WeeklyVersion, nuMissions = NewbieMissions.List(club),
            dailyMissions = new
            {
                version = 1, endDate = ServerClock.Midnight(club.Now), allClear = book.DayDone, receiveClearReward = book.DayTaken.Contains(table.Daily.Length + 1),
                clear1ImgPath = club.PictureOf(first.Code), clear1Amount = first.Count, clear2ImgPath = club.PictureOf(second.Code), clear2Amount = second.Count,
                missions = table.Daily.Select((m, i) => new
                {
                    title = m.Title.In(club.Profile.Language), link = m.Link, currCnt = Math.Min(Today(club, m), m.Goal), goalCnt = m.Goal, imgPath = club.PictureOf(m.Goods[0].Code), amount = m.Goods[0].Count,
                    clear = Today(club, m) >= m.Goal, receive = book.DayTaken.Contains(i + 1),
                }),
            },
            weeklyMissions = table.WeeklyVersion == 0 ? FirstWeek(club, table, book) : Week(club, table, book),
        };
    }

    static MissionTable.ClearStep Step(MissionTable table, MissionBook book) => table.WeeklyClear[Math.Min(book.WeekStepsTaken, table.WeeklyClear.Length - 1)];

    static object Week(Club club, MissionTable table, MissionBook book) => new
    {
        missions = table.Weekly.Select(m => Week(club, book, m)),
        clearRewards = table.WeeklyClear.Select(s => new
        {
            goalCnt = s.Goal, itemAttrCode1 = Code(club, s, 0), itemAttrCode2 = Code(club, s, 1), itemAttrCode3 = Code(club, s, 2), cnt1 = Count(s, 0), cnt2 = Count(s, 1), cnt3 = Count(s, 2),
        }),
        clearMission = new { clearCnt = WeekClears(club), goalCnt = Step(table, book).Goal, endDate = ServerClock.WeekEnd(club.Now), received = book.WeekStepsTaken == table.WeeklyClear.Length },
    };

    // The level and the step that are next, as missions of their own.
    static object FirstWeek(Club club, MissionTable table, MissionBook book)
    {
        object View(int id, LocalText text, int done, MissionTable.ClearStep next, bool isOver) => new
        {
            missionId = id, descr = text.Fill(next.Goal).In(club.Profile.Language), currCnt = Math.Min(done, next.Goal), goalCnt = next.Goal, allClearMission = id == weekSteps, clear = done >= next.Goal, received = isOver,
            imgPath1 = club.PictureOf(next.Goods[0].Code), amount1 = next.Goods[0].Count, imgPath2 = next.Goods.Length > 1 ? club.PictureOf(next.Goods[1].Code) : "", amount2 = Count(next, 1),
        };
        return table.Weekly.Select(m => (Mission: m, Taken: book.WeekTaken.GetValueOrDefault(m.MissionId)))
            .Select(m => View(m.Mission.MissionId, m.Mission.Title, ThisWeek(club, m.Mission), m.Mission.Levels[Math.Min(m.Taken, m.Mission.Levels.Length - 1)], m.Taken == m.Mission.Levels.Length))
            .Append(View(weekSteps, table.WeeklyAll, WeekClears(club), Step(table, book), book.WeekStepsTaken == table.WeeklyClear.Length));
    }

    static object Week(Club club, MissionBook book, MissionTable.MissionRow mission)
    {
        int taken = book.WeekTaken.GetValueOrDefault(mission.MissionId), done = ThisWeek(club, mission);
        var level = mission.Levels[Math.Min(taken, mission.Levels.Length - 1)];
        return new
        {
            missionId = mission.MissionId, descr = mission.Title.Fill(level.Goal).In(club.Profile.Language), link = mission.Link, itemAttrCode = club.CodeOf(level.Goods[0]), cnt = level.Goods[0].Count,
            lv = taken, maxLv = mission.Levels.Length, currCnt = Math.Min(done, level.Goal), goalCnt = level.Goal, clear = done >= level.Goal, received = taken == mission.Levels.Length,
        };
    }

    static string Code(Club club, MissionTable.ClearStep step, int no) => no < step.Goods.Length ? club.CodeOf(step.Goods[no]) : "";
    static int Count(MissionTable.ClearStep step, int no) => no < step.Goods.Length ? step.Goods[no].Count : 0;

    // ---- rewards

    /// <summary>By its place in the list; the one after the last is the reward for all.</summary>
    [Post("/missions/dailyReward/{no}")]
    public static object TakeDaily(Club club, int no)
    {
        var (daily, book) = (MissionTable.Of(club).Daily, MissionBook.Of(club));
        bool isAll = no == daily.Length + 1;
        if (no < 1 || no > daily.Length + 1 || !(isAll ? book.DayDone : Today(club, daily[no - 1]) >= daily[no - 1].Goal)) throw new Refusal("CANNOT_RECV_REWARD");
        if (!book.DayTaken.Add(no)) throw new Refusal("ALREADY_RECV_REWARD");
        club.Did("MISSION_REWARD");
        return Pay(club, isAll ? MissionTable.Of(club).DailyAllClear : daily[no - 1].Goods);
    }

    [Post("/missions/weeklyReward/{missionId}")]
    public static object TakeWeekly(Club club, int missionId)
    {
        if (missionId == weekSteps) return TakeWeeklyClear(club);
        var (mission, book) = (Array.Find(MissionTable.Of(club).Weekly, m => m.MissionId == missionId) ?? throw new Refusal("INVALID_REQUEST"), MissionBook.Of(club));
        int taken = book.WeekTaken.GetValueOrDefault(missionId);
        if (taken == mission.Levels.Length) throw new Refusal("ALREADY_RECV_REWARD");
        if (ThisWeek(club, mission) < mission.Levels[taken].Goal) throw new Refusal("CANNOT_RECV_REWARD");
        book.WeekTaken[missionId] = taken + 1;
        return Pay(club, mission.Levels[taken].Goods);
    }

    [Post("/missions/weeklyClearReward")]
    public static object TakeWeeklyClear(Club club)
    {
        var (steps, book) = (MissionTable.Of(club).WeeklyClear, MissionBook.Of(club));
        if (book.WeekStepsTaken == steps.Length) throw new Refusal("ALREADY_RECV_REWARD");
        if (WeekClears(club) < steps[book.WeekStepsTaken].Goal) throw new Refusal("CANNOT_RECV_REWARD");
        return Pay(club, steps[book.WeekStepsTaken++].Goods);
    }

    static object Pay(Club club, Good[] goods) => new { reward = club.Pay(goods), team = club.Team, roster = club.Roster, rewardableMissions = Waiting(club), rewardableAchvs = Achievements.Ready(club) };

    // ---- left behind

    /// <summary>What the book's day has won and nobody has taken.</summary>
    internal static IEnumerable<Good> LeftOfDay(Club club, MissionBook book)
    {
        var table = MissionTable.Of(club);
        var left = table.Daily.Where((m, i) => !book.DayTaken.Contains(i + 1) && club.Done(m.Action, book.BeforeDay) >= m.Goal).SelectMany(m => m.Goods);
        return book.DayDone && !book.DayTaken.Contains(table.Daily.Length + 1) ? left.Concat(table.DailyAllClear) : left;
    }

    /// <summary>The same of the book's week: all levels and steps that were reached.</summary>
    internal static IEnumerable<Good> LeftOfWeek(Club club, MissionBook book)
    {
        var table = MissionTable.Of(club);
        int clears = table.Weekly.Sum(m => m.Levels.Count(l => club.Done(m.Action, book.BeforeWeek) >= l.Goal));
        return table.Weekly.SelectMany(m => m.Levels.Skip(book.WeekTaken.GetValueOrDefault(m.MissionId)).Where(l => club.Done(m.Action, book.BeforeWeek) >= l.Goal))
            .Concat(table.WeeklyClear.Skip(book.WeekStepsTaken).Where(s => clears >= s.Goal)).SelectMany(l => l.Goods);
    }

    // ---- how far

    /// <summary>Nobody has looked at the day's missions yet, and no reward waits that says more.</summary>
    public static bool AreNew(Club club) => MissionBook.Of(club) is var book && book.Seen != book.Day && Ready(club) + Achievements.Ready(club) == 0;

    /// <summary>Rewards that wait on the screen of missions, where newcomers have theirs, too.</summary>
    public static int Waiting(Club club) => Ready(club) + NewbieMissions.Ready(club);

    /// <summary>Those of the day and of the week.</summary>
    public static int Ready(Club club)
    {
        var (table, book) = (MissionTable.Of(club), MissionBook.Of(club));
        int ready = table.Daily.Where((m, i) => !book.DayTaken.Contains(i + 1) && Today(club, m) >= m.Goal).Count();
        if (book.DayDone && !book.DayTaken.Contains(table.Daily.Length + 1)) ready++;
        ready += table.Weekly.Count(m => book.WeekTaken.GetValueOrDefault(m.MissionId) is var taken && taken < m.Levels.Length && ThisWeek(club, m) >= m.Levels[taken].Goal);
        return book.WeekStepsTaken < table.WeeklyClear.Length && WeekClears(club) >= table.WeeklyClear[book.WeekStepsTaken].Goal ? ready + 1 : ready;
    }

    /// <summary>After something was done: the day may be complete, which the week counts.</summary>
    public static void Follow(Club club)
    {
        var book = MissionBook.Of(club);
        if (book.DayDone || MissionTable.Of(club).Daily.Any(m => Today(club, m) < m.Goal)) return;
        book.DayDone = true;
        club.Did("MISSION");
    }

    static int Today(Club club, MissionTable.MissionRow mission) => club.Done(mission.Action, MissionBook.Of(club).BeforeDay);
    static int ThisWeek(Club club, MissionTable.MissionRow mission) => club.Seen(mission.Action, MissionBook.Of(club).BeforeWeek);
    static int WeekClears(Club club) => MissionTable.Of(club).Weekly.Sum(m => m.Levels.Count(l => ThisWeek(club, m) >= l.Goal));
}
