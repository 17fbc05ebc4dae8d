namespace Game;

/// <summary>A line of the log, what followed it, and how often it came.</summary>
public sealed class LogEntry(LogKind logType, string condition, string stacktrace, Colour? colour = null)
{
    public readonly LogKind logType = logType;
    public readonly string condition = condition, stacktrace = stacktrace;
    /// <summary>None for the usual one.</summary>
    public readonly Colour? colour = colour;
    public int count = 1;

    /// <summary>Warnings, plain lines and all that is worse are counted apart.</summary>
    public int Group => logType switch { LogKind.Log => 0, LogKind.Warning => 1, _ => 2 };
}
