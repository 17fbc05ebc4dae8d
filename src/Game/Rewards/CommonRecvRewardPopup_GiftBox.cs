namespace Game;

/// <summary>Opens a gift box.</summary>
public sealed class CommonRecvRewardPopup_GiftBox : RewardPartPopup
{
    [Node] TextureWidget m_texItem = null!;

    public static void create(string imgPath, FinishedCall finished, bool isAccumulate)
    {
        var popup = Open<CommonRecvRewardPopup_GiftBox>("commonRecvRewardPopup_giftBox", isAccumulate);
        popup.SetInfo(imgPath);
        popup.OnFinished += finished;
    }

    public void SetInfo(string imgPath) => RewardPicture.Show(m_texItem.Node, imgPath);

    [FromClip] void OnAnimationFinished() => Finish();
}
