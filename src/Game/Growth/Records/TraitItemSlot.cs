namespace Game;

/// <summary>A record item that something takes: bright when the club has enough of it.</summary>
public class TraitItemSlot : Component
{
    public enum HaveEnoughRecord { None, True, False }

    [Node] KivSwitch _switchHaveTraitItem = null!;
    [Node] TextureWidget _texTraitItemTrue = null!, _texTraitItemFalse = null!;

    public void SetInfo(OwnItem traitItem, bool isActive)
    {
        bool hasEnough = isActive || TraitSlot.Has(traitItem);
        _switchHaveTraitItem.SetCase((hasEnough ? HaveEnoughRecord.True : HaveEnoughRecord.False).ToString());
        KivUtils.SetTexture(MetaInfoItem.PictureOf(traitItem.itemAttrCode), hasEnough ? _texTraitItemTrue : _texTraitItemFalse);
    }

    public void CreateEmptySlot() => _switchHaveTraitItem.SetCase(HaveEnoughRecord.None.ToString());
}

/// <summary>The same with how many there are and how many it takes.</summary>
public sealed class TraitItemOwnCntSlot : TraitItemSlot
{
    [Node] KivColorChanger _lbCnt = null!;

    public void SetInfo(OwnItem traitItem, OwnItem? ownTraitItem)
    {
        SetInfo(traitItem, false);
        int owned = ownTraitItem?.cnt ?? 0;
        _lbCnt.Node.Get<Label>()!.Text = $"{owned}/{traitItem.cnt}";
        _lbCnt.SetColor(owned < traitItem.cnt ? 1 : 0);
    }
}
