namespace Game;

/// <summary>Gives its widget a colour that clips and code change.</summary>
public sealed class KivColorWrapper : Component
{
    public Colour color = new(1, 1, 1);

    protected override void OnUpdate()
    {
        var widget = Node.Get<Widget>();
        if (widget != null) widget.Colour = color;
    }
}
