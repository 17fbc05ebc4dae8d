namespace Game;

/// <summary>The same log under the name that the binding framework knows.</summary>
public static class LogUtil
{
    public static void Log(object? message, int size = 10, Colour? color = null, object? context = null) => LegacyLog.Log(message, size, color, context);
    public static void LogWarning(object? message, int size = 10, Colour? color = null, object? context = null) => LegacyLog.LogWarning(message, size, color, context);
    public static void LogError(object? message, int size = 10, Colour? color = null, object? context = null) => LegacyLog.LogError(message, size, color, context);
}
