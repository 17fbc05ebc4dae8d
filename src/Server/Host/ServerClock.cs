namespace Server;

/// <summary>The server's time in milliseconds since 1970. It follows the machine's until somebody moves it.</summary>
public sealed class ServerClock
{
    static readonly TimeSpan korea = TimeSpan.FromHours(9);
    long? stopped;

    public long Now => stopped ?? DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    /// <summary>Days begin at midnight in Korea.</summary>
    public static int Day(long time) => (int)((time + (long)korea.TotalMilliseconds) / 86_400_000);
    /// <summary>When the next day begins.</summary>
    public static long Midnight(long time) => (Day(time) + 1) * 86_400_000L - (long)korea.TotalMilliseconds;
    public static DateTimeOffset InKorea(long time) => DateTimeOffset.FromUnixTimeMilliseconds(time).ToOffset(korea);

    /// <summary>Stops the clock at this time.</summary>
    public void Set(DateTimeOffset time) => stopped = time.ToUnixTimeMilliseconds();
    public void Advance(TimeSpan by) => stopped = Now + (long)by.TotalMilliseconds;
}
