namespace Server;

/// <summary>Something the shop sells for points or cash.</summary>
public sealed record Offer(int itemId, string shop, string itemAttrCode, int ap = 0, int cash = 0)
{
    internal Good Price(int count = 1) => ap > 0 ? new(Good.Ap, ap * count) : new(Good.Cash, cash * count);

    internal object View(Tables tables, string language)
    {
        var item = tables.Item[itemAttrCode];
        return new { itemId, itemAttrCode, name = item.Name.In(language), descr = item.Descr.In(language), imgPath = item.Picture, paymentType = ap > 0 ? "AP" : "CASH", ap, cash, cnt = 1, buyable = true };
    }
}
