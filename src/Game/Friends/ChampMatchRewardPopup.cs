namespace Game;

/// <summary>What champion points lead to, and until when they count.</summary>
public sealed class ChampMatchRewardPopup : UIPopup
{
    [Node] KivSpriteChanger _spriteChangerRewardPlayer = null!;
    [Node] Label m_lbPoint = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    [Node] Sprite m_sprGauge = null!;
    [Node] Node _goBonusNoti = null!;
    [Node] List<ChampMatchStep> m_listChampStep = [];

    public static void create(FriendChampPointInfo info, bool newChampReward) => Open<ChampMatchRewardPopup>("champMatchRewardPopup_ver2", isAccumulate: false).SetInfo(info, newChampReward);

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new(JsonUtils.GetNode(data, "champPointInfo")), JsonUtils.GetBool(data, "newChampReward"));

    void SetInfo(FriendChampPointInfo info, bool newChampReward)
    {
        _spriteChangerRewardPlayer.SetSprite(newChampReward ? "classic" : "franchise");
        m_lbPoint.Text = KivUtils.ConvertComma(info.teamPoint);
        m_remainTimer.SetInfo(info.endDate, true);
        m_sprGauge.Fill = KivUtils.GetGaugeAmount(info.teamPoint, info.maxPoint);
        _goBonusNoti.Active = info.teamPoint >= info.maxPoint;
        foreach (var (step, reward) in m_listChampStep.Zip(info.rewards)) step.SetInfo(reward);
    }
}

/// <summary>A reward on the way, with the points that it takes.</summary>
public sealed class ChampMatchStep : Component
{
    [Node] KivRewardItem m_rewardItem = null!;
    [Node] KivSwitch m_switchPoint = null!;
    [Node] Label m_lbPoint = null!;

    public void SetInfo(FriendChampReward reward)
    {
        m_rewardItem.SetInfo(new(reward.itemAttrCode, reward.cnt));
        m_switchPoint.SetCase(reward.isReceived ? "received" : reward.isAvailable ? "reached" : "ahead");
        m_lbPoint.Text = KivUtils.ConvertComma(reward.point);
    }
}
