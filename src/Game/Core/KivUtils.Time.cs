namespace Game;

public sealed partial class KivUtils
{
    /// <summary>The device's time in UTC, as ticks of 100 nanoseconds since 1970.</summary>
    public static ulong Now() => (ulong)(Stage.Current.TimeProvider.GetUtcNow() - DateTimeOffset.UnixEpoch).Ticks;
}
