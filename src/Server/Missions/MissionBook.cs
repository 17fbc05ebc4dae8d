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

    /// <summary>The club's book. A new day and a new week begin in it by themselves; what the last ones had won and nobody has taken comes by post.</summary>
    internal static MissionBook Of(Club club)
    {
        var book = club.Part<MissionBook>();
        int day = ServerClock.Day(club.Now), week = ServerClock.Week(club.Now);
        List<Good> left = [];
        if (book.Day != day && book.Day != 0) left.AddRange(Missions.LeftOfDay(club, book));
        if (book.Week != week && book.Week != 0) left.AddRange(Missions.LeftOfWeek(club, book));
        if (book.Day != day) (book.Day, book.BeforeDay, book.DayTaken, book.DayDone) = (day, Done(club), [], false);
        if (book.Week != week) (book.Week, book.BeforeWeek, book.WeekTaken, book.WeekStepsTaken) = (week, Done(club), [], 0);
        SendLeft(club, left);
        return book;
    }

    /// <summary>Sends rewards of missions that are over.</summary>
    public static void SendLeft(Club club, List<Good> goods)
    {
        if (goods.Count == 0) return;
        PostBox.Send(club, new Gift
        {
            Title = new("Mission rewards", "미션 보상", "ミッション報酬", "任務獎勵", "Premios de las misiones"),
            Content = Gift.LeftBehind, Goods = goods,
        });
    }

    /// <summary>Missions count from now on.</summary>
    internal static void Begin(Club club)
    {
        var book = Of(club);
        book.BeforeDay = book.BeforeWeek = book.BeforeStart = Done(club);
    }

    static Dictionary<string, int> Done(Club club) => new(club.Part<Deeds>().Counts);
}
