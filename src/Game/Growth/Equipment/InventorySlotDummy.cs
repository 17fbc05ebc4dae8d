namespace Game;

/// <summary>A piece of equipment, worn or in stock.</summary>
public sealed class InventorySlotDummy : Component
{
    [Node] TextureWidget _txtItemImage = null!;
    [Node] Label _lbItemCnt = null!;
    Action<InventorySlotDummy>? _onItemClickCallback;
    TeamItem _pItem = null!;

    public void SetInfo(TeamItem item, Action<InventorySlotDummy> clicked)
    {
        (_pItem, _onItemClickCallback) = (item, clicked);
        KivUtils.SetTexture(item.imgPath, _txtItemImage);
        KivUtils.SetCntItem(_lbItemCnt, item.cnt, "×{0}");
    }

    public TeamItem getItem() => _pItem;
    public void onClick() => _onItemClickCallback?.Invoke(this);
}
