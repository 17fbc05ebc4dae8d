namespace Game;

/// <summary>What champion points lead to, and until when they count.</summary>
public sealed class ChampMatchRewardPopup : UIPopup
{
    [Node] KivSpriteChanger _spriteChangerRewardPlayer = null!;
    [Node] KivLabelChangerParser _lbChangerParserSubTitle = null!;
    [Node] Label m_lbPoint = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    [Node] Sprite m_sprGauge = null!;
    [Node] Node _goBonusNoti = null!;
    [Node] List<ChampMatchStep> m_listChampStep = [];

    public static void create(FriendChampPointInfo info, bool newChampReward) => Open<ChampMatchRewardPopup>(info.version > 1 ? "champMatchRewardPopup_ver2" : "champMatchRewardPopup", isAccumulate: false).SetInfo(info, newChampReward);

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new(JsonUtils.GetNode(data, "champPointInfo")), JsonUtils.GetBool(data, "newChampReward"));

    void SetInfo(FriendChampPointInfo info, bool newChampReward)
    {
        _spriteChangerRewardPlayer.SetSprite(newChampReward ? "classic" : "franchise");
        // In the bonus stage all of it speaks of the bonus.
        var (points, goal, steps) = info is { isBonus: true, bonusReward: { } bonus } ? (info.Points, info.Goal, [null, null, bonus]) : (info.teamPoint, info.maxPoint, (IReadOnlyList<FriendChampReward?>)info.rewards);
        m_lbPoint.Text = KivUtils.ConvertComma(points);
        m_remainTimer.SetInfo(info.endDate, true);
        m_sprGauge.Fill = KivUtils.GetGaugeAmount(points, goal);
        bool isReached = info.teamPoint >= info.maxPoint;
        _lbChangerParserSubTitle.SetLabel(isReached ? 1 : 0);
        _goBonusNoti.Active = isReached;
        for (int i = 0; i < m_listChampStep.Count; i++)
        {
            var step = steps.ElementAtOrDefault(i);
            m_listChampStep[i].Node.Active = step is not null;
            if (step is not null) m_listChampStep[i].SetInfo(step);
        }
    }
}

/// <summary>A reward on the way, with the points that it takes.</summary>
public sealed class ChampMatchStep : Component
{
    [Node(Optional = true)] KivRewardItem? m_rewardItem;
    [Node] KivSwitch m_switchPoint = null!;
    [Node] Label m_lbStep = null!;

    public void SetInfo(FriendChampReward reward)
    {
        if (m_rewardItem != null) m_rewardItem.SetInfo(new(reward.itemAttrCode, reward.cnt));
        m_switchPoint.SetCase(reward.isReceived ? "received" : reward.isAvailable ? "reached" : "ahead");
        m_lbStep.Text = KivUtils.ConvertComma(reward.point);
    }
}
