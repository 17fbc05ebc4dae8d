namespace Server;

/// <summary>The shop's answer for all its pages, and what it sells for points and cash.</summary>
static class Shop
{
    const string LargerRoster = "EXTEND_ROSTER";
    const int RosterPlaces = 20;

    internal static ShopTable Table(Club club) => club.Tables.Read<ShopTable>("shop");

    [Get("/shop")]
    public static object Show(Club club) => new
    {
        items = new { TEAM = Offers(club, "TEAM"), EQUIPMENT = Offers(club, "EQUIPMENT"), BADGE = Offers(club, "BADGE") },
        products = club.Tables.Products.Values.Where(p => p.Type == "").Select(p => Packages.View(club, p)),
        cashPerWeek = Packages.CashPerWeek(club), cashLeft = Packages.CashLeft(club), cashEndDate = ServerClock.WeekEnd(club.Now),
        mileageItems = MileageShop.View(club), mileage = club.Purse.Mileage, ezone = ExcitingZone.View(club),
        banners = Table(club).Banners.Select(b => new
        {
            name = b.Name.In(club.Profile.Language), link = b.Link, imgUrl = $"/shop/window-{b.Picture}.png", priority = b.Priority, npuPriority = b.NpuPriority, productAttrCode = b.Code,
        }),
        taxInclusive = true, offerwallVisible = true, policyUrl = "",
    };

    internal static object[] Offers(Club club, string shop) => [.. club.Tables.Offers.Values.Where(o => o.shop == shop && SpecialDays.IsSold(club, o.itemAttrCode)).Select(o => o.View(club))];

    /// <summary>Whether the club can still buy points today.</summary>
    internal static bool IsApLeft(Club club) => club.Tables.Offers.Values.Any(o => o.itemAttrCode == Good.Ap && !o.IsSoldOut(club));

    /// <summary>The mark of the shop on the main screen.</summary>
    public static string Status(Club club) => SpecialDays.IsOn(club, SpecialDays.Shop) || Packages.HasMoreCash(club) || club.Tables.Offers.Values.Any(o => o.Extra(club) > 0 && !o.IsSoldOut(club)) ? "EVENT" : LiveEvents.IsZoneOn(club) && !ExcitingZone.IsUsedUp(club) ? "EZONE" : club.Tables.Offers.Values.Any(o => o.IsBadge && o.IsNew(club)) ? "NEW" : "";

    /// <summary>The price is the table's; who saw another one is asked to look again.</summary>
    public static object Buy(Club club, Offer offer, int count, int salePrice)
    {
        if (count is < 1 or > 99 || count > 1 && !offer.IsSoldInNumbers || club.Profile.Grade < offer.grade) throw new Refusal("INVALID_REQUEST");
        if (!SpecialDays.IsSold(club, offer.itemAttrCode)) throw new Refusal("NOT_EXIST_PRODUCT");
        if (salePrice >= 0 && salePrice != offer.Price(club).Count) throw new Refusal("INVALID_SALE_PRICE");
        if (offer.limit.Code is { } limit)
        {
            if (offer.Bought(club) + count > offer.limit.Count) throw new Refusal("EXCEED_SHOP_ITEM_LIMIT");
            club.Part<Purchases>().Add($"{offer.itemId}", limit, club.Now, count);
        }
        club.Server.Feature = offer.shop;
        club.Charge(offer.Price(club, count));
        var reward = Hand(club, offer, count);
        return new { team = club.Team, item = offer.View(club), itemResultType = "", result = reward?.content ?? "", reward, inventory = club.Inventory };
    }

    // Refills work at once. What comes out of a box is told.
    static Reward? Hand(Club club, Offer offer, int count)
    {
        if (offer.IsBadge)
        {
            if (!Badges.Win(club, offer.itemAttrCode)) throw new Refusal("DUPLICATE_TEAM_BADGE");
            return null;
        }
        if (offer.itemAttrCode == LargerRoster)
        {
            int most = club.Constants.GetProperty("maxRoster").GetInt32();
            if (club.Lineup.Limit + RosterPlaces > most) throw new Refusal("EXCEED_EXTEND_ROSTER", new { maxCnt = most });
            club.Lineup.Limit += RosterPlaces;
            return null;
        }
        var good = new Good(offer.itemAttrCode, (offer.cnt + offer.Extra(club)) * count);
        var item = club.ItemOf(good.Code);
        if (offer.IsRefill)
        {
            Items.Consume(club, item);
            return null;
        }
        if (item.Code == good.Code && club.Count(good.Code) + good.Count > ItemInfo.MostOwned) throw new Refusal("EXCEED_MAX_TEAM_ITEM_CNT", new { maxCnt = ItemInfo.MostOwned });
        var reward = club.Pay(good);
        return item.Category == "DRAW" ? reward : null;
    }
}
