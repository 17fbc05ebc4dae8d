using System.Collections;
using SkiaSharp;

namespace Game;

/// <summary>The developers' log lines. Written only by builds that define LEGACY_LOG.</summary>
public static class LegacyLog
{
    public static readonly Colour defaultColor = new(1, 1, 1);

    public static void Log(object? message, int size = 10, Colour? color = null, object? context = null) => Write("", message);
    public static void LogWarning(object? message, int size = 10, Colour? color = null, object? context = null) => Write("warning: ", message);
    public static void LogError(object? message, int size = 10, Colour? color = null, object? context = null) => Write("error: ", message);

    public static void Log(params object?[] objects) => Write("", ObjectsToString(objects));
    public static void LogWarning(params object?[] objects) => Write("warning: ", ObjectsToString(objects));
    public static void LogError(params object?[] objects) => Write("error: ", ObjectsToString(objects));

    /// <summary>Each object's text with a blank behind it.</summary>
    public static string ObjectsToString(object?[] objects) => string.Concat(objects.Select(o => o + " "));

    public static string ColorToHexString(SKColor color) => $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";

    /// <summary>Always written, as it names what a lookup missed.</summary>
    public static void LogDictionaryKeys(IDictionary? dict) =>
        Stage.Log("[DICTIONARY] : " + (dict is null ? " key nothing." : string.Concat(dict.Keys.Cast<object>().Select(k => $" [{k}] / "))));

    static void Write(string level, object? message)
    {
#if LEGACY_LOG
        Stage.Log(level + message);
#endif
    }
}
