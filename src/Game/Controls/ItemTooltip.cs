namespace Game;

/// <summary>Names and describes an item.</summary>
public sealed class ItemTooltip : Component
{
    [Node] Label _lbItemTitle = null!, _lbItemInfo = null!;

    public void SetInfo(TooltipData tooltipData) => (_lbItemTitle.Text, _lbItemInfo.Text) = (tooltipData.title, tooltipData.info);
}
