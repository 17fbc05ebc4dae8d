namespace Game;

/// <summary>
/// A share from 0 to 1 that the player sets by dragging a knob along a bar, with the wheel or with the arrow keys. Code that sets it
/// tells nobody.
/// </summary>
public sealed class KivSlider : Component
{
    const float FreeStep = .05f;                // of the wheel and the keys

    [Node("sliderFill", Optional = true)] PictureWidget? fill;
    [Node("sliderThumb")] Node thumb = null!;

    /// <summary>The places where the knob may rest, at least two; 0 lets it rest anywhere.</summary>
    public int Stops { get; set { field = value; Value = Value; } }

    public float Value
    {
        get;
        set
        {
            value = float.IsFinite(value) ? Math.Clamp(value, 0, 1) : 0;
            field = Stops > 1 ? MathF.Round(value * (Stops - 1)) / (Stops - 1) : value;
            Place();
        }
    }

    /// <summary>The player has moved it.</summary>
    public Handlers<float> Changed { get; } = new();

    protected override void OnStart() => Place();

    void OnPress(bool isDown)
    {
        if (isDown) Follow();
    }

    void OnDrag(Vector2 _) => Follow();
    void OnScroll(float steps) => Step(Math.Sign(steps));

    void OnKey(KeyPress press)
    {
        if (press.Key is Key.Left or Key.Down) Step(-1);
        else if (press.Key is Key.Right or Key.Up) Step(1);
    }

    void Follow()
    {
        float at = Node.ToLocal(new(Stage.Current.Touch.Position, 0)).X + Node.Box.Pivot.X * Node.Width;
        Move((at - thumb.Width / 2) / Math.Max(1, Node.Width - thumb.Width));
    }

    void Step(int direction) => Move(Value + direction * (Stops > 1 ? 1f / (Stops - 1) : FreeStep));

    void Move(float to)
    {
        float before = Value;
        Value = to;
        if (Value != before) Changed.Run(Value);
    }

    void Place()
    {
        if (thumb == null) return;              // the template sets its values before the nodes are wired
        thumb.Shift = new(Value * (Node.Width - thumb.Width), 0, 0);
        if (fill != null) fill.Fill = Value;
    }
}
