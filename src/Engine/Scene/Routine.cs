namespace Engine;

/// <summary>
/// A routine started with `Begin`, to be stopped on its own. All that it waits for ends with it, also in the routines that it
/// calls; what the game does in answer, as the hooks of something it creates, goes on.
/// </summary>
public sealed class Routine
{
    static readonly AsyncLocal<Routine?> current = new();
    bool stopped;

    internal Routine(Component owner, Func<Task> body) => Run(body).Forget(owner);

    /// <summary>The one whose code is running now.</summary>
    internal static Routine? Current
    {
        get => current.Value;
        set => current.Value = value;
    }

    public bool IsRunning { get; private set; } = true;
    internal bool IsStopped => stopped;

    public void Stop() => stopped = true;

    async Task Run(Func<Task> body)
    {
        Current = this;
        try
        {
            await body();
        }
        finally
        {
            IsRunning = false;
        }
    }
}
