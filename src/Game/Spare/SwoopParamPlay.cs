/*
 * Collects the settings, duration and target of a tween, which Create turns into a SwoopTween.
 * AddProp with a SwoopParam moves the node SwoopTarget; with a number or text it changes
 * SwoopFloat or SwoopString of this object. Tweens share the Param object, so a later change of
 * ease, delay or loops also reaches those already playing, while Duration is taken at creation.
 */
namespace Game;

/// <summary>A tween that code puts together: of an object, or of a number or text that it keeps itself.</summary>
public sealed class SwoopParamPlay
{
    public Node? SwoopTarget;
    public readonly SwoopSettings Param = new();
    public float Duration = 1, SwoopFloat;
    public string SwoopString = "";
    public bool SelfTarget, bAutoKill = true;
    public int UniqueID;

    public SwoopParamPlay(Node? target)
    {
        SwoopTarget = target;
        SetID(SwoopHelper.GetSwoopID());
        Param.Complete.Add(TweenComplete);
    }

    public Handlers CompleteCallBack => Param.Complete;

    public void SetAutoKill(bool flag) => bAutoKill = flag;
    /// <summary>
    /// Both must agree: the tween compares Param.Id, and KillSwoop sends UniqueID.
    /// </summary>
    public void SetID(int id) => Param.Id = UniqueID = id;
    public void SetEaseType(Ease type) => Param.Ease = type;
    public void SetDelayTime(float seconds) => Param.Delay = seconds;
    public void SetDuration(float seconds) => Duration = seconds;
    public void SetLoop(int count, SwoopLoop loopType) => (Param.Loops, Param.LoopType) = (count, loopType);
    /// <summary>
    /// Adds to the callbacks, while the overload below replaces its one message target.
    /// </summary>
    public void SetComplete(Action callback) => Param.Complete.Add(callback);
    public void SetComplete(Node target, string methodName) => (Param.CompleteTarget, Param.CompleteFuncName) = (target, methodName);

    public SwoopSettings AddProp(SwoopParam param)
    {
        if (SwoopTarget != null) SwoopHelper.AddPropByControlType(SwoopTarget, param, Param);
        return Param;
    }

    public SwoopSettings AddProp(float value) => AddOwn(nameof(SwoopFloat), value);
    public SwoopSettings AddProp(string text) => AddOwn(nameof(SwoopString), text);

    SwoopSettings AddOwn(string name, object end)
    {
        // From here on Create passes this object as the target, so node properties must not be
        // mixed in: SwoopTween would unbox their Vector3 as a float and throw.
        SelfTarget = true;
        return Param.Prop(name, end);
    }

    /// <summary>None when there is nothing to move.</summary>
    internal SwoopTween? Create() => SelfTarget ? new(this, Duration, Param) : SwoopTarget != null ? new(SwoopTarget, Duration, Param) : null;

    public void PlaySwoop()
    {
        if (Create() is { } tween) SwoopPlayer.Instance.Play(tween);
    }

    public void KillSwoop() => SwoopPlayer.Instance.Kill(UniqueID);

    public void TweenComplete()
    {
        if (bAutoKill) KillSwoop();
    }
}
