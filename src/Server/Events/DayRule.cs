namespace Server;

/// <summary>On which days of the week, from Monday, 1, or of the month something is on.</summary>
class DayRule
{
    public int[] Weekdays = [], MonthDays = [];

    bool IsOn(int day) => ServerClock.Start(day) is var start && (Weekdays.Contains(ServerClock.Weekday(start)) || MonthDays.Contains(ServerClock.InKorea(start).Day));

    /// <summary>When the days in a row that go on now began and end, or none.</summary>
    public (long From, long Until)? At(long time)
    {
        int day = ServerClock.Day(time);
        if (!IsOn(day)) return null;
        // What is on each week ends with the week, also when the next one follows at once.
        bool isWeekly = Weekdays.Length > 0;
        int from = day, until = day + 1;
        while (IsOn(from - 1) && !(isWeekly && ServerClock.Weekday(ServerClock.Start(from)) == 1)) from--;
        while (IsOn(until) && !(isWeekly && ServerClock.Weekday(ServerClock.Start(until)) == 1)) until++;
        return (ServerClock.Start(from), ServerClock.Start(until));
    }
}
