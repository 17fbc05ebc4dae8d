namespace Server;

/// <summary>Rewards for coming: every day, as a newcomer, after a long time, and in the founders' week.</summary>
static class Attendance
{
    public const string Daily = "daily", Newcomer = "newcomer", Returned = "returned";
    const string founders = "FOUNDERS", foundersToday = "FOUNDERS_RECEIVED";

    /// <summary>What each day of a series gives.</summary>
    internal sealed class Table
    {
        /// <summary>Below 3 newcomers' days are sent as older clients know them: with pictures and a text.</summary>
        public int NewcomerVersion = 3;
        public List<Good[]> Daily = [], Newcomer = [], Returned = [];
        public FoundersRule Founders = new();
    }

    internal sealed class FoundersRule
    {
        public int Days;
        public LocalText Name;
        public List<Good[]> Rewards = [];
    }

    internal static Table Rules(Club club) => club.Tables.Read<Table>("attendance");

    internal static List<Good[]> Rewards(Club club, string series) => series switch { Daily => Rules(club).Daily, Newcomer => Rules(club).Newcomer, _ => Rules(club).Returned };

    /// <summary>How many days the club has come so far.</summary>
    internal static int Day(Club club, string series) => club.Part<AttendanceBook>().Days.GetValueOrDefault(series);

    public static bool IsDue(Club club, string series)
    {
        var book = club.Part<AttendanceBook>();
        if (book.Last.GetValueOrDefault(series) == ServerClock.Day(club.Now)) return false;
        return series == Daily || (series == Newcomer || book.Returned) && Day(club, series) < Rewards(club, series).Count;
    }

    /// <summary>Begins the series for clubs that come back.</summary>
    public static void Return(Club club)
    {
        club.Part<AttendanceBook>().Returned = true;
        club.Part<AttendanceBook>().Days.Remove(Returned);
    }

    /// <summary>Whether it has come back and not been welcomed yet: the series begins after that.</summary>
    public static bool IsBack(Club club) => club.Part<AttendanceBook>().Returned && Day(club, Returned) == 0;

    [Get("/attendance")]
    public static object Show(Club club) => new
    {
        rewardableMissions = Missions.Waiting(club), rewardableAchvs = Achievements.Ready(club), attendanceInfo = Calendar(club, null), nuAttendanceInfo = Series(club, Newcomer, null), ruAttendanceInfo = club.Part<AttendanceBook>().Returned ? Series(club, Returned, null) : null,
    };

    [Post("/attendance/reward")]
    public static object ReceiveDaily(Club club) => Receive(club, Daily, reward => Calendar(club, reward));

    [Post("/attendance/reward/nu")]
    public static object ReceiveNewcomer(Club club) => Receive(club, Newcomer, reward => Series(club, Newcomer, reward));

    [Post("/attendance/reward/ru")]
    public static object ReceiveReturned(Club club) => Receive(club, Returned, reward => Series(club, Returned, reward));

    // Without a due day the answer has no result, and the client goes on.
    static object Receive(Club club, string series, Func<Reward, object> show)
    {
        if (!IsDue(club, series)) return new { team = club.Team, roster = club.Roster };
        var (book, rewards) = (club.Part<AttendanceBook>(), Rewards(club, series));
        int day = series == Daily ? Day(club, Daily) % rewards.Count + 1 : Day(club, series) + 1;
        (book.Days[series], book.Last[series]) = (day, ServerClock.Day(club.Now));
        if (series == Daily)
        {
            if (day == 1) book.Begun = ServerClock.Day(club.Now);
            club.Did("ATTENDANCE");                             // newcomers get two gifts on one day
        }
        var result = show(PostBox.Deliver(club, rewards[day - 1]));
        // The main screen adds these to the rewards that wait already.
        return new { result, team = club.Team, roster = club.Roster, completeAchvs = Achievements.Tell(club, "ATTENDANCE") };
    }

    // The day of the first visit on the present sheet. Where nobody has noted it, it was so many days ago at least.
    static int Begun(Club club, int day)
    {
        var book = club.Part<AttendanceBook>();
        return book.Begun > 0 ? book.Begun : book.Last.GetValueOrDefault(Daily, ServerClock.Day(club.Now)) - day + 1;
    }

