namespace Game;

/// <summary>Gives its widget a colour that clips and code change, and takes it back when it is switched on or off.</summary>
public sealed class KivColorWrapper : Component
{
    public Colour color = new(1, 1, 1);
    /// <summary>The widget keeps its red, green and blue.</summary>
    public bool IsOnlyAlpha;
    Colour oldColor;
    Widget? mWidget;
    KivSkeletonAlphaControl? skeletonAlpha;

    protected override void OnCreate()
    {
        oldColor = color;
        GetWidget();
        Show(color);
    }

    protected override void OnStart() => GetWidget();

    protected override void OnEnable() => Show(color = oldColor);

    protected override void OnUpdate()
    {
        if (mWidget == null) return;
        if (IsOnlyAlpha) mWidget.Alpha = color.Alpha; else mWidget.Colour = color;
        if (skeletonAlpha != null) skeletonAlpha.color = mWidget.Colour;
    }

    protected override void OnDisable() => Show(color = oldColor);

    public void SetColor(Colour c) => Show(oldColor = color = c);

    /// <summary>The colour that it returns to.</summary>
    public void SetOldColor(Colour c) => oldColor = c;

    public Colour GetColor() => mWidget == null ? color : mWidget.Colour;

    void GetWidget()
    {
        if (mWidget == null) mWidget = Node.Get<Widget>();
        if (skeletonAlpha == null) skeletonAlpha = Node.GetBelow<KivSkeletonAlphaControl>();
    }

    void Show(Colour c)
    {
        if (mWidget != null) mWidget.Colour = c;
    }
}
