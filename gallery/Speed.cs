using System.Diagnostics;
using Engine;
using Game;
using SkiaSharp;

namespace Gallery;

/// <summary>
/// How long each screen and popup takes to open with its sample, how long its slower pictures take without a GPU, and what its idle
/// frames allocate; the worst come first.
/// </summary>
static class Speed
{
    const int Limit = 100, PictureLimit = 12, Frames = 100;        // milliseconds
    const float Frame = 1 / 60f, Playing = 3, Settling = 10;        // seconds

    readonly record struct Row(string Name, double Open, double First, double Picture, long Bytes);

    public static void Run(Options options)
    {
        var content = options.Stage().Content;
        var names = options.Templates(content);
        Measure(options.Stage(content), names[0]);      // the first one also pays for the fonts
        var rows = names.Select(n => Measure(options.Stage(content), n)).OrderByDescending(r => r.Open + r.First).ToList();
        Console.WriteLine($"{"template",-44}{"open ms",9}{"first ms",9}{"picture ms",12}{"idle bytes",12}");
        foreach (var row in rows.Where(r => r.Open + r.First > Limit || r.Bytes > 0)
            .Concat(rows.Where(r => r.Picture > PictureLimit).OrderByDescending(r => r.Picture)).Concat(rows).Distinct())
            Console.WriteLine($"{row.Name,-44}{row.Open,9:0.0}{row.First,9:0.0}{row.Picture,12:0.0}{row.Bytes,12}");
        Console.WriteLine($"{rows.Count} opened, {rows.Count(r => r.Open + r.First > Limit)} above {Limit} ms, {rows.Count(r => r.Picture > PictureLimit)} with pictures above {PictureLimit} ms, {rows.Count(r => r.Bytes > 0)} allocate while idle");
    }

    // Opened for the second time, as code that has never run is slower than what players meet. The game draws the template's own
    // pictures while it waits for the answer, and the graphics card fills the pixels: only what the first drawing takes beyond the next counts.
    static Row Measure(Stage stage, string name)
    {
        GameContent.Show(name).DestroyNow();
        var prepared = stage.Content.Templates.Prepare(name);
        while (!prepared.IsCompleted) stage.Step(0);
        using var surface = SKSurface.Create(new SKImageInfo((int)stage.Width, (int)Stage.Height));
        double open = Time(() => GameContent.Show(name));
        double first = Time(() =>
        {
            stage.Step(Frame);
            stage.Draw(surface, 1);
        });
        first = Math.Max(0, first - Time(() => stage.Draw(surface, 1)));
        double picture = Play(stage, surface);
        for (float t = 0; t < Settling; t += Frame) stage.Step(Frame);
        return new(name, open, first, picture, Idle(stage));
    }

    // What nine of ten frames stay within: one in which a clock moves on or a game goes on to its next pitch isn't idle.
    static long Idle(Stage stage)
    {
        var bytes = new long[Frames];
        for (int i = 0; i < Frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            stage.Step(Frame);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return bytes.Order().ElementAt(Frames * 9 / 10);
    }

    // What nine of ten changed pictures stay below, drawn where they differ from the last one as in the window. By the clock, as several processors draw.
    static double Play(Stage stage, SKSurface surface)
    {
        var times = new List<double>();
        for (float t = 0; t < Playing; t += Frame)
        {
            long start = Stopwatch.GetTimestamp();
            stage.Step(Frame);
            if (!stage.HasChanged()) continue;
            surface.Canvas.Save();
            surface.Canvas.ClipRect(SKRectI.Ceiling(stage.Canvas.Changed, true));
            stage.Draw(surface, 1, isPart: true);
            surface.Canvas.Restore();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return times.Count < 10 ? 0 : times.Order().ElementAt(times.Count * 9 / 10);
    }

    static double Time(Action action)
    {
        double start = Now();
        action();
        return Now() - start;
    }

    // On Linux only what the thread has really worked, as other programs would disturb the measurement.
    static double Now() => OperatingSystem.IsLinux()
        ? long.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[0]) / 1e6
        : Stopwatch.GetElapsedTime(0).TotalMilliseconds;
}
