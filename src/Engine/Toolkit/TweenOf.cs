namespace Engine;

/// <summary>A tween from one value to another.</summary>
public abstract class Tween<T> : Tween where T : struct
{
    public T From { get; set; }
    public T To { get; set; }

    protected abstract T Value { get; set; }
    protected abstract T Mix(T from, T to, float factor);

    protected sealed override void OnUpdate(float factor, bool isFinished) => Value = Mix(From, To, factor);
    public sealed override void SetStartToCurrentValue() => From = Value;
    public sealed override void SetEndToCurrentValue() => To = Value;

    public override void CopyFrom(Tween other)
    {
        base.CopyFrom(other);
        if (other is Tween<T> same) (From, To) = (same.From, same.To);
    }
}
