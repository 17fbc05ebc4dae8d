namespace Game;

/// <summary>All that the shop offers.</summary>
public sealed class ShopData
{
    public readonly Dictionary<string, List<Item>> items;
    public readonly List<Product> products;
    public readonly List<Banner> banners;
    public List<MileageItem> mileageItems;
    public Ezone? ezone;
    public int mileage;
    /// <summary>How much cash the shop sells in a week, 0 without a limit, and what is left of it.</summary>
    public readonly int cashPerWeek, cashLeft;
    /// <summary>When the next week begins.</summary>
    public readonly ulong cashEndDate;
    public readonly bool isOfferwallVisible, taxInclusive;
    public readonly string policyUrl;

    public ShopData(JsonNode? data)
    {
        items = Item.getList(JsonUtils.GetNode(data, "items"));
        products = Product.getList(JsonUtils.GetNode(data, "products"));
        mileageItems = MileageItem.getList(JsonUtils.GetNode(data, "mileageItems"));
        banners = JsonUtils.GetList(data, "banners", b => new Banner(b));
        ezone = JsonUtils.GetNode(data, "ezone") is { } zone ? new(zone) : null;
        mileage = JsonUtils.GetInt(data, "mileage");
        (cashPerWeek, cashLeft, cashEndDate) = (JsonUtils.GetInt(data, "cashPerWeek"), JsonUtils.GetInt(data, "cashLeft"), JsonUtils.GetULong(data, "cashEndDate"));
        (isOfferwallVisible, taxInclusive) = (JsonUtils.GetBool(data, "offerwallVisible"), JsonUtils.GetBool(data, "taxInclusive"));
        policyUrl = JsonUtils.GetText(data, "policyUrl");
        InAppManager.Instance.SetTaxInclusive(taxInclusive);
    }

    public List<Item> In(string category) => items.GetValueOrDefault(category) ?? [];
    public bool isExistInAppEvent() => products.Exists(p => IsThere(p) && (p.existMileageBonus || p.isBonus));
    /// <summary>The week's share is large enough for it.</summary>
    public bool IsThere(Product product) => cashPerWeek == 0 || product.cash <= cashLeft;
    public bool isExistNewBadge() => In("BADGE").Exists(i => i.isNew);
    public bool isSaleItem() => items.Values.Any(category => category.Exists(i => i.isSale));
}
