namespace Game;

/// <summary>Something of the shop was bought.</summary>
public sealed class MissionCounterBuyShopItem(ShopData shop, int itemId) : MissionCounter
{
    public Item? Item => shop.items.Values.SelectMany(category => category).FirstOrDefault(i => i.itemId == itemId);
}
