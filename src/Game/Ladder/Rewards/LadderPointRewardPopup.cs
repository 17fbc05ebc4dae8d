namespace Game;

/// <summary>All rewards along the points at a glance.</summary>
public sealed class LadderPointRewardPopup : UIPopup
{
    [Node] KivSwitch _switchClassType = null!;
    [Node] List<KivLabelParser> _listLbClassName = [];
    [Node] Label _lbCurrPoint = null!, _lbCondDescr = null!;
    [Node] KivRemainTimer _remainTimer = null!;
    [Node] KivGauge gauge = null!;
    [Node] LadderPointGaugeSlot _goSlot = null!;
    [Node] Node _goPoint = null!;
    readonly List<LadderPointGaugeSlot> slots = [];

    /// <summary>Older seasons have layouts of their own.</summary>
    public static void create(LadderGroup group, int version, LadderPointRewardInfo info, bool isAccumulate) =>
        Open<LadderPointRewardPopup>("ladderPointRewardPopup" + (version == 4 ? "_ver4" : version < 2 ? "" : "_ver2"), isAccumulate).SetInfo(group, info);

    void SetInfo(LadderGroup group, LadderPointRewardInfo info)
    {
        group.ShowName(_switchClassType, _listLbClassName);
        _lbCondDescr.Fill(group.condDescr);
        _goPoint.Active = info.rewards.Count > 0;               // else nothing was told
        _lbCurrPoint.Text = KivUtils.ConvertComma(info.currPoint);
        _remainTimer.Node.Active = !KivUtils.IsEndRemainTime(info.endDate);
        _remainTimer.SetInfo(info.endDate, true);
        gauge._startValue = GameConstant.ladderStartPoint;
        gauge.SetInfo([.. info.rewards.Select(r => r.point)], info.currPoint, info.maxPoint);
        Rows.Fill(slots, _goSlot, info.rewards, (slot, reward) => slot.SetInfo(reward, info.maxPoint));
    }

    /// <summary>For previews: a season.</summary>
    public void ShowSample(JsonNode data)
    {
        var info = new LadderMainInfo(JsonUtils.GetNode(data, "ladderInfo"));
        SetInfo(info.group, info.pointRewardInfo);
    }
}

/// <summary>A reward with its points.</summary>
public sealed class LadderPointGaugeSlot : Component
{
    [Node] Label _lbPoint = null!;
    [Node] KivRewardItem rewardItem = null!;
    [Node] KivSwitch _switchState = null!;

    public void SetInfo(PointRewardReceiveInfo reward, int reached)
    {
        rewardItem.SetInfo(new(reward.itemAttrCode, reward.amount));
        _lbPoint.Text = KivUtils.ConvertComma(reward.point);
        _switchState.SetCase(reward.isReceived ? "received" : reached >= reward.point ? "reached" : "ahead");
    }
}
