namespace Game;

/// <summary>The club's stock.</summary>
public sealed class TeamInventory(JsonNode? data)
{
    public readonly List<InventoryItem> playItems = JsonUtils.GetList(data, "playItems", i => new InventoryItem(i));
    public readonly List<InventoryItem> specialTicketItems = JsonUtils.GetList(data, "specialTicketItems", i => new InventoryItem(i));

    /// <summary>How many of the shop's item the club has; only tickets count.</summary>
    public int HasItemCount(Item item) => specialTicketItems.Find(i => i.itemAttrCode == item.itemAttrCode)?.cnt ?? 0;

    public int Count(string itemAttrCode) => playItems.Concat(specialTicketItems).FirstOrDefault(i => i.itemAttrCode == itemAttrCode)?.cnt ?? 0;
}
