using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Stops what a thread does once it has worked for too long. After half of the time it is looked at how much a processor really did of it,
/// so that a busy machine stops nobody who has hardly begun.
/// </summary>
sealed class WorkLimit
{
    const int Soonest = 10;                     // milliseconds until it is looked again
    readonly Lock access = new();
    readonly Timer timer;
    CancellationTokenSource stop = new();
    TimeSpan half;
    TimeSpan? worked;                           // by the thread, at the first look
    int thread;
    bool isOn;

    public WorkLimit() => timer = new(_ => Look());

    /// <summary>For the thread that calls.</summary>
    public CancellationToken Begin(TimeSpan limit)
    {
        lock (access)
        {
            (half, worked, thread, isOn) = (limit / 2, null, CurrentThread, true);
            timer.Change(half, Timeout.InfiniteTimeSpan);
            return stop.Token;
        }
    }

    public void End()
    {
        lock (access)
        {
            isOn = false;
            timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
            if (!stop.IsCancellationRequested) return;
            stop.Dispose();
            stop = new();
        }
    }

    void Look()
    {
        lock (access)
        {
            if (!isOn) return;
            var now = WorkOf(thread);
            worked ??= now;
            if (half - (now - worked) is { Ticks: > 0 } left) timer.Change(Math.Max(Soonest, (long)left.TotalMilliseconds), Timeout.Infinite);
            else stop.Cancel();
        }
    }

    // Where the system doesn't tell, the clock has to do.
    static TimeSpan WorkOf(int thread)
    {
        using var process = Process.GetCurrentProcess();
        foreach (ProcessThread one in process.Threads) if (one.Id == thread && (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())) return one.TotalProcessorTime;
        return Stopwatch.GetElapsedTime(0);
    }

    static int CurrentThread => OperatingSystem.IsLinux() ? gettid() : OperatingSystem.IsWindows() ? GetCurrentThreadId() : 0;

    [DllImport("libc")] static extern int gettid();
    [DllImport("kernel32")] static extern int GetCurrentThreadId();
}
