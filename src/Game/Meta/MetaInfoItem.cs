namespace Game;

/// <summary>All items. Whatever it does not know has empty texts.</summary>
public sealed class MetaInfoItem(JsonNode? data) : MetaInfo(data)
{
    public readonly Dictionary<string, MetaItem> dictItem = Rows(data, i => new MetaItem(i)).Where(i => i.itemAttrCode != "").ToDictionary(i => i.itemAttrCode);

    /// <summary>The table if it is there already.</summary>
    public static MetaInfoItem? Loaded => MetaInfoManager.Instance.GetMetaInfoItem();

    /// <summary>The picture of an item; without the tables it is the one that bears its code.</summary>
    public static string PictureOf(string itemAttrCode) => itemAttrCode == "" ? "" : Loaded is { } items ? items.GetItemImgPath(itemAttrCode, 0) : $"itemAttr/{itemAttrCode}.png";
    public static string NameOf(string itemAttrCode) => Loaded?.GetItemName(itemAttrCode) ?? "";

    /// <summary>An upgraded record of the fifth kind looks like the sixth.</summary>
    public string GetItemImgPath(string itemAttrCode, int itemLv) => Find(itemLv != 0 && itemAttrCode == "TRAIT_AS_5" ? "TRAIT_AS_6" : itemAttrCode)?.imgPath ?? "";
    public string GetItemName(string itemAttrCode) => Find(itemAttrCode)?.name ?? "";
    public string GetItemDescr(string itemAttrCode) => Find(itemAttrCode)?.descr ?? "";

    MetaItem? Find(string itemAttrCode) => dictItem.GetValueOrDefault(itemAttrCode);
}
