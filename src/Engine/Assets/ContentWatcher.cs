using System.Diagnostics;

namespace Engine;

/// <summary>Tells when files of a folder have been saved, however the editor does that.</summary>
public sealed class ContentWatcher : IDisposable
{
    const double Quiet = .1;                    // seconds without a change, so that nothing is read half-saved
    readonly FileSystemWatcher watcher;
    long lastChange;                            // 0 when there is none to tell of

    public ContentWatcher(string folder)
    {
        watcher = new(folder) { IncludeSubdirectories = true };
        watcher.Changed += OnChange;
        watcher.Created += OnChange;
        watcher.Deleted += OnChange;
        watcher.Renamed += OnChange;
        try
        {
            watcher.EnableRaisingEvents = true;
        }
        catch (IOException e)
        {
            Stage.Log("saved content won't show at once: " + e.Message);        // the system watches too many files already
        }
    }

    /// <summary>Once for each time that something was saved.</summary>
    public bool TakeChange()
    {
        long change = Volatile.Read(ref lastChange);
        return change != 0 && Stopwatch.GetElapsedTime(change).TotalSeconds > Quiet && Interlocked.CompareExchange(ref lastChange, 0, change) == change;
    }

    void OnChange(object sender, FileSystemEventArgs e) => Volatile.Write(ref lastChange, Stopwatch.GetTimestamp());

    public void Dispose() => watcher.Dispose();
}
