namespace Game;

/// <summary>What a clip can do at its end: switch its node off, or call one callback.</summary>
public sealed class AnimationEventFinished : Component
{
    public Action? callback;

    public void OnAnimationFinished() => Node.Active = false;
    public void OnAnimationStepFinished() => callback?.Invoke();
}
