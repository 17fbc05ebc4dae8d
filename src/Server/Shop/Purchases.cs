namespace Server;

/// <summary>How much of something limited a club has bought in the running day, week or month.</summary>
public sealed class Purchases
{
    /// <summary>The time to which the number belongs, and the number.</summary>
    public Dictionary<string, int[]> Done = [];

    public int Of(string what, string limit, long now) => Done.TryGetValue(what, out var done) && done[0] == ServerClock.Period(limit, now) ? done[1] : 0;

    public void Add(string what, string limit, long now, int count = 1) => Done[what] = [ServerClock.Period(limit, now), Of(what, limit, now) + count];
}
