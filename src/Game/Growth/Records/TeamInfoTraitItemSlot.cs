namespace Game;

/// <summary>A record item on the shelf.</summary>
public sealed class TeamInfoTraitItemSlot : Component
{
    [Node] Label _lbCnt = null!;
    [Node] TextureWidget _texTraitItem = null!;
    [Node] KivToggleButton _toggleBtn = null!;

    public void SetInfo(TraitItem item)
    {
        _toggleBtn.Key = item.itemAttrCode;
        KivUtils.SetCntItem(_lbCnt, item.cnt, "×{0}");
        KivUtils.SetTexture(MetaInfoItem.PictureOf(item.itemAttrCode), _texTraitItem);
    }

    /// <summary>Puts copies of the first cell on a shelf, one for each item.</summary>
    internal static void Fill(KivRadio shelf, List<TraitItem> items)
    {
        var template = shelf.Node.Children[0];
        foreach (var old in shelf.Node.Children.Skip(1).ToArray()) old.DestroyNow();
        shelf.toggleButtons.Clear();
        foreach (var item in items)
        {
            var slot = Rows.Add<TeamInfoTraitItemSlot>(template, shelf.Node);
            slot.SetInfo(item);
            shelf.AddToggleButton(slot._toggleBtn);
        }
        template.Active = false;
    }
}
