namespace Game;

/// <summary>The selected record item in detail.</summary>
public sealed class TeamInfoTraitSelectedItemInfo : Component
{
    [Node] KivSwitch _switchIsEmptyTraitItemInfo = null!;
    [Node] TextureWidget _texTraitItem = null!;
    [Node] Label _lbTraitName = null!, _lbTraitDescr = null!;

    public void SetInfo(TraitItem? item)
    {
        _switchIsEmptyTraitItemInfo.SetCase(item is null ? "True" : "False");
        if (item is null) return;
        (_lbTraitName.Text, _lbTraitDescr.Text) = (MetaInfoItem.NameOf(item.itemAttrCode), item.metaTrait?.DescrFor(PlayerCategory.PLAYER_CATEGORY_ALL) ?? "");
        KivUtils.SetTexture(MetaInfoItem.PictureOf(item.itemAttrCode), _texTraitItem);
    }
}
