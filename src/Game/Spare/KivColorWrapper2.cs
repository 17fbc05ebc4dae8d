namespace Game;

/// <summary>Gives its widget a colour that clips and code change; switched on, it begins with its default.</summary>
public sealed class KivColorWrapper2 : Component
{
    public Colour defaultColor = new(1, 1, 1), color = new(1, 1, 1);
    Colour oldColor;
    Widget? mWidget;

    protected override void OnCreate()
    {
        oldColor = defaultColor;
        mWidget = Node.Get<Widget>();
    }

    protected override void OnEnable() => Show(color = oldColor);
    protected override void OnUpdate() => Show(color);
    protected override void OnDisable() => Show(color = oldColor);

    public void SetColor(Colour c) => Show(oldColor = color = c);

    void Show(Colour c)
    {
        if (mWidget != null) mWidget.Colour = c;
    }
}
