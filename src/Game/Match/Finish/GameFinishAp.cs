namespace Game;

/// <summary>The AP that the game brought. Its clip shows the status bar, renews its numbers and leads on.</summary>
public sealed class GameFinishAp : Component
{
    [Node] Label m_lbAp = null!;
    [Node] Node m_goApSpr = null!;
    [Node] GoAp m_goAp = null!;
    [Node("goAp")] KivAnimationSpeed m_ani = null!;
    LiveResultLayer m_pLiveResultLayer = null!;

    protected override void OnCreate() => m_goAp.m_gameFinishAp = this;

    public void SetInfo(int ap, LiveResultLayer screen)
    {
        m_pLiveResultLayer = screen;
        m_lbAp.Text = KivUtils.ConvertComma(ap);
    }

    public void PlayAnimation(bool isVisible)
    {
        if (!isVisible) m_goApSpr.LocalScale = m_lbAp.Node.LocalScale = default;
        KivUtils.setKivAnimationMaxSpeed(m_ani);
        m_ani.Play(isVisible ? "gameFinish_AP" : "gameFinish_noAP");
    }

    public void showStatusBar() => m_pLiveResultLayer.showStatusBar();
    public void updateStatusBar() => m_pLiveResultLayer.updateStatusBar();
    public void showSpReward() => m_pLiveResultLayer.ShowSpReward();
    public void showItemReward() => m_pLiveResultLayer.showItemReward();
    public void goToNextView() => m_pLiveResultLayer.StartResultView();
}
