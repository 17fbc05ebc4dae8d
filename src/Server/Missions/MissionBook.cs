namespace Server;

/// <summary>What had been done when a day, a week or the club's own time began, and which rewards were taken since.</summary>
public sealed class MissionBook
{
    public int Day, Week;
    /// <summary>The day on which the missions were last looked at.</summary>
    public int Seen;
    public Dictionary<string, int> BeforeDay = [], BeforeWeek = [], BeforeStart = [];
    /// <summary>The day's missions by their number; the last is the reward for all.</summary>
    public HashSet<int> DayTaken = [];
    /// <summary>All of the day's missions are done.</summary>
    public bool DayDone;
    /// <summary>Levels taken, by the mission's id.</summary>
    public Dictionary<int, int> WeekTaken = [], NewbieTaken = [];
    public int WeekStepsTaken;
    public HashSet<int> GrowthTaken = [];

    /// <summary>The club's book. A new day and a new week begin in it by themselves.</summary>
    internal static MissionBook Of(Club club)
    {
        var book = club.Part<MissionBook>();
        int day = ServerClock.Day(club.Now), week = ServerClock.Week(club.Now);
        if (book.Day != day) (book.Day, book.BeforeDay, book.DayTaken, book.DayDone) = (day, Done(club), [], false);
        if (book.Week != week) (book.Week, book.BeforeWeek, book.WeekTaken, book.WeekStepsTaken) = (week, Done(club), [], 0);
        return book;
    }

    /// <summary>Missions count from now on.</summary>
    internal static void Begin(Club club)
    {
        var book = Of(club);
        book.BeforeDay = book.BeforeWeek = book.BeforeStart = Done(club);
    }

    static Dictionary<string, int> Done(Club club) => new(club.Part<Deeds>().Counts);
}
