namespace Server;

/// <summary>The inventory: looking, using and refilling.</summary>
static class Items
{
    [Get("/teams/@me/inventory")]
    public static object Show(Club club) => new { inventory = club.Inventory };

    [Get("/teams/@me/cash")]
    public static object Cash(Club club) => new { freeCash = club.Purse.FreeCash, paidCash = club.Purse.PaidCash };

    [Get("/teams/@me/refill/energy")]
    public static object Energy(Club club) => new { energyItems = club.RefillOffer("ENERGY") };

    [Get("/teams/@me/refill/ticket")]
    public static object Ticket(Club club) => new { ticketItems = club.RefillOffer("TICKET") };

    [Post("/teams/@me/inventory/{itemAttrCode}")]
    public static object Use(Club club, string itemAttrCode)
    {
        if (!club.Tables.Item.TryGetValue(itemAttrCode, out var item) || item.Category != "PLAY_USE") throw new Refusal("NOT_EXIST_TEAM_ITEM");
        club.Charge(new Good(itemAttrCode));
        var reward = Consume(club, item);
        return new { team = club.Team, itemResultType = "", result = reward.content, inventory = club.Inventory };
    }

    /// <summary>What using one does.</summary>
    internal static Reward Consume(Club club, ItemInfo item)
    {
        if (item.Days > 0) Extend(club, item.Days);
        return club.Pay(item.Use);
    }

    [Post("/items/{itemId}/buy")]
    public static object Buy(Club club, int itemId, int cnt = 1, int salePrice = -1)
    {
        if (CardPacks.Find(club, itemId) is { } pack) return CardPacks.Buy(club, pack, salePrice);
        if (!club.Tables.Offers.TryGetValue(itemId, out var offer)) throw new Refusal("NOT_EXIST_PRODUCT");
        return Shop.Buy(club, offer, cnt, salePrice);
    }

    // A larger tank for some days, on top of what is left of the last one. Clocks round down: a minute more, and they begin with the days that were bought.
    // They also read 3 days until the fourth is reached, which is the limit.
    static void Extend(Club club, int days)
    {
        var energy = club.Purse.Energy;
        long limit = club.Constants.GetProperty("remainEnergyExtendTimeLimit").GetInt32() * 1000L, start = Math.Max(energy.ExtendTime, club.Now + 60_000);
        if (start - club.Now >= limit) throw new Refusal("CANNOT_EXTEND_MAX_ENERGY", new { limitDays = (limit - 1) / ServerClock.OneDay });
        energy.ExtendTime = start + days * ServerClock.OneDay;
        energy.Add(0, club.Now);
    }
}
