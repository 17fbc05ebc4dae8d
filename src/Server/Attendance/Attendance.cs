namespace Server;

/// <summary>Rewards for coming: every day, as a newcomer, after a long time, and in the founders' week.</summary>
static class Attendance
{
    public const string Daily = "daily", Newcomer = "newcomer", Returned = "returned";
    const string founders = "FOUNDERS", foundersToday = "FOUNDERS_RECEIVED";

    public static bool IsDue(Club club, string series)
    {
        var book = club.Part<AttendanceBook>();
        if (book.Last.GetValueOrDefault(series) == ServerClock.Day(club.Now)) return false;
        return series == Daily || (series == Newcomer || book.Returned) && Day(club, series) < Rows(club, series).GetArrayLength();
    }

    /// <summary>Begins the series for clubs that come back.</summary>
    public static void Return(Club club)
    {
        club.Part<AttendanceBook>().Returned = true;
        club.Part<AttendanceBook>().Days.Remove(Returned);
    }

    [Get("/attendance")]
    public static object Show(Club club) => new
    {
        rewardableMissions = Missions.Ready(club), rewardableAchvs = Achievements.Ready(club), attendanceInfo = Calendar(club, null), nuAttendanceInfo = Series(club, Newcomer, null), ruAttendanceInfo = club.Part<AttendanceBook>().Returned ? Series(club, Returned, null) : null,
    };

    [Post("/attendance/reward")]
    public static object ReceiveDaily(Club club) => Receive(club, Daily, () =>
    {
        var row = Rows(club, Daily)[Day(club, Daily) - 1];
        return Calendar(club, club.Pay(ReadGood(row)));
    });

    [Post("/attendance/reward/nu")]
    public static object ReceiveNewcomer(Club club) => Receive(club, Newcomer, () => Series(club, Newcomer, PayDay(club, Newcomer)));

    [Post("/attendance/reward/ru")]
    public static object ReceiveReturned(Club club) => Receive(club, Returned, () => Series(club, Returned, PayDay(club, Returned)));

    /// <summary>Marks count the days; one of them lasts until midnight.</summary>
    [Get("/specialAttendances")]
    public static object Special(Club club)
    {
        var week = club.Tables.File("attendance").GetProperty("founders");
        long ends = FoundersEnd(club);
        int day = 0;
        return new
        {
            attendances = club.Now >= ends ? [] : new[]
            {
                new
                {
                    attendanceId = 1, name = LocalText.Read(week.GetProperty("name")).In(club.Profile.Language), startDate = club.Profile.Founded, endDate = ends, tokenCode = founders, markerTokenCode = foundersToday,
                    dailyRewards = week.GetProperty("rewards").EnumerateArray().Select(r => new { day = ++day, itemCnts = r.EnumerateArray().Select(ReadGood).Select(g => new { itemAttrCode = club.CodeOf(g), cnt = g.Count }) }),
                },
            },
            tokenInventory = club.Tokens,
        };
    }

    static long FoundersEnd(Club club) => club.Profile.Founded + club.Tables.File("attendance").GetProperty("founders").GetProperty("days").GetInt32() * ServerClock.OneDay;

    /// <summary>How long it still goes, how often the club has come, and what each time gives.</summary>
    internal static (int DaysLeft, int Day, List<Good[]> Rewards) FoundersWeek(Club club)
    {
        var week = club.Tables.File("attendance").GetProperty("founders");
        long left = FoundersEnd(club) - club.Now;
        return ((int)Math.Max(0, (left + ServerClock.OneDay - 1) / ServerClock.OneDay), club.Purse.Tokens.GetValueOrDefault(founders)?.Count ?? 0, [.. week.GetProperty("rewards").EnumerateArray().Select(r => r.EnumerateArray().Select(ReadGood).ToArray())]);
    }

    [Post("/specialAttendances/{attendanceId}")]
    public static object ReceiveSpecial(Club club, int attendanceId)
    {
        var rewards = club.Tables.File("attendance").GetProperty("founders").GetProperty("rewards");
        int day = club.Purse.Tokens.GetValueOrDefault(founders)?.Count ?? 0;
        if (attendanceId != 1 || club.Now >= FoundersEnd(club) || day >= rewards.GetArrayLength() || club.Purse.Tokens.GetValueOrDefault(foundersToday)?.Expires > club.Now) throw new Refusal("ATTENDANCE_REWARD");
        var reward = club.Pay(rewards[day].EnumerateArray().Select(ReadGood));
        club.Mark(founders);
        club.Purse.Tokens.Remove(foundersToday);
        club.Mark(foundersToday, expires: ServerClock.Midnight(club.Now));
        return new { reward, tokenInventory = club.Tokens, team = club.Team };
    }

    // Without a due day the answer has no result, and the client goes on.
    static object Receive(Club club, string series, Func<object> result)
    {
        if (!IsDue(club, series)) return new { team = club.Team, roster = club.Roster };
        var book = club.Part<AttendanceBook>();
        book.Days[series] = series == Daily ? Day(club, Daily) % Rows(club, Daily).GetArrayLength() + 1 : Day(club, series) + 1;
        book.Last[series] = ServerClock.Day(club.Now);
        if (series == Daily) club.Did("ATTENDANCE");             // newcomers get two gifts on one day
        var received = result();
        return new { result = received, team = club.Team, roster = club.Roster, completeAchvs = club.CompleteAchvs };
    }

    static Reward PayDay(Club club, string series) => club.Pay(Rows(club, series)[Day(club, series) - 1].EnumerateArray().Select(ReadGood));

    /// <summary>How many days the club has come so far.</summary>
    internal static int Day(Club club, string series) => club.Part<AttendanceBook>().Days.GetValueOrDefault(series);
    /// <summary>What each day of a series gives.</summary>
    internal static List<Good[]> Rewards(Club club, string series) =>
        [.. Rows(club, series).EnumerateArray().Select(day => day[0].ValueKind == JsonValueKind.Array ? day.EnumerateArray().Select(ReadGood).ToArray() : [ReadGood(day)])];

    static JsonElement Rows(Club club, string series) => club.Tables.File("attendance").GetProperty(series);
    static Good ReadGood(JsonElement good) => new(good[0].GetString()!, good[1].GetInt32());

    static object Calendar(Club club, Reward? reward)
    {
        var goods = Rows(club, Daily).EnumerateArray().Select(ReadGood).ToList();
        int day = Math.Max(1, Day(club, Daily));
        return new
        {
            month = ServerClock.InKorea(club.Now).Month, day, maxDay = goods.Count, rewardImgPaths = goods.Select((g, i) => new { first = i + 1, second = club.PictureOf(g.Code) }),
            todayRewardName = reward?.content ?? "", todayRewardImgPath = club.PictureOf(goods[day - 1].Code), reward,
        };
    }

    static object Series(Club club, string series, Reward? reward)
    {
        var days = Rows(club, series).EnumerateArray().Select((row, i) =>
        {
            var goods = row.EnumerateArray().Select(ReadGood).ToList();
            return new
            {
                day = i + 1, itemAttrCode1 = club.CodeOf(goods[0]), amount1 = goods[0].Count, itemAttrCode2 = goods.Count > 1 ? club.CodeOf(goods[1]) : "", amount2 = goods.Count > 1 ? goods[1].Count : 0,
            };
        }).ToList();
        return new
        {
            // The client reads items by their codes from these versions on.
            version = series == Newcomer ? 3 : 2, day = Day(club, series), received = !IsDue(club, series), reward,
            attendanceNuReward = series == Newcomer ? days : null, ruRewards = series == Returned ? days : null,
        };
    }
}
