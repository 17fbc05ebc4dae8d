namespace Game;

/// <summary>How an item is kept: how many, where in lists, and whether it can be sold.</summary>
public sealed class MetaInventory(JsonNode? data)
{
    public readonly int ap = JsonUtils.GetInt(data, "ap");
    public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode");
    public readonly int maxCnt = JsonUtils.GetInt(data, "maxCnt");
    public readonly string inventoryCat = JsonUtils.GetString(data, "inventoryCat");
    public readonly int listOrder = JsonUtils.GetInt(data, "listOrder");
    public readonly bool sellable = JsonUtils.GetBool(data, "sellable");

    public override string ToString() =>
        $"[MetaInventory] : ap : {ap} / itemAttrCode : {itemAttrCode} / maxCnt : {maxCnt} / inventoryCat : {inventoryCat} / listOrder : {listOrder} / sellable : {sellable}";
}
