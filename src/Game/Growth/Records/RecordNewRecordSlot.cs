namespace Game;

/// <summary>A record that an exchange has brought.</summary>
public sealed class RecordNewRecordSlot : Component
{
    [Node] TextureWidget _texNewRecord = null!;
    [Node] Label _labelNewRecord = null!;

    internal void SetNewRecord(string itemAttrCode, string clip)
    {
        Node.Active = true;
        _labelNewRecord.Text = MetaInfoItem.NameOf(itemAttrCode);
        KivUtils.SetTexture(MetaInfoItem.PictureOf(itemAttrCode), _texNewRecord);
        Node.Get<ClipPlayer>()!.Play(clip);
    }
}
