namespace Game;

/// <summary>Something that the shop sells for money.</summary>
public sealed class Product(JsonNode? data) : ShopItem(data)
{
    public const string BONUSTYPE_REAL_FIRST = "realFirst", BONUSTYPE_MONTH_FIRST = "monthFirst", BONUSTYPE_BONUS = "bonus",
        CATEGORY_LIMIT = "LIMIT", CATEGORY_RETENTION = "RETENTION", CATEGORY_GROWTH = "GROWTH", TEAM_FIRST = "TEAM_FIRST", FIRST = "FIRST";
    const int NoBonus = 100;                    // percent of the mileage

    public readonly string productId = JsonUtils.GetString(data, "productId"), priceTag = JsonUtils.GetString(data, "priceTag");
    public readonly int cash = JsonUtils.GetInt(data, "cash");
    public readonly bool isFirstBonus = JsonUtils.GetBool(data, "firstBonus");
    public readonly int firstBonusAmount = JsonUtils.GetBool(data, "firstBonus") ? JsonUtils.GetInt(data, "firstBonusAmount") : 0;
    public readonly string buyPhase = JsonUtils.GetString(data, "buyPhase");
    public readonly int mileage = JsonUtils.GetInt(data, "mileage");
    public readonly bool existMileageBonus = JsonUtils.GetBool(data, "existMileageBonus");
    /// <summary>In percent of the mileage: 150 gives half as much again.</summary>
    public readonly int mileageBonusRatio = JsonUtils.GetInt(data, "mileageBonusRatio");
    public readonly bool isHit = JsonUtils.GetBool(data, "hit");
    public readonly string productAttrCode = JsonUtils.GetString(data, "productAttrCode"), refName = JsonUtils.GetText(data, "refName");
    /// <summary>Of the cards inside.</summary>
    public readonly List<PackOdds> odds = JsonUtils.GetList(data, "odds", o => new PackOdds(o));
    public readonly ProductAttrInfo? info = JsonUtils.GetNode(data, "info") is { } i ? new(i) : null;
    public readonly ProductSlot? slot = JsonUtils.GetNode(data, "slot") is { } s ? new(s) : null;

    /// <summary>A new club's package that can't be had any more.</summary>
    public bool IsOver => info is { endDate: > 0 and var end } && KivUtils.IsEndRemainTime(end);

    public static List<Product> getList(JsonNode? products) => JsonUtils.GetList(products, p => new Product(p));

    public float GetMaileageBonusRatio() => mileageBonusRatio > NoBonus ? (mileageBonusRatio - NoBonus) * .01f : 0;

    /// <summary>The extra mileage: rounded down, unless it lacks less than a tenth to the next point.</summary>
    public int GetBonus()
    {
        float bonus = GetMaileageBonusRatio() * mileage;
        return (int)(bonus * 10) % 10 == 9 ? (int)MathF.Round(bonus) : (int)bonus;
    }

    public string GetBonusType() => this switch
    {
        { isFirstBonus: true, buyPhase: TEAM_FIRST } => BONUSTYPE_REAL_FIRST,
        { isFirstBonus: true, buyPhase: FIRST } => BONUSTYPE_MONTH_FIRST,
        { isBonus: true } when GameData.Instance.ServerTime < (long)bonusEndDate => BONUSTYPE_BONUS,
        _ => "",
    };
}
