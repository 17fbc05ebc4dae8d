namespace Game;

/// <summary>Hides all that is drawn on its node and below, while the nodes stay active.</summary>
public sealed class KivActivator : Component
{
    public void SetVisible(bool visible)
    {
        foreach (var widget in Node.All<Widget>()) widget.Enabled = visible;
    }
}
