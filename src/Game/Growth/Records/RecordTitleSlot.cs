namespace Game;

/// <summary>A kind of record item in stock.</summary>
public sealed class RecordTitleSlot : Component
{
    [Node] Label _lbCnt = null!;
    [Node] TextureWidget _texTraitItem = null!;
    Action<TraitItem> selected = null!;

    public TraitItem OwnTraitItem { get; private set; } = null!;

    internal void SetInfo(TraitItem item, int count, Action<TraitItem> selected)
    {
        (OwnTraitItem, this.selected, Node.Active, Node.Name) = (item, selected, true, item.itemAttrCode);
        KivUtils.SetCntItem(_lbCnt, count, "×{0}");
        KivUtils.SetTexture(MetaInfoItem.PictureOf(item.itemAttrCode), _texTraitItem);
    }

    void OnClickSlot() => selected(OwnTraitItem);
}
