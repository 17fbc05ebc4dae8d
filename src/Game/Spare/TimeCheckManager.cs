namespace Game;

/// <summary>Measures how long something takes; marks may lie in each other.</summary>
public static class TimeCheckManager
{
    sealed class Marks : Stack<(DateTimeOffset Start, string Tag)>;

    static Marks All => Stage.Current.One<Marks>();
    static DateTimeOffset Now => Stage.Current.TimeProvider.GetUtcNow();

    public static void StartTime(string tag) => All.Push((Now, tag));

    /// <summary>Ends the last mark; "null" without one.</summary>
    public static string EndTime(string endTag) => All.TryPop(out var mark) ? $"[time][{mark.Tag}][{endTag}] {Now - mark.Start}" : "null";

    public static void ClearAllTimes() => All.Clear();
}
