namespace Game;

/// <summary>A record on its base. A tap takes it back.</summary>
public sealed class RecordExchangeSelectedRecord : Component
{
    [Node] Label _lbName = null!;
    [Node] TextureWidget _texTraitItem = null!;
    Action<RecordExchangeSelectedRecord> tapped = null!;

    public TraitItem Item { get; private set; } = null!;

    internal void SetInfo(TraitItem item, Action<RecordExchangeSelectedRecord> tapped)
    {
        (Item, this.tapped, Node.Active) = (item, tapped, true);
        _lbName.Text = MetaInfoItem.NameOf(item.itemAttrCode);
        KivUtils.SetTexture(MetaInfoItem.PictureOf(item.itemAttrCode), _texTraitItem);
        Node.Get<ClipPlayer>()!.Play("exchange_recordFadeIn");
    }

    void OnClickSlot() => tapped(this);
}
