namespace Server;

/// <summary>The events: when each is on, whom it sends, and what its matches cost and bring.</summary>
sealed class EventTable
{
    public LiveEvent[] Events = [];
}

/// <summary>An event of the table: matches that open one after the other.</summary>
sealed class LiveEvent
{
    public string TypeCode = "", Picture = "";
    public int Key;
    public LocalText Name;
    /// <summary>Its matches are new each day; else the event is on these days of the week, or from one day of the month to another.</summary>
    public bool Always;
    public int[] Weekdays = [], MonthDays = [];
    /// <summary>Games a day; 0 for as many as one likes.</summary>
    public int MaxPlayCnt;
    public EventMatch[] Matches = [];
    public EventPrize[] Complete = [];

    /// <summary>When the present event began and ends, or none while it isn't on.</summary>
    public (long From, long Until)? At(long time)
    {
        int day = ServerClock.Day(time);
        if (Always) return (ServerClock.Start(day), ServerClock.Midnight(time));
        bool IsOn(int d)
        {
            long noon = ServerClock.Start(d);
            return MonthDays is [var first, var last] ? ServerClock.InKorea(noon).Day is var date && date >= first && date <= last : Weekdays.Contains(ServerClock.Weekday(noon));
        }
        if (!IsOn(day)) return null;
        // A week's matches end with the week, also when the next one follows at once.
        bool isWeekly = Weekdays.Length > 0;
        int from = day, until = day + 1;
        while (IsOn(from - 1) && !(isWeekly && ServerClock.Weekday(ServerClock.Start(from)) == 1)) from--;
        while (IsOn(until) && !(isWeekly && ServerClock.Weekday(ServerClock.Start(until)) == 1)) until++;
        return (ServerClock.Start(from), ServerClock.Start(until));
    }
}

/// <summary>A match: how far the opponent's overall lies from the club's, its price, and what the first win, later ones and other games bring.</summary>
sealed class EventMatch
{
    public int Strength;
    public Good[] Consumes = [], First = [], Clear = [], NotClear = [];
}

/// <summary>What is added when so many matches are won.</summary>
sealed class EventPrize
{
    public int ClearCnt;
    public Good[] Goods = [];
}
