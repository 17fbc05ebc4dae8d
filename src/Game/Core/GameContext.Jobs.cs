namespace Game;

// Counters that refill with time, and jobs that guard the way out of a screen.
public sealed partial class GameContext
{
    readonly List<BoolCallFunc> m_jobQueue = [];
    ulong m_time;

    public ulong getTime() => m_time;
    public void setTime(ulong time) => m_time = time;
    public void addTime(ulong dt) => m_time += dt;

    /// <summary>Advances a counter by the whole periods that have passed, as the server does.</summary>
    public void refill(Refillable counter)
    {
        ulong now = m_time = (ulong)GameData.Instance.ServerTime;
        bool hasExpired = counter.extendTime != 0 && counter.extendTime < now;
        if (counter.time == 0)
        {
            if (hasExpired) counter.extendTime = 0;
            return;
        }
        if (hasExpired)
        {
            // what came in while the maximum was raised counts up to that maximum
            Refill(counter, counter.extendTime);
            counter.extendTime = 0;
        }
        if (Refill(counter, now)) counter.time = 0;
    }

    // True when it is full. Time never takes anything away, so a count above the maximum stays.
    static bool Refill(Refillable counter, ulong until)
    {
        int cap = Math.Max(counter.currCnt, counter.getMaxCnt());
        long periods = counter.period == 0 || until <= counter.time ? 0 : (long)((until - counter.time) / 1000) / counter.period;
        counter.currCnt = (int)Math.Min(counter.currCnt + periods, cap);
        counter.time += (ulong)(periods * counter.period * 1000);
        return counter.currCnt == cap;
    }

    // ---- jobs

    /// <summary>Queues a job once: the same method of the same object is the same job.</summary>
    public void pushJob(BoolCallFunc func, bool bRun)
    {
        if (!m_jobQueue.Contains(func)) m_jobQueue.Add(func);
        if (bRun) runJob();
    }

    /// <summary>A job waits that has more to keep than where the player was.</summary>
    internal bool HasUnsaved => m_jobQueue.Exists(job => job.Method.Name != nameof(CommonLayer.CommonUpdateJob));

    /// <summary>Runs and removes jobs until one returns false.</summary>
    public void runJob()
    {
        while (m_jobQueue.Count > 0)
        {
            var job = m_jobQueue[0];
            m_jobQueue.RemoveAt(0);
            if (!job()) return;
        }
    }

    /// <summary>Runs what waits, or drops it.</summary>
    public void popJob(bool bRun)
    {
        if (bRun) runJob(); else cancelAllJobs();
    }

    // A closed window is a way out of the screen, too.
    protected override void OnQuit() => runJob();

    public void cancelJob(BoolCallFunc func) => m_jobQueue.RemoveAll(job => job == func);
    public void cancelAllJobs() => m_jobQueue.Clear();
}
