namespace Engine;

public enum PlayStyle { Once, Loop, PingPong }

/// <summary>Changes something over time, forward or backward. It is switched on while it plays.</summary>
public abstract class Tween : Component
{
    double start = double.NaN;                  // set when it is first updated
    bool isReverse, isAsked;                    // to play, perhaps before its node was ever seen

    public float Duration { get; set; } = 1;
    /// <summary>Before it starts moving.</summary>
    public float Delay { get; set; }
    /// <summary>From 0 to 1; without one it moves evenly.</summary>
    public Curve? Curve { get; set; }
    public PlayStyle Style { get; set; }
    public bool IgnoresTimeScale { get; set; }
    /// <summary>How many times as fast as its duration says.</summary>
    public float Speed { get; set; } = 1;
    /// <summary>Plays as soon as it is there.</summary>
    public bool Auto { get; set; }
    /// <summary>Called in order whenever it has come to an end; they stay for the next time.</summary>
    public Handlers Finished { get; private set; } = new();

    /// <summary>How far it is, from 0 to 1, before the curve.</summary>
    public float Factor { get; set; }

    /// <summary>The tween of this kind on the node, added if need be, at its beginning and playing.</summary>
    public static T Begin<T>(Node node, float duration, float delay = 0) where T : Tween, new()
    {
        var tween = node.GetOrAdd<T>();
        (tween.Duration, tween.Delay, tween.Style, tween.Curve) = (duration, delay, PlayStyle.Once, null);
        tween.SetStartToCurrentValue();
        (tween.isReverse, tween.isAsked, tween.Factor, tween.start, tween.Enabled) = (false, true, 0, double.NaN, true);
        return tween;
    }

    public void PlayForward() => Play(reverse: false);
    public void PlayReverse() => Play(reverse: true);

    void Play(bool reverse)
    {
        (isReverse, isAsked) = (reverse, true);
        if (!Enabled) start = double.NaN;
        Enabled = true;
    }

    /// <summary>Back to where the present direction begins; whether it plays stays as it is.</summary>
    public void ResetToBeginning()
    {
        start = double.NaN;
        Factor = isReverse ? 1 : 0;
        Sample(Factor, false);
    }

    /// <summary>Shows a moment.</summary>
    public void Sample(float factor, bool isFinished) => OnUpdate(Curve is null ? factor : Curve.Evaluate(factor), isFinished);

    protected abstract void OnUpdate(float factor, bool isFinished);
    public virtual void SetStartToCurrentValue() { }
    public virtual void SetEndToCurrentValue() { }

    /// <summary>Moves as another one does and calls what that one calls at the end.</summary>
    public virtual void CopyFrom(Tween other) =>
        (Duration, Delay, Curve, Style, IgnoresTimeScale, Speed, Finished) =
        (other.Duration, other.Delay, other.Curve, other.Style, other.IgnoresTimeScale, other.Speed, other.Finished);

    protected override void OnCreate() => Enabled = Auto || isAsked && Enabled;

    internal override void BeginAnew() => isAsked = false;

    protected internal sealed override void OnUpdate()
    {
        var stage = Stage.Current;
        double now = IgnoresTimeScale ? stage.RealTime : stage.Time;
        float step = IgnoresTimeScale ? stage.RealDelta : stage.Delta;
        if (double.IsNaN(start))
        {
            start = now + Delay;
            step = 0;
        }
        if (now < start) return;
        float factor = Factor + (Duration > 0 ? step * Speed / Duration : 1) * (isReverse ? -1 : 1);
        if (Style == PlayStyle.Once && factor is <= 0 or >= 1 && factor <= 0 == isReverse) Finish(); else Go(factor);
    }

    void Go(float factor)
    {
        if (Style == PlayStyle.Loop) factor -= MathF.Floor(factor);
        else if (Style == PlayStyle.PingPong && factor is < 0 or > 1)
        {
            isReverse = !isReverse;
            factor = Math.Clamp(factor > 1 ? 2 - factor : -factor, 0, 1);
        }
        Sample(Factor = factor, false);
    }

    void Finish()
    {
        Enabled = false;
        Sample(Factor = isReverse ? 0 : 1, true);
        Finished.Run();
    }
}
