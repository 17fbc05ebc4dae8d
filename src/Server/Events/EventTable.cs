namespace Server;

/// <summary>The events: when each is on, whom it sends, and what its matches cost and bring.</summary>
sealed class EventTable
{
    public LiveEvent[] Events = [];
}

/// <summary>An event of the table: matches that open one after the other.</summary>
sealed class LiveEvent : DayRule
{
    public string TypeCode = "", Picture = "";
    public int Key;
    public LocalText Name;
    /// <summary>Its matches are new each day; else the event is on its days.</summary>
    public bool Always;
    /// <summary>Games a day; 0 for as many as one likes.</summary>
    public int MaxPlayCnt;
    public EventMatch[] Matches = [];
    public EventPrize[] Complete = [];

    /// <summary>When the present event began and ends, or none while it isn't on.</summary>
    public new (long From, long Until)? At(long time) => Always ? (ServerClock.Start(ServerClock.Day(time)), ServerClock.Midnight(time)) : base.At(time);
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
