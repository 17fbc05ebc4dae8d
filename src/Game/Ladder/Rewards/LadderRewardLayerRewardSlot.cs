namespace Game;

/// <summary>A reward on the road: taken, to be taken, the next one, or still far away.</summary>
public sealed class LadderRewardLayerRewardSlot : Component
{
    [Node] KivSwitch _switchState = null!;
    [Node] Label _lbPoint = null!;
    [Node] KivRewardItem rewardItem = null!;
    int? reached;
    int pointBefore;
    LadderRewardLayerRewardSlot? _prevSlot;
    Action? _take;

    public PointRewardReceiveInfo Reward { get; private set; } = new(null);
    public bool CanReceive => !Reward.isReceived && reached >= Reward.point;

    public void SetInfo(PointRewardReceiveInfo reward, int? reached, int pointBefore, LadderRewardLayerRewardSlot? before, Action take)
    {
        (Reward, this.reached, this.pointBefore, _prevSlot, _take) = (reward, reached, pointBefore, before, take);
        _lbPoint.Text = KivUtils.ConvertComma(reward.point);
        rewardItem.SetInfo(new(reward.itemAttrCode, reward.amount));
        InitSlotState();
    }

    public void InitSlotState() => _switchState.SetCase(StateOf(Reward, reached, pointBefore, _prevSlot != null && _prevSlot.CanReceive));

    /// <summary>Only the first one that can be taken says so; the others wait behind it.</summary>
    public static string StateOf(PointRewardReceiveInfo reward, int? reached, int pointBefore, bool isBehind) =>
        reached is not { } most ? "normal" : reward.isReceived ? "reward" : most < reward.point ? most < pointBefore ? "normal" : "current" : isBehind ? "current" : "get";

    void OnClickBtn()
    {
        if (CanReceive && (_prevSlot == null || !_prevSlot.CanReceive)) _take?.Invoke();
    }
}
