namespace Game;

/// <summary>A dot for one of several pages.</summary>
public sealed class KivRollingDot : Component
{
    [Node] Node goDotActive = null!;

    public void SetDotActive(bool active) => goDotActive.Active = active;
}
