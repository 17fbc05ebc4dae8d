namespace Game;

/// <summary>The points that the game brought the clan.</summary>
public sealed class GameFinishSP : Component
{
    [Node] Label m_lbSp = null!, m_lbSp1 = null!;
    [Node] GameFinishSpGo m_goSp = null!;
    [Node("goSp")] KivAnimationSpeed m_ani = null!;
    LiveResultLayer m_pLiveResultLayer = null!;

    protected override void OnCreate() => m_goSp.m_gameFinishSp = this;

    public void SetInfo(int points, LiveResultLayer screen)
    {
        m_pLiveResultLayer = screen;
        m_lbSp.Text = m_lbSp1.Text = "+ " + KivUtils.ConvertComma(points);
    }

    public void PlayAnimation()
    {
        KivUtils.setKivAnimationMaxSpeed(m_ani);
        m_ani.Play("gameFinish_getRewardSP");
    }

    public void ShowItemReward() => m_pLiveResultLayer.showItemReward();
}
