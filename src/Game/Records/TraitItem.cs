namespace Game;

/// <summary>A record item of the club, and the record that it belongs to once somebody has looked it up.</summary>
public sealed class TraitItem : OwnItem
{
    public MetaTrait? metaTrait;

    public TraitItem() { }
    public TraitItem(JsonNode? data) : base(data) { }

    public MetaTrait? GetMetaTrait() => metaTrait;
    public void SetMetaTrait(MetaTrait? trait) => metaTrait = trait;

    /// <summary>The first record of the table that this item is for; none if there is no such record.</summary>
    public bool FindTrait()
    {
        if (MetaInfoManager.Instance.GetMetaInfoTrait() is not { } table) return false;
        metaTrait = table.dictTrait.Values.FirstOrDefault(t => t.itemAttrCode == itemAttrCode);
        return metaTrait is not null;
    }

    public override string ToString() => base.ToString() + (metaTrait is null ? "" : $" / {metaTrait}");
}
