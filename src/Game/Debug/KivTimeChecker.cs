namespace Game;

/// <summary>Stopwatches by name, whose times the log of a debug start shows.</summary>
public sealed class KivTimeChecker : SingletonBehaviour<KivTimeChecker>
{
    readonly Dictionary<string, DateTimeOffset> checkTimers = [];

    static DateTimeOffset Now => Stage.Current.TimeProvider.GetUtcNow();

    public void CheckStart(string name) => checkTimers[name] = Now;

    /// <summary>The start stays, so that later calls measure from it too.</summary>
    public void CheckEnd(string name) =>
        LegacyLog.LogWarning(checkTimers.TryGetValue(name, out var start) ? $"[Check] {name} : {(Now - start).TotalSeconds:0.000}" : "Not Exist Check Time :" + name);

    public void Clear() => checkTimers.Clear();
    public int Count() => checkTimers.Count;
}
