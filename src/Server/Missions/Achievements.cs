namespace Server;

/// <summary>What a club achieves once and for all, in levels. One level of each also brings a badge.</summary>
static class Achievements
{
    internal sealed class Row
    {
        public int AchvId;
        public string Tab = "", Action = "", BadgeCode = "";
        public LocalText Title, Descr;
        public Level[] Levels = [];
        /// <summary>The level with the badge; unless set, the last.</summary>
        public int BadgeLevel;
        public int WithBadge => BadgeLevel > 0 ? BadgeLevel : Levels.Length;
    }

    internal sealed class Level
    {
        public int Goal, Ap;
        public Good[] Goods = [];
        public Good[] All => Ap > 0 ? [new(Good.Ap, Ap), .. Goods] : Goods;
    }

    internal static Row[] Rows(Club club) => club.Tables.Read<Row[]>("achievements");

    [Get("/achievements")]
    public static object Show(Club club)
    {
        Tell(club);                                 // who reads the list needs no other news of them
        return Answer(club, null);
    }

    // The answer to a claim is the list as well.
    static object Answer(Club club, Reward? reward)
    {
        var rows = Rows(club);
        object[] Of(string tab) => [.. rows.Where(a => a.Tab == tab).Select(a => View(club, a))];
        return new
        {
            rewardableMissions = Missions.Waiting(club), teamAchvs = new
            {
                leagueAchvs = Of("leagueAchvs"), ladderAchvs = Of("ladderAchvs"), teamAchvs = Of("teamAchvs"), generalAchvs = Of("generalAchvs"), rewardableAchvs = Ready(club),
            },
            doingAchvs = rows.Where(a => !IsOver(club, a)).Select(a => View(club, a)), completeAchvs = rows.Where(a => IsOver(club, a)).Select(a => View(club, a)),
            reward, team = reward is null ? null : club.Team, roster = reward is null ? null : club.Roster,
        };
    }

    [Post("/achievements/reward")]
    public static object Take(Club club, int achvId, int lv)
    {
        var achievement = Array.Find(Rows(club), a => a.AchvId == achvId) ?? throw new Refusal("INVALID_REQUEST");
        var deeds = club.Part<Deeds>();
        int taken = Taken(club, achievement);
        if (lv <= taken) throw new Refusal("ALREADY_RECV_REWARD");
        if (lv != taken + 1 || lv > achievement.Levels.Length || club.Done(achievement.Action) < achievement.Levels[taken].Goal) throw new Refusal("CANNOT_RECV_REWARD");
        (deeds.Received[achvId], deeds.Last[achvId]) = (lv, club.Now);
        var reward = club.Pay(achievement.Levels[taken].All);
        if (lv >= achievement.WithBadge && Badges.Win(club, achievement.BadgeCode)) reward.badgeCodes.Add(achievement.BadgeCode);
        return Answer(club, reward);
    }

    /// <summary>What a level asks for. The ladder shows points, not tiers.</summary>
    internal static LocalText TextOf(Club club, Row achievement, int goal)
    {
        var text = achievement.Descr.Fill(goal);
        return achievement.Action == "LADDER_TIER" ? text.Fill("points", LocalText.Same($"{LadderPlay.Table(club).Tiers[goal - 1].Point:#,0}")) : text;
    }

    static object View(Club club, Row achievement)
    {
        int taken = Taken(club, achievement), done = club.Seen(achievement.Action), no = Math.Min(taken, achievement.Levels.Length - 1);
        var level = achievement.Levels[no];
        bool isLast = no == achievement.Levels.Length - 1, isOver = IsOver(club, achievement), givesBadge = no + 1 == achievement.WithBadge && !HadBadge(club, achievement, isOver);
        return new
        {
            achvId = achievement.AchvId, lv = no + 1, badgeCode = achievement.BadgeCode, title = achievement.Title.In(club.Profile.Language), descr = TextOf(club, achievement, level.Goal).In(club.Profile.Language),
            currCnt = Math.Min(done, level.Goal), goalCnt = level.Goal, last = isLast, complete = isOver, rewardDateStr = isOver ? ServerClock.Date(club.Part<Deeds>().Last.GetValueOrDefault(achievement.AchvId)) : "",
            ap = level.Ap, completePer = 0, @new = false, achvStatus = isOver ? "COMPLETE" : done >= level.Goal ? "REWARD" : "DOING", imgPath = club.PictureOf(level.All[0].Code), amount = level.All[0].Count,
            recvBadge = givesBadge, recvItem = true,
        };
    }

    // The shop and clan seasons have some of the badges, too: then an achievement pays, and has paid, only the rest.
    static bool HadBadge(Club club, Row achievement, bool isOver)
    {
        var deeds = club.Part<Deeds>();
        return isOver ? deeds.BadgesWon.GetValueOrDefault(achievement.BadgeCode, long.MaxValue) < deeds.Last.GetValueOrDefault(achievement.AchvId) : club.Purse.Badges.Contains(achievement.BadgeCode);
    }

    /// <summary>The completed levels that no answer has told of yet, of one deed if it is named. From now on they are told.</summary>
    public static List<object> Tell(Club club, string? action = null)
    {
        var (told, news, language) = (club.Part<Deeds>().Told, new List<object>(), club.Profile.Language);
        foreach (var achievement in Rows(club))
        {
            if (action is not null && achievement.Action != action) continue;
            // Games tell of their own win, but a tournament's final is played while nobody looks.
            int done = achievement.Action == "TOURNAMENT_WIN" ? club.Seen(achievement.Action) : club.Done(achievement.Action), known = Math.Max(told.GetValueOrDefault(achievement.AchvId), Taken(club, achievement));
            foreach (var (no, level) in achievement.Levels.Index().Skip(known).TakeWhile(l => l.Item.Goal <= done))
            {
                told[achievement.AchvId] = no + 1;
                news.Add(new
                {
                    title = achievement.Title.In(language), lv = no + 1, maxLv = achievement.Levels.Length, descr = TextOf(club, achievement, level.Goal).In(language),
                    ap = level.Ap, recvBadge = no + 1 == achievement.WithBadge, badgeCode = achievement.BadgeCode,
                });
            }
        }
        return news;
    }

    /// <summary>What the completed ones brought.</summary>
    public static IEnumerable<string> BadgesOf(Club club) => Rows(club).Where(a => Taken(club, a) >= a.WithBadge).Select(a => a.BadgeCode);

    public static int Ready(Club club) => Rows(club).Count(a => !IsOver(club, a) && club.Seen(a.Action) >= a.Levels[Taken(club, a)].Goal);

    static int Taken(Club club, Row achievement) => club.Part<Deeds>().Received.GetValueOrDefault(achievement.AchvId);
    static bool IsOver(Club club, Row achievement) => Taken(club, achievement) >= achievement.Levels.Length;
}
