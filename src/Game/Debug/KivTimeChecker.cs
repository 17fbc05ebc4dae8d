namespace Game;

/// <summary>Stopwatches by name, whose times the log of a debug start shows.</summary>
public sealed class KivTimeChecker : SingletonBehaviour<KivTimeChecker>
{
    const int Size = 21;
    static readonly Colour cyan = new(0, 1, 1), magenta = new(1, 0, 1);

    readonly Dictionary<string, DateTimeOffset> checkTimers = [];

    /// <summary>The latest measured seconds of each name, for who takes them out.</summary>
    internal Dictionary<string, double> DeltaSec { get; } = [];

    static DateTimeOffset Now => Stage.Current.TimeProvider.GetUtcNow();

    public void CheckStart(string name)
    {
        LegacyLog.LogWarning("CheckStart " + name, Size, cyan);
        checkTimers[name] = Now;
    }

    /// <summary>The start stays, so that later calls measure from it too.</summary>
    public void CheckEnd(string name)
    {
        if (!checkTimers.TryGetValue(name, out var start))
        {
            LegacyLog.LogWarning("Not Exist Check Time :" + name);
            return;
        }
        double seconds = DeltaSec[name] = (Now - start).TotalSeconds;
        LegacyLog.LogWarning($"[Check] {name} :{seconds:0.000}", Size, magenta);
    }

    public void Clear() => checkTimers.Clear();
    public int Count() => checkTimers.Count;
}
