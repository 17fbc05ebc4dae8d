namespace Game;

/// <summary>Hears the clip of the clan's points.</summary>
public sealed class GameFinishSpGo : Component
{
    public GameFinishSP m_gameFinishSp = null!;

    [FromClip] public void ShowItemReward() => m_gameFinishSp.ShowItemReward();
    public void OnAnimationFinished() => ShowItemReward();
}
