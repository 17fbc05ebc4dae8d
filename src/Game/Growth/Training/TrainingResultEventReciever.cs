namespace Game;

/// <summary>Hears from the clips of a training's result how far they are.</summary>
public sealed class TrainingResultEventReciever : Component
{
    TrainingResultPopup Target => Node.GetAbove<TrainingResultPopup>()!;

    internal void Play(string clip) => Node.Get<ClipPlayer>()!.Play(clip);

    [FromClip] void OnFinishAnimResultShot() => Target.OnFinishAnimResultShot();
    [FromClip] void OnFinishAnimWindowMoving() => Target.OnFinishAnimStatAppear();
    [FromClip] void OnFinishAnimStatAppear() => Target.OnFinishAnimStatAppear();
    [FromClip] void OnFinishResetStat() => Target.OnFinishAnimCasting();
}
