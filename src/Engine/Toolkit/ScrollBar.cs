namespace Engine;

/// <summary>
/// Shows which part of something longer is in view, and moves it when it is dragged. Its node is the track, in which the node
/// "thumb" stands; a track that is wider than high lies along a horizontal list.
/// </summary>
public sealed class ScrollBar : Component
{
    const int LeastLength = 24;
    [Node("thumb")] Node thumb = null!;
    Widget shown = null!;
    float grip;                                 // where on the thumb it is held

    /// <summary>0 at the left or upper end, 1 at the other.</summary>
    public float Value
    {
        get;
        set
        {
            if (Put(ref field, value)) Changed?.Invoke();
        }
    }

    /// <summary>The share that is in view.</summary>
    public float BarSize { get; set => Put(ref field, value); } = 1;

    bool Put(ref float field, float value)
    {
        value = Math.Clamp(value, 0, 1);
        if (field == value) return false;
        field = value;
        Place();
        return true;
    }

    public float Alpha { get => shown.Alpha; set => shown.Alpha = value; }

    /// <summary>Also when code has set the value.</summary>
    public event Action? Changed;

    bool IsHorizontal => Node.Width > Node.Height;
    float Length => IsHorizontal ? Node.Width : Node.Height;
    float ThumbLength => Math.Min(Length, Math.Max(LeastLength, MathF.Round(Length * BarSize)));

    float Free => Length - ThumbLength;

    /// <summary>How far from its beginning the track is touched.</summary>
    float Touched
    {
        get
        {
            var at = Node.ToLocal(new(Stage.Current.Touch.Position, 0));
            return IsHorizontal ? at.X + Node.Box.Pivot.X * Length : Node.Box.Pivot.Y * Length - at.Y;
        }
    }

    protected internal override void OnAuthor() => shown = Node.GetOrAdd<Widget>();
    protected override void OnStart() => Place();
    protected internal override void OnReshape() => Place();

    void Place()
    {
        float length = ThumbLength, at = Value * Free;
        if (IsHorizontal) thumb.SetSize(length, thumb.Height); else thumb.SetSize(thumb.Width, length);
        thumb.Shift = IsHorizontal ? new(at, 0, 0) : new(0, -at, 0);
    }

    // A press beside the thumb brings it there.
    void OnPress(bool down)
    {
        float start = Value * Free;
        grip = Touched - start;
        if (grip >= 0 && grip <= ThumbLength) return;
        grip = ThumbLength / 2;
        if (down) OnDrag(default);
    }

    void OnDrag(Vector2 _)
    {
        if (Free > 0) Value = (Touched - grip) / Free;
    }
}
