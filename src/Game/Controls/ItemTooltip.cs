namespace Game;

/// <summary>Shows, names and describes an item.</summary>
public sealed class ItemTooltip : Component
{
    public enum BOUND_TYPE { ABSOLUTE, RELATIVE }

    [Node] Node _trTooltip = null!;
    [Node(Optional = true)] KivRewardItem? _rewardItem;
    [Node] Label _lbItemTitle = null!, _lbItemInfo = null!;

    public void SetInfo(TooltipData tooltipData)
    {
        if (_rewardItem != null) _rewardItem.SetInfo(new(tooltipData.itemAttrCode, tooltipData.amount));
        (_lbItemTitle.Text, _lbItemInfo.Text) = (tooltipData.title, tooltipData.info);
    }

    /// <summary>What is seen of it, in the scene or in its own space.</summary>
    public Bounds GetTooltipAbsoluteSize(BOUND_TYPE eBoundType) => eBoundType switch
    {
        BOUND_TYPE.ABSOLUTE => Bounds.Of(_trTooltip),
        BOUND_TYPE.RELATIVE => Bounds.Of(_trTooltip, _trTooltip),
        _ => default,
    };
}