    static object Calendar(Club club, Reward? reward)
    {
        var goods = Rewards(club, Daily).ConvertAll(day => day[0]);
        int day = Math.Max(1, Day(club, Daily));
        return new
        {
            month = ServerClock.InKorea(ServerClock.Start(Begun(club, day))).Month, day, maxDay = goods.Count, rewardImgPaths = goods.Select((g, i) => new { first = i + 1, second = club.PictureOf(g.Code), amount = g.Count }),
            todayRewardName = reward?.content ?? "", todayRewardImgPath = club.PictureOf(goods[day - 1].Code), reward,
        };
    }

    static object Series(Club club, string series, Reward? reward)
    {
        int version = series == Newcomer ? Rules(club).NewcomerVersion : 2, today = Day(club, series);
        bool isOld = series == Newcomer && version < 3;
        string Name(Good good) => club.ItemOf(good.Code).Named(good.Count, club.Profile.Language);
        var days = Rewards(club, series).Select((goods, i) => isOld ? (object)new
        {
            day = i + 1, itemAttrPath1 = club.PictureOf(goods[0].Code), amount1 = goods[0].Count, itemAttrPath2 = goods.Length > 1 ? club.PictureOf(goods[1].Code) : "", amount2 = goods.Length > 1 ? goods[1].Count : 0,
            descr = string.Join('\n', goods.Select(Name)),
        } : new
        {
            day = i + 1, itemAttrCode1 = club.CodeOf(goods[0]), amount1 = goods[0].Count, itemAttrCode2 = goods.Length > 1 ? club.CodeOf(goods[1]) : "", amount2 = goods.Length > 1 ? goods[1].Count : 0,
        });
        return new
        {
            // The client reads items by their codes from these versions on.
            version, day = today, received = !IsDue(club, series), reward, rewardImgPath = today > 0 ? club.PictureOf(Rewards(club, series)[today - 1][0].Code) : "",
            attendanceNuReward = series == Newcomer ? days : null, ruRewards = series == Returned ? days : null,
        };
    }

    // ---- the founders' week

    // Still on the last day, whose date is shown.
    static long FoundersEnd(Club club) => ServerClock.Midnight(club.Profile.Founded, Rules(club).Founders.Days) - 1;

    /// <summary>How long it still goes, on how many of these days a gift can still be taken, how often the club has come, and what each time gives.</summary>
    internal static (int DaysLeft, int Visits, int Day, List<Good[]> Rewards) FoundersWeek(Club club)
    {
        int days = (int)Math.Max(0, (FoundersEnd(club) - club.Now + ServerClock.OneDay - 1) / ServerClock.OneDay);
        bool isTaken = club.Purse.Tokens.GetValueOrDefault(foundersToday)?.Expires > club.Now;
        return (days, days - (isTaken ? 1 : 0), club.Purse.Tokens.GetValueOrDefault(founders)?.Count ?? 0, Rules(club).Founders.Rewards);
    }

    /// <summary>Marks count the days; one of them lasts until midnight.</summary>
    [Get("/specialAttendances")]
    public static object Special(Club club)
    {
        var (rule, ends) = (Rules(club).Founders, FoundersEnd(club));
        return new
        {
            attendances = club.Now >= ends ? [] : new[]
            {
                new
                {
                    attendanceId = 1, name = rule.Name.In(club.Profile.Language), startDate = club.Profile.Founded, endDate = ends, tokenCode = founders, markerTokenCode = foundersToday,
                    dailyRewards = rule.Rewards.Select((goods, i) => new { day = i + 1, itemCnts = goods.Select(g => new { itemAttrCode = club.CodeOf(g), cnt = g.Count }) }),
                },
            },
            tokenInventory = club.Tokens,
        };
    }

    [Post("/specialAttendances/{attendanceId}")]
    public static object ReceiveSpecial(Club club, int attendanceId)
    {
        var (left, _, day, rewards) = FoundersWeek(club);
        if (attendanceId != 1 || left == 0 || day >= rewards.Count || club.Purse.Tokens.GetValueOrDefault(foundersToday)?.Expires > club.Now) throw new Refusal("ATTENDANCE_REWARD");
        var reward = PostBox.Deliver(club, rewards[day]);
        club.Mark(founders);
        club.Purse.Tokens.Remove(foundersToday);
        club.Mark(foundersToday, expires: ServerClock.Midnight(club.Now));
        return new { reward, tokenInventory = club.Tokens, team = club.Team };
    }
}
