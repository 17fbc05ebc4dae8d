namespace Game;

/// <summary>A card pack on offer: what it costs and how many cards it gives.</summary>
public sealed class ScoutCardPackInfo(JsonNode? data) : Item(data)
{
    public readonly string itemAttrName = JsonUtils.GetString(data, "itemAttrName", useNullStr: false), itemAttrDescr = JsonUtils.GetString(data, "itemAttrDescr", useNullStr: false);
    /// <summary>For packs that are paid with an item.</summary>
    public readonly RewardItemAttrCodeWithCount? paymentItem = JsonUtils.GetNode(data, "paymentItem") is { } item ? new(item) : null;

    public bool HasSalePrice => isSale && paymentType != PaymentType.PAYMENT_TYPE_FREE;

    /// <summary>A price of this pack as it is to be paid now.</summary>
    public string Priced(int price) => KivUtils.ConvertComma(HasSalePrice ? KivUtils.CalcRatioApplied(price, saleRatio) : price);
}
