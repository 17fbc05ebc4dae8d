namespace Game;

/// <summary>Hears the clip of the AP.</summary>
public sealed class GoAp : Component
{
    public GameFinishAp m_gameFinishAp = null!;

    [FromClip] public void showStatusBar() => m_gameFinishAp.showStatusBar();
    [FromClip] public void updateStatusBar() => m_gameFinishAp.updateStatusBar();
    [FromClip] public void ShowSpReward() => m_gameFinishAp.showSpReward();
    public void showItemReward() => m_gameFinishAp.showItemReward();
    public void goToNextView() => m_gameFinishAp.goToNextView();
}
