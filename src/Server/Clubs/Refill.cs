namespace Server;

/// <summary>A counter that fills up by itself, by the same rule as in the client.</summary>
public sealed class Refill
{
    public int Count, Max;
    /// <summary>Seconds for one more.</summary>
    public int Period;
    /// <summary>When the running period began; 0 while the counter is full.</summary>
    public long Time;
    /// <summary>Until when the maximum is raised, and by how much.</summary>
    public long ExtendTime;
    public int ExtendMax;

    internal int Limit => ExtendTime == 0 ? Max : Max + ExtendMax;

    public void Pass(long now)
    {
        if (Time > now) Time = now;             // the machine's clock was set back
        if (ExtendTime != 0 && ExtendTime < now)
        {
            if (Time != 0 && Periods(ExtendTime) is var before and > 0) (Count, Time) = (Math.Max(Count, Math.Min(Count + before, Limit)), Time + before * Period * 1000L);
            ExtendTime = 0;
        }
        if (Time == 0) return;
        int cap = Math.Max(Count, Limit), passed = Periods(now);
        Count = Math.Min(Count + passed, cap);
        Time = Count < cap ? Time + passed * Period * 1000L : 0;
    }

    public void Add(int count, long now)
    {
        Count += count;
        Time = Count >= Limit ? 0 : Time == 0 ? now : Time;
    }

    int Periods(long until) => Period == 0 || until <= Time ? 0 : (int)Math.Min((until - Time) / 1000 / Period, int.MaxValue / 2);
}
