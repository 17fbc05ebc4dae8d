namespace Game;

/// <summary>An item in the club's stock. Its name and picture come from the table of items, if that is loaded.</summary>
public sealed class InventoryItem
{
    public readonly string itemAttrCode;
    public readonly int cnt;
    public readonly string? name;
    public readonly string category;
    public readonly string? imgPath;
    public readonly string itemCategory, descr, useDescr;

    public InventoryItem(JsonNode? data)
    {
        (itemAttrCode, cnt, category) = (JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetInt(data, "cnt"), JsonUtils.GetString(data, "category"));
        (itemCategory, descr, useDescr) = (JsonUtils.GetString(data, "itemCategory"), JsonUtils.GetString(data, "descr"), JsonUtils.GetString(data, "useDescr"));
        (name, imgPath) = (JsonUtils.GetText(data, "name"), $"itemAttr/{itemAttrCode}.png");
        if (MetaInfoItem.Loaded is { } table) (name, imgPath) = (table.GetItemName(itemAttrCode), table.GetItemImgPath(itemAttrCode, 0));
    }
}
