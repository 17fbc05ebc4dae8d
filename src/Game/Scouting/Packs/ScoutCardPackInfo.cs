namespace Game;

/// <summary>A card pack on offer: what it costs and how many cards it gives.</summary>
public sealed class ScoutCardPackInfo(JsonNode? data) : Item(data)
{
    public readonly string itemAttrName = JsonUtils.GetText(data, "itemAttrName"), itemAttrDescr = JsonUtils.GetText(data, "itemAttrDescr");
    /// <summary>The club holds this token until the pack is free again.</summary>
    public readonly string freeTokenCode = JsonUtils.GetText(data, "freeTokenCode");
    /// <summary>For packs that are paid with an item.</summary>
    public readonly RewardItemAttrCodeWithCount? paymentItem = JsonUtils.GetNode(data, "paymentItem") is { } item ? new(item) : null;
    /// <summary>More monsters than usual: 200 for twice as many.</summary>
    public bool monsterProbEvent;
    public int monsterProbRatio;

    public bool IsFree => paymentType == PaymentType.PAYMENT_TYPE_FREE;
    public bool HasSalePrice => isSale && !IsFree;

    /// <summary>A price of this pack as it is to be paid now.</summary>
    public string Priced(int price) => KivUtils.ConvertComma(Paid(price));
    public int Paid(int price) => HasSalePrice ? KivUtils.CalcRatioApplied(price, saleRatio) : price;

    public override string ToString() =>
        $"[ScoutCardPackInfo] :  / itemId : [{itemId}] / itemAttrCode : [{itemAttrCode}] / itemAttrName : [{itemAttrName}] / itemAttrDescr : [{itemAttrDescr}] / paymentType : [{paymentType}] / ap : [{ap}] / cash : [{cash}]"
        + $" / paymentItem : [{paymentItem?.itemAttrCode} {paymentItem?.cnt}] / cnt : [{cnt}] / isHit : [{isHit}] / isNew : [{isNew}] / isSale : [{isSale}] / saleRatio : [{saleRatio}] / limitCntType : [{limitCntType}]"
        + $" / buyCnt : [{buyCnt}] / limitCnt : [{limitCnt}] / freeTokenCode : [{freeTokenCode}] / monsterProbEvent : [{monsterProbEvent}] / monsterProbRatio : [{monsterProbRatio}]";
}
