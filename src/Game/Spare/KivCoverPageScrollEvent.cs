namespace Game;

/// <summary>Hands the touches of its node, and of all that lies in it, on to a carousel.</summary>
public sealed class KivCoverPageScrollEvent : Component
{
    public KivCoverPageScroll? _coverPageScroll;

    void OnPressBelow(bool isDown) => OnPress(isDown);

    public void OnPress(bool isDown)
    {
        if (_coverPageScroll != null) _coverPageScroll.OnPress(isDown);
    }

    public void OnDrag(Vector2 delta)
    {
        if (_coverPageScroll != null) _coverPageScroll.OnDrag(delta);
    }
}
