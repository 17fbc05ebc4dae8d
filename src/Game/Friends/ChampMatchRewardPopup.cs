namespace Game;

/// <summary>What champion points lead to, and until when they count.</summary>
public sealed class ChampMatchRewardPopup : UIPopup
{
    [Node] KivSpriteChanger _spriteChangerRewardPlayer = null!;
    [Node] Label m_lbPoint = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    [Node] Sprite m_sprGauge = null!;
    [Node] Node _goBonusNoti = null!;
    [Node] List<KivSwitch> m_listSwitchPoint = [];
    [Node] List<Label> m_listLabelPoint = [];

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
        foreach (var (i, reward) in info.rewards.Take(m_listSwitchPoint.Count).Index())
        {
            m_listSwitchPoint[i].SetCase(reward.isReceived ? "received" : reward.isAvailable ? "reached" : "ahead");
            m_listLabelPoint[i].Text = KivUtils.ConvertComma(reward.point);
        }
    }
}
