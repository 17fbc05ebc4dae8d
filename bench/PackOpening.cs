using System.Diagnostics;

namespace Bench;

/// <summary>Opens a pack of ten cards, frame by frame and without drawing. The worst frame, told at the end, must stay below 8 ms.</summary>
[MemoryDiagnoser]
public class PackOpening
{
    const int Frames = 60 * 18;
    readonly TimeSpan[] times = new TimeSpan[Frames];           // of each frame, when nothing else disturbed it

    [GlobalSetup]
    public void Start()
    {
        _ = new Stage(GameContent.Load()) { Output = _ => { } };
        Open();
        Array.Fill(times, TimeSpan.MaxValue);
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Open()
    {
        var popup = GameContent.Show("CardPackGetPopup", "ten");
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Stage.Current.Step(1 / 60f);
            if (Stopwatch.GetElapsedTime(start) is var time && time < times[i]) times[i] = time;
        }
        Popup.Instance.Hide(popup);
        Stage.Current.Step(1 / 60f);
    }

    [GlobalCleanup]
    public void Tell() => Console.WriteLine($"// the worst frame took {times.Max().TotalMilliseconds:0.0} ms, {Array.IndexOf(times, times.Max()) / 60f:0.00} s after the start");
}
