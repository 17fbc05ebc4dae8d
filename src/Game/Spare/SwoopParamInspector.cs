/*
 * Builds tween settings from fields set in the template and plays them through SwoopPlayer.
 * CreateSwoop must succeed before PlaySwoop does anything; the start calls it unless it has
 * already succeeded, and AutoPlay then plays at once. Each successful CreateSwoop takes a new
 * UniqueID, by which KillSwoop finds its tweens.
 */
namespace Game;

/// <summary>A tween that the template describes.</summary>
public sealed class SwoopParamInspector : Component
{
    public Node? TweenTarget;
    public bool AutoPlay;
    public float Duration = 1, DelayTime;
    public Ease easeType;
    public SwoopUpdate updateType;
    public int LoopCount;
    public SwoopLoop loopType;
    public Node? CompleteTarget;
    public string CompleteFuncName = "";
    public Handlers CompleteCallBack = new();
    public List<SwoopParam> SwoopList = [];
    public bool bAutoKill = true;

    public SwoopSettings? Param { get; private set; }
    public bool bCreate { get; private set; }
    public int UniqueID { get; private set; }

    protected override void OnCreate() => (Param, bCreate) = (null, false);

    protected override void OnStart()
    {
        if (!bCreate) CreateSwoop();
    }

    public void CreateSwoop()
    {
        // Nothing to move leaves bCreate as it was, so a later call can still create the tween.
        if (TweenTarget == null || SwoopList.Count == 0) return;
        UniqueID = SwoopHelper.GetSwoopID();
        // Removed first, so that creating again does not register the handler twice.
        CompleteCallBack.Remove(TweenComplete);
        CompleteCallBack.Add(TweenComplete);
        Param = new SwoopSettings
        {
            Delay = DelayTime, Ease = easeType, Loops = LoopCount, LoopType = loopType, UpdateType = updateType,
            CompleteTarget = CompleteTarget, CompleteFuncName = CompleteFuncName, Complete = CompleteCallBack, Id = UniqueID,
        }.Add(TweenTarget, SwoopList);
        bCreate = true;
        if (AutoPlay) PlaySwoop();
    }

    /// <summary>Starts a new tween each time.</summary>
    public void PlaySwoop()
    {
        if (TweenTarget != null && Param is not null) SwoopPlayer.Instance.Play(new SwoopTween(TweenTarget, Duration, Param));
    }

    public void KillSwoop() => SwoopPlayer.Instance.Kill(UniqueID);

    public void TweenComplete()
    {
        // The finished tween ends anyway; this also stops others that were started from the same
        // settings and so share its id.
        if (bAutoKill) KillSwoop();
    }
}
