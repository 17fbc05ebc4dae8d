namespace Game;

/// <summary>Hears the clip of an outcome.</summary>
public sealed class GameFinishAnimationEventFinished : Component
{
    public GameFinishResult m_callBackTarget = null!;

    public void EnterEffectEf6() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_VICTORY);
    public void EnterEffectEf7() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_DEFEAT);
    [FromClip] public void showApReward() => m_callBackTarget.showApReward();
}
