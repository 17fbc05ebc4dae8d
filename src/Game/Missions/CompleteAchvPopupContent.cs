namespace Game;

/// <summary>Tells its popup when the clip beside it has ended.</summary>
public sealed class CompleteAchvPopupContent : Component
{
    CompleteAchvPopup completeAchvPopup = null!;

    protected override void OnCreate() => completeAchvPopup = Node.GetAbove<CompleteAchvPopup>()!;

    [FromClip] void OnFinished() => completeAchvPopup.OnFinished();
}
