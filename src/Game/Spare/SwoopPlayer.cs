/*
 * Keeps the list of playing runs and advances each in the frame phase that its UpdateType names.
 * Play adds a run, Move counts its time and shows it, and it leaves the list when Show returns
 * true or Kill finds nothing left of it.
 */
namespace Game;

/// <summary>Moves all tweens that play.</summary>
public sealed class SwoopPlayer : SingletonBehaviour<SwoopPlayer>
{
    readonly List<SwoopRun> runs = [];

    public static new SwoopPlayer Instance => GetOrCreateInstance();

    /// <summary>One that plays already goes on.</summary>
    public void Play(SwoopRun run)
    {
        if (runs.Contains(run)) return;
        run.Time = null;
        runs.Add(run);
    }

    public void Kill(int id) => runs.RemoveAll(run => run.Kill(id));

    protected override void OnUpdate()
    {
        Move(SwoopUpdate.Update, Stage.Current.Delta);
        Move(SwoopUpdate.RealTime, Stage.Current.RealDelta);
    }

    protected override void OnLateUpdate() => Move(SwoopUpdate.LateUpdate, Stage.Current.Delta);
    protected override void OnFixedUpdate() => Move(SwoopUpdate.FixedUpdate, Stage.FixedDelta);

    void Move(SwoopUpdate type, float seconds)
    {
        if (runs.Count == 0) return;
        foreach (var run in runs.FindAll(r => r.UpdateType == type))            // an end may start or stop others
        {
            // The sum is null while Time is, so a new run begins at exactly 0 and gains seconds
            // from the next pass on.
            run.Time = run.Time + seconds ?? 0;
            if (run.Show(run.Time.Value)) runs.Remove(run);
        }
    }
}
