namespace Game;

/// <summary>An item that the game brought.</summary>
public sealed class GameFinishRewardItem : Component
{
    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbItem = null!;
    LiveResultLayer m_pLiveResultLayer = null!;
    KivAnimationSpeed m_ani = null!;

    protected override void OnCreate() => m_ani = Node.Get<KivAnimationSpeed>()!;

    public void SetInfo(RewardItem item, NEOKAZ.Reward reward, LiveResultLayer screen)
    {
        m_pLiveResultLayer = screen;
        KivUtils.SetTexture(item.imgPath, m_texItem);
        m_lbItem.Text = item.GetName(reward);
    }

    public void PlayAnimation()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_REWARD);
        KivUtils.setKivAnimationMaxSpeed(m_ani);
        m_ani.Play("gameFinish_rewardItemPopup");
    }

    [FromClip] public void showItemReward() => m_pLiveResultLayer.showItemReward();
    public void showPlayerGet() => m_pLiveResultLayer.showPlayerGet();
}
