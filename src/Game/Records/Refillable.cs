namespace Game;

/// <summary>A counter that refills with time. The count may stand above the maximum; refilling never brings it there.</summary>
public sealed class Refillable : IEquatable<Refillable>
{
    public int currCnt, maxCnt;
    /// <summary>Seconds for one more.</summary>
    public int period;
    /// <summary>When the running period began, in milliseconds since 1970; 0 while the clock stands still.</summary>
    public ulong time;
    /// <summary>Until when the maximum is raised, and by how much; 0 for not at all.</summary>
    public ulong extendTime;
    public int extendMaxCnt;

    public Refillable() { }

    public Refillable(Refillable refillable) => Values = refillable.Values;

    (int, int, int, ulong, ulong, int) Values
    {
        get => (currCnt, maxCnt, period, time, extendTime, extendMaxCnt);
        set => (currCnt, maxCnt, period, time, extendTime, extendMaxCnt) = value;
    }

    public int getMaxCnt() => extendTime != 0 ? maxCnt + extendMaxCnt : maxCnt;

    /// <summary>When there will be so many more, in milliseconds since 1970.</summary>
    public ulong TimeFor(int more) => time + (ulong)more * (ulong)period * 1000;

    /// <summary>When it will be full, in milliseconds since 1970.</summary>
    public ulong getFullRefillTime()
    {
        ulong step = (ulong)period * 1000;
        if (step == 0) return time;
        // Where the raise ends on the way, the one that is under way then still comes.
        long whileRaised = extendTime < time ? 0 : (long)((extendTime - time) / step) + 1;
        return time + (ulong)Math.Max(Missing(maxCnt), Math.Min(Missing(getMaxCnt()), whileRaised)) * step;
    }

    long Missing(int limit) => Math.Max(0, (long)limit - currCnt);

    public bool Equals(Refillable? other) => other is not null && Values == other.Values;
    public override bool Equals(object? obj) => Equals(obj as Refillable);
    public override int GetHashCode() => currCnt ^ maxCnt ^ period ^ time.GetHashCode() ^ extendTime.GetHashCode() ^ extendMaxCnt;
    public static bool operator ==(Refillable? a, Refillable? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(Refillable? a, Refillable? b) => !(a == b);

    public override string ToString() =>
        $"[Refillable] :  / currCnt : [{currCnt}] / maxCnt : [{maxCnt}] / period : [{period}] / time : [{time}] / extendTime : [{extendTime}] / extendMaxCnt : [{extendMaxCnt}]";
}
