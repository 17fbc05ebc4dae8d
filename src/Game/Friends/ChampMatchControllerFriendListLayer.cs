namespace Game;

/// <summary>The champion points: how far they have come, and what they have brought. Hidden while the server tells of none.</summary>
public sealed class ChampMatchControllerFriendListLayer : Component
{
    [Node] KivSwitch _switchStateRewardBtn = null!;
    [Node] Label _lbMatchGauge = null!;
    [Node] Sprite _spriteGauge = null!;
    FriendChampPointInfo info = new(null);
    bool _newChampReward;

    public void SetInfo(FriendChampPointInfo champPointInfo, bool newChampReward)
    {
        (info, _newChampReward, Node.Active) = (champPointInfo, newChampReward, true);
        _switchStateRewardBtn.SetCase(info.isRewardable ? "available" : "not");
        _lbMatchGauge.Fill(KivUtils.ConvertComma(info.Points), KivUtils.ConvertComma(info.Goal));
        _spriteGauge.Fill = KivUtils.GetGaugeAmount(info.Points, info.Goal);
    }

    void OnClickInfoChampReward() => ChampMatchRewardPopup.create(info, _newChampReward);

    void OnClickReceiveReward()
    {
        KivNetAPI.GetRecvChampPointReward(this, data =>
        {
            if (JsonUtils.IsNotNull(data, "reward")) CommonRecvRewardPopup.create("GIFT", data, () => KivNetAPI.Repeat(this, Node.GetAbove<FriendMainLayer>()!.Refresh), true);
            else GameContext.Instance.TakeRoster(data);
        });
    }
}
