/*
 * Describes one step of a sequence and makes its tween for a given target. SwoopSequenceInspector
 * calls Create for each entry and places the result by sequenceType. Create takes a new id, which
 * KillSwoop uses, and registers TweenComplete to run at the tween's end.
 */
namespace Game;

/// <summary>One tween of a sequence that the template describes.</summary>
[Authored]
public sealed class SwoopSequence
{
    public SequenceType sequenceType;
    public Ease easeType;
    public SwoopLoop loopType;
    public SwoopUpdate updateType;
    /// <summary>When it begins, if it is inserted.</summary>
    public float sequenceTime;
    public float Duration = 1, TimeScale, DelayTime;
    public int LoopCount;
    public Node? CompleteTarget;
    public string CompleteFuncName = "";
    public Handlers CompleteCallBack = new();
    public List<SwoopParam> SwoopList = [];
    public bool bAutoKill = true;
    public int UniqueID;

    internal SwoopTween Create(Node target)
    {
        UniqueID = SwoopHelper.GetSwoopID();
        // The handlers outlive the tween, so the old entry goes before the new one is added.
        CompleteCallBack.Remove(TweenComplete);
        CompleteCallBack.Add(TweenComplete);
        // Add resolves directions such as forward from the target's rotation now, not when the
        // tween plays.
        return new(target, Duration, new SwoopSettings
        {
            Delay = DelayTime, Ease = easeType, Loops = LoopCount, LoopType = loopType, UpdateType = updateType,
            CompleteTarget = CompleteTarget, CompleteFuncName = CompleteFuncName, Complete = CompleteCallBack, Id = UniqueID,
        }.Add(target, SwoopList));
    }

    public void KillSwoop() => SwoopPlayer.Instance.Kill(UniqueID);

    public void TweenComplete()
    {
        if (bAutoKill) KillSwoop();
        LegacyLog.Log("TWEEN COMPLETE");
    }
}
