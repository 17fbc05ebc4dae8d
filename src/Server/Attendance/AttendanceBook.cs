namespace Server;

/// <summary>On how many days a club came, for each series.</summary>
public sealed class AttendanceBook
{
    /// <summary>Days received, and the number of the last one.</summary>
    public Dictionary<string, int> Days = [], Last = [];
    /// <summary>The day of the first visit on the calendar's present sheet.</summary>
    public int Begun;
    /// <summary>It had been away, and the series for that runs.</summary>
    public bool Returned;
}
