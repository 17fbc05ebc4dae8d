namespace Game;

/// <summary>Would show what lies beside a notch; there is none here.</summary>
public sealed class NotchCamera : Component
{
    protected override void OnCreate() => Node.Destroy();
}
