using System.Globalization;

namespace Server;

/// <summary>The server's time in milliseconds since 1970. It follows the machine's until somebody moves it, but never goes back.</summary>
public sealed class ServerClock(TimeProvider machine)
{
    public const long OneHour = 3_600_000, OneDay = 24 * OneHour;
    const long korea = 9 * OneHour;             // before the world's time
    const long past = 4 * 365 * OneDay;         // what is told of the time before the first day
    long? stopped;
    long ahead, latest;

    public ServerClock() : this(TimeProvider.System) { }

    public long Now => stopped ?? Machine + ahead;
    // One that was never set begins in 1970, before which there are no days to tell of.
    long Machine => machine.GetUtcNow().ToUnixTimeMilliseconds() is var time && time < past ? time + past : time;

    /// <summary>
    /// Where the machine's clock was set back, time goes on from where it was, so that no day comes twice. Longer pauses then count for
    /// less until both agree again, and none for more than a day: setting the clock back and forth is worth no more than waiting.
    /// </summary>
    internal void Follow(MachineTime seen)
    {
        if (stopped is not null) return;
        long time = Machine, passed = time - seen.Last;
        if (passed < 0) seen.Ahead -= passed;
        else if (passed > OneHour) seen.Ahead = Math.Max(0, seen.Ahead - Math.Max(passed - OneDay, passed / 8));
        seen.Ahead = Math.Max(seen.Ahead, latest - time);
        if (passed is < 0 or > 60_000 || Day(time + seen.Ahead) > Day(seen.Last + seen.Ahead)) seen.Last = time;
        latest = time + (ahead = seen.Ahead);
    }

    /// <summary>Days begin at midnight in Korea.</summary>
    public static int Day(long time) => (int)((time + korea) / OneDay);
    /// <summary>When this day ends, or so many days of which it is the first.</summary>
    public static long Midnight(long time, int days = 1) => Start(Day(time) + days);
    /// <summary>Weeks begin on Monday. Four of them are a season, which ends on Sunday at midnight.</summary>
    public static int Week(long time) => (Day(time) + 3) / 7;
    public static long WeekStart(int week) => Start(week * 7 - 3);
    public static long WeekEnd(long time) => WeekStart(Week(time) + 1);
    public static int Season(long time) => Week(time) / 4;
    public static long SeasonStart(int season) => WeekStart(season * 4);
    public static long SeasonEnd(long time) => SeasonStart(Season(time) + 1);
    /// <summary>The year in which a week or season began, and its number in it, by its length in days.</summary>
    public static (int Year, int No) Numbered(long start, int days) => InKorea(start) is var date ? (date.Year, (date.DayOfYear - 1) / days + 1) : default;
    /// <summary>From Monday, 1, to Sunday, 7.</summary>
    public static int Weekday(long time) => (Day(time) + 3) % 7 + 1;
    /// <summary>The number of the day, week or month for which something is limited: DAILY, WEEKLY or MONTHLY.</summary>
    public static int Period(string limit, long time) => limit switch
    {
        "DAILY" => Day(time),
        "WEEKLY" => Week(time),
        _ => InKorea(time) is var date ? date.Year * 12 + date.Month : 0,
    };
    /// <summary>When a day begins.</summary>
    public static long Start(int day) => day * OneDay - korea;
    public static DateTimeOffset InKorea(long time) => DateTimeOffset.FromUnixTimeMilliseconds(time).ToOffset(TimeSpan.FromMilliseconds(korea));

    public static string Date(long time) => InKorea(time).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Stops the clock at this time.</summary>
    public void Set(DateTimeOffset time) => stopped = time.ToUnixTimeMilliseconds();
    public void Advance(TimeSpan by) => stopped = Now + (long)by.TotalMilliseconds;
}

/// <summary>What the machine's clock showed last, and how far the server's is ahead of it.</summary>
sealed class MachineTime
{
    public long Last, Ahead;
}
