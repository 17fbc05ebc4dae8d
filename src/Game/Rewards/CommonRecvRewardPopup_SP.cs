namespace Game;

/// <summary>Presents the club's activity points for its clan.</summary>
public sealed class CommonRecvRewardPopup_SP : RewardPartPopup
{
    [Node] Label m_lbSp = null!, m_lbSp1 = null!;

    public static CommonRecvRewardPopup_SP create(int points, FinishedCall finished, bool isAccumulate)
    {
        var popup = Open<CommonRecvRewardPopup_SP>("commonRecvRewardPopup_SP", isAccumulate);
        popup.SetInfo(points);
        popup.OnFinished += finished;
        return popup;
    }

    public void SetInfo(int points) => m_lbSp.Text = m_lbSp1.Text = "+ " + KivUtils.ConvertComma(points);

    [FromClip] void OnAnimationFinished() => Finish();
}
