using System.Collections;
using SkiaSharp;

namespace Game;

/// <summary>The developers' log lines. Only the log of a debug start keeps them.</summary>
public static class LegacyLog
{
    public static readonly Colour defaultColor = new(1, 1, 1);

    public static void Log(object? message, int size = 10, Colour? color = null, object? context = null) => Write(LogKind.Log, message, color);
    public static void LogWarning(object? message, int size = 10, Colour? color = null, object? context = null) => Write(LogKind.Warning, message, color);
    public static void LogError(object? message, int size = 10, Colour? color = null, object? context = null) => Write(LogKind.Error, message, color);

    public static void Log(params object?[] objects) => Write(LogKind.Log, ObjectsToString(objects));
    public static void LogWarning(params object?[] objects) => Write(LogKind.Warning, ObjectsToString(objects));
    public static void LogError(params object?[] objects) => Write(LogKind.Error, ObjectsToString(objects));

    /// <summary>Each object's text with a blank behind it.</summary>
    public static string ObjectsToString(object?[] objects) => string.Concat(objects.Select(o => o + " "));

    public static string ColorToHexString(SKColor color) => $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";

    /// <summary>Always written, as it names what a lookup missed.</summary>
    public static void LogDictionaryKeys(IDictionary? dict) =>
        Stage.Log("[DICTIONARY] : " + (dict is null ? " key nothing." : string.Concat(dict.Keys.Cast<object>().Select(k => $" [{k}] / "))));

    static void Write(LogKind kind, object? message, Colour? color = null)
    {
        if (Stage.Current is not null && InGameLog.Instance is var log && log != null) log.LogEvent($"{message}", "", kind, color);
    }
}
