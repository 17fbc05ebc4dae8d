using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Engine;
using Game;

namespace Bench;

/// <summary>Opens a pack of ten cards, frame by frame and without drawing. The worst frame, told at the end, must stay below 8 ms.</summary>
[MemoryDiagnoser]
public class PackOpening
{
    const int Frames = 60 * 18;
    TimeSpan worst;

    [GlobalSetup]
    public void Start()
    {
        _ = new Stage(GameContent.Load()) { Output = _ => { } };
        Open();
        worst = default;
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Open()
    {
        var popup = GameContent.Show("CardPackGetPopup", "ten");
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Stage.Current.Step(1 / 60f);
            if (Stopwatch.GetElapsedTime(start) is var time && time > worst) worst = time;
        }
        Popup.Instance.Hide(popup);
        Stage.Current.Step(1 / 60f);
    }

    [GlobalCleanup]
    public void Tell() => Console.WriteLine($"// the worst frame took {worst.TotalMilliseconds:0.0} ms");
}
