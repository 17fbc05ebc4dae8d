using System.Collections.Concurrent;

namespace Engine;

// How the game's code runs here: its errors, and what it hears from other threads.
public sealed partial class Stage
{
    readonly HashSet<string> told = [];
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> posted = [];

    // ---- errors

    /// <summary>Runs code of the game; its error is logged and stops nobody else.</summary>
    internal static void Run(Component? owner, Action<Component> code) => Run(owner, code, static (c, code) => code(c));

    internal static void Run<T>(Component? owner, T state, Action<Component, T> code)
    {
        current?.Enter();
        var routine = Routine.Current;
        if (routine is not null) Routine.Current = null;        // the hooks of what a routine makes don't end with it
        try
        {
            code(owner!, state);
        }
        catch (Exception e)
        {
            Report(owner, e);
        }
        if (routine is not null) Routine.Current = routine;
    }

    internal static void Report(Component? owner, Exception e) => Log(owner is null ? e.ToString() : $"{owner.GetType().Name} on {owner.Node}: {e}");

    public static void Log(string text) => (current?.Output ?? Console.Error.WriteLine)(text);

    /// <summary>Logs what is wrong with a node, but only where it is first seen: long lists would repeat it.</summary>
    public static void LogOnce(string text, Node node)
    {
        if (current is null || current.told.Add(text)) Log($"{node}: {text}");
    }

    // ---- waiting

    /// <summary>How much is under way on other threads that the game waits for. A clock moved by hand stands still meanwhile.</summary>
    public int Working { get; private set; }

    /// <summary>Counts a task among them until it has ended.</summary>
    public async Task<T> Work<T>(Task<T> task)
    {
        Working++;
        try
        {
            return await task;
        }
        finally
        {
            Working--;
        }
    }

    internal void Add(Wait wait, bool atEnd) => (atEnd ? waitsAtEnd : waits).Add(wait);

    /// <summary>Hears, on any thread, that there is something for the next frame, such as an answer.</summary>
    public Action? Called { get; set; }

    public override void Post(SendOrPostCallback d, object? state)
    {
        posted.Enqueue((d, state));
        Called?.Invoke();
    }

    public override void Send(SendOrPostCallback d, object? state) => d(state);

    internal void Enter()
    {
        current = this;
        if (SynchronizationContext.Current != this) SetSynchronizationContext(this);
    }
}
