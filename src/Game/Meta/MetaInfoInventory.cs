namespace Game;

/// <summary>How all items are kept.</summary>
public sealed class MetaInfoInventory(JsonNode? data) : MetaInfo(data)
{
    public readonly Dictionary<string, MetaInventory> dictItem = Rows(data, i => new MetaInventory(i)).Where(i => i.itemAttrCode != "").ToDictionary(i => i.itemAttrCode);

    public int GetListOrder(string itemAttrCode) => dictItem.GetValueOrDefault(itemAttrCode)?.listOrder ?? 0;
}
