namespace Server;

/// <summary>Some minutes a day in which games cost no energy, for clubs with a larger tank. It can be paused.</summary>
public sealed class EnergyTime
{
    public long Started;
    /// <summary>Seconds left when it was last started or paused.</summary>
    public int Left;
    public bool Active;

    /// <summary>Each day brings a new one. A second that has begun is used up.</summary>
    public int LeftAt(long now, int full) => ServerClock.Day(Started) != ServerClock.Day(now) ? full : Math.Max(0, Left - (Active ? (int)((now - Started + 999) / 1000) : 0));
    public bool IsRunning(long now) => Active && ServerClock.Day(Started) == ServerClock.Day(now) && now < Started + Left * 1000L;
}
