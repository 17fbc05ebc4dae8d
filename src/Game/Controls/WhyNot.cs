namespace Game;

/// <summary>Tells who presses a disabled button why it is.</summary>
public sealed class WhyNot : Component
{
    public Action? Tell;

    void OnClick() => Tell?.Invoke();
}
