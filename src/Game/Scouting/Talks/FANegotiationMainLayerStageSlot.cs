namespace Game;

/// <summary>The marker of one round.</summary>
public sealed class FANegotiationMainLayerStageSlot : Component
{
    [Node] KivSpriteChanger _spriteChangeStage = null!;
    int next;

    public bool IsPlaying { get; private set; }

    public void SetInfo(int stage) => _spriteChangeStage.SetSprite($"{stage}");

    /// <summary>A marker that falls shows the empty place when it is gone.</summary>
    public void Play(string clip, int stage)
    {
        next = stage;
        if (stage > 0) SetInfo(stage);
        IsPlaying = true;
        Node.Get<ClipPlayer>()!.Play(clip);
    }

    [FromClip] void OnFinishedAnimation()
    {
        IsPlaying = false;
        if (next == 0) SetInfo(0);
    }
}
