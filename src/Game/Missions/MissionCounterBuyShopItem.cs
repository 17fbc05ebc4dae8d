namespace Game;

/// <summary>Something of the shop was bought: equipment counts, and what draws potential anew.</summary>
public sealed class MissionCounterBuyShopItem(ShopData shop, int itemId) : MissionCounter
{
    public override ActionCode ComputeActionCode() =>
        Of("EQUIPMENT") is not null ? ActionCode.EQUIPMENT_BUY : Of("TEAM") is { itemAttrCode: "RESET_POTENTIAL" } ? ActionCode.POTENTIAL_ITEM_BUY : ActionCode.NONE;

    Item? Of(string category) => shop.items.GetValueOrDefault(category)?.Find(i => i.itemId == itemId);
}
