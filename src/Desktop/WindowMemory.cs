using System.Diagnostics;
using Engine;

namespace Desktop;

/// <summary>Keeps the window's place as soon as it rests, so that it outlives any end of the program.</summary>
public sealed class WindowMemory(GameWindow window, Settings settings)
{
    const string Setting = "window";
    const int Rest = 500;                       // milliseconds; a window that is being dragged isn't written down
    WindowPlace seen;
    long since;
    bool isKept = true;

    public void Restore()
    {
        if (WindowPlace.Read(settings.GetText(Setting)) is { } place) window.Place = place;
        seen = window.Place;
    }

    /// <summary>Call it with every frame.</summary>
    public void Follow()
    {
        var now = window.Place;
        if (now != seen) (seen, since, isKept) = (now, Stopwatch.GetTimestamp(), false);
        if (!isKept && Stopwatch.GetElapsedTime(since).TotalMilliseconds >= Rest) Keep();
    }

    public void Keep()
    {
        if (!isKept) settings.Set(Setting, seen.Write());
        isKept = true;
    }
}
