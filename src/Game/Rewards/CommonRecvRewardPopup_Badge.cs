namespace Game;

/// <summary>Presents a badge that the club has won.</summary>
public sealed class CommonRecvRewardPopup_Badge : RewardPartPopup
{
    [Node] KivLogoChanger m_logoChangerBadge = null!;

    public static void create(string badgeCode, FinishedCall finished, bool isAccumulate)
    {
        var popup = Open<CommonRecvRewardPopup_Badge>("commonRecvRewardPopup_badge", isAccumulate);
        popup.SetInfo(badgeCode);
        popup.OnFinished += finished;
    }

    public void SetInfo(string badgeCode) => m_logoChangerBadge.SetInfo(badgeCode);

    [FromClip] void OnAnimationFinished() => Finish();
}
