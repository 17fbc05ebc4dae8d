namespace Server;

/// <summary>What is sold for money: who may buy how much, and what a package pays at once, each day or for goals.</summary>
static class Packages
{
    const string weekly = "WEEKLY", monthly = "MONTHLY", cash = "cash", packages = "packages", purchases = "purchases";
    const string limited = "LIMIT", daily = "RETENTION", first = "TEAM_FIRST", firstOfMonth = "FIRST";

    static PackageTable Table(Club club) => club.Tables.Read<PackageTable>("packages");
    static PackageBook.Entry? Own(Club club, Product product) => club.Part<PackageBook>().Bought.GetValueOrDefault(product.ProductId);

    // ---- what may be bought

    /// <summary>All but those that a club can't have any more.</summary>
    static IEnumerable<Product> Shown(Club club) => Table(club).Packages.Where(p => p.Type != limited || IsOpen(club, p));

    public static bool IsAnyShown(Club club) => Shown(club).Any();

    static long End(Club club, Product product) => product.Type == limited ? ServerClock.Midnight(club.Profile.Founded, product.Days) : 0;

    static bool IsOpen(Club club, Product product) => product.Type switch
    {
        "" => true,
        limited => club.Now < End(club, product) && (Own(club, product)?.Count ?? 0) < product.Most,
        daily => Own(club, product) is not { } own || ServerClock.Day(club.Now) >= ServerClock.Day(own.Since) + product.Days,
        _ => Own(club, product) is null,
    };

    public static int CashPerWeek(Club club) => Table(club).Ration.CashPerWeek;

    /// <summary>What is left of the week's share.</summary>
    public static int CashLeft(Club club) => Math.Max(0, CashPerWeek(club) - club.Part<Purchases>().Of(cash, weekly, club.Now));

    /// <summary>Whether the week's share is large enough for any of the shop's cash.</summary>
    internal static bool IsCashLeft(Club club) => club.Tables.Products.Values.Any(p => p.Type == "" && !IsRationed(club, p));

    /// <summary>Whether the day brings more with any of the shop's cash. Where a first purchase has its own bonus, the day's doesn't count.</summary>
    internal static bool HasMoreCash(Club club) => club.Tables.Products.Values.Any(p => p.Type == "" && !IsRationed(club, p) && (SpecialDays.IsOn(club, SpecialDays.MileageBonus) || HasDayBonus(club, p)));

    static bool HasDayBonus(Club club, Product product) => Extra(product.Cash, SpecialDays.Percent(club, SpecialDays.CashBonus)) is > 0 and var extra && Bonus(club, product, extra).Cash == 0;

    /// <summary>Whether the club has had its share of the week.</summary>
    static bool IsRationed(Club club, Product product) =>
        product.Type == "" ? product.Cash > CashLeft(club) : club.Part<Purchases>().Of(packages, weekly, club.Now) >= Table(club).Ration.PackagesPerWeek;

    [Get("/products/{productId}/checkBuyable")]
    public static object CheckBuyable(Club club, string productId)
    {
        var product = club.Tables.Products.GetValueOrDefault(productId) ?? throw new Refusal("NOT_EXIST_PRODUCT");
        bool isRationed = IsRationed(club, product);
        return new { buyable = IsOpen(club, product) && !isRationed, rationed = isRationed, rationEndDate = ServerClock.WeekEnd(club.Now) };
    }

    // ---- what it pays

    /// <summary>It has been paid for, so nothing is refused any more. None when it is cash alone.</summary>
    public static Reward? Deliver(Club club, Product product, int count)
    {
        var done = club.Part<Purchases>();
        int extra = Extra(product.Cash, SpecialDays.PercentSeen(club, SpecialDays.CashBonus)), bonus = Bonus(club, product, extra) is { Cash: > 0 } firstBonus ? firstBonus.Cash : extra * count;
        club.Sell(product, count, Extra(product.Mileage, SpecialDays.PercentSeen(club, SpecialDays.MileageBonus)));
        if (product.Type == "") done.Add(purchases, monthly, club.Now);
        done.Add(product.Type == "" ? cash : packages, weekly, club.Now, (product.Type == "" ? product.Cash : 1) * count);
        if (bonus > 0) club.Pay(new Good(Good.Cash, bonus));
        if (product.Type == "") return null;
        var bought = club.Part<PackageBook>().Bought;
        if (!bought.TryGetValue(product.ProductId, out var own)) bought[product.ProductId] = own = new();
        (own.Count, own.Since, own.Days) = (own.Count + count, club.Now, 0);
        PayDays(club, product, own);
        return product.Goods.Length == 0 ? null : PostBox.Deliver(club, [.. Enumerable.Repeat(product.Goods, count).SelectMany(g => g)]);
    }

    /// <summary>Daily payments arrive in the post box, also for days on which nobody came.</summary>
    public static void Pass(Club club, long from, long until)
    {
        if (ServerClock.Day(from) == ServerClock.Day(until)) return;
        foreach (var product in Table(club).Packages)
            if (Own(club, product) is { } own) PayDays(club, product, own);
    }

    static void PayDays(Club club, Product product, PackageBook.Entry own)
    {
        if (product.Daily.Length == 0) return;
        int due = Math.Min(product.Days, ServerClock.Day(club.Now) - ServerClock.Day(own.Since) + 1);
        var text = Table(club).Day.Fill("days", LocalText.Same(product.Days));
        for (; own.Days < due; own.Days++) PostBox.Send(club, new Gift { Title = product.Name, Content = text.Fill(own.Days + 1), Goods = [.. product.Daily] });
    }

    [Post("/products/@special/{productAttrCode}/reward")]
    public static object ReceiveGoal(Club club, string productAttrCode, int rewardId)
    {
        var product = Array.Find(Table(club).Packages, p => p.ProductAttrCode == productAttrCode) ?? throw new Refusal("NOT_EXIST_PRODUCT");
        var goal = Array.Find(product.Goals, g => g.RewardId == rewardId) ?? throw new Refusal("CANNOT_RECV_REWARD");
        switch (StateOf(club, product, goal))
        {
            case "RECEIVED": throw new Refusal("ALREADY_RECV_REWARD");
            case "WAIT" or "REACHED": throw new Refusal("CANNOT_RECV_REWARD");
        }
        Scouting.NeedRoom(club, goal.Goods.Count(g => !club.NeedsChoice(g) && club.ItemOf(g.Code).Draw is not null));
        Own(club, product)!.Received.Add(rewardId);
        var reward = PostBox.Deliver(club, goal.Goods);
        return new { team = club.Team, roster = club.Roster, reward, specialProducts = Special(club) };
    }

    static string StateOf(Club club, Product product, Product.Goal goal) =>
        club.HighOverall < goal.Overall ? "WAIT" : Own(club, product) is not { } own ? "REACHED" : own.Received.Contains(goal.RewardId) ? "RECEIVED" : "REWARD";

    /// <summary>Whether their page has something new: a limited one that the player hasn't seen yet, or a goal's reward to take.</summary>
    public static bool IsAnyNew(Club club) => Table(club).Packages.Any(p => p.Goals.Any(g => StateOf(club, p, g) == "REWARD")
        || p.Type == limited && IsOpen(club, p) && !club.Part<PackageBook>().Seen.Contains(p.ProductId));

    // ---- how it is shown

    [Get("/products/@special")]
    public static object Special(Club club)
    {
        var shown = Shown(club).ToList();
        club.Part<PackageBook>().Seen.UnionWith(shown.Where(p => p.Type == limited).Select(p => p.ProductId));
        return shown.ConvertAll(p => View(club, p));
    }

    /// <summary>What a screen recommends now, and in how many seconds it may ask again: one offer a day wherever the player goes, and none twice within a week.</summary>
    [Get("/recommendProducts/{kind}")]
    public static object Recommend(Club club, string kind)
    {
        var rule = Table(club).Offers.GetValueOrDefault(kind) ?? new() { Hours = 24 };
        int seconds = rule.Hours * 3600;
        // The first offer is for clubs that never bought anything, the other one of the main screen for the rest.
        var offered = club.Part<PackageBook>().Offered;
        bool isMeant = offered.Values.All(t => ServerClock.Day(t) < ServerClock.Day(club.Now)) && club.Now >= club.Profile.Founded + rule.FromDay * ServerClock.OneDay && (kind is not ("NPU" or "RU") || kind == "RU" == club.Purse.Purchased);
        var product = isMeant ? rule.Products.Select(id => club.Tables.Products[id]).FirstOrDefault(p => IsOpen(club, p) && !IsRationed(club, p) && club.Now >= offered.GetValueOrDefault(p.ProductId) + 7 * ServerClock.OneDay) : null;
        if (product is not null) offered[product.ProductId] = club.Now;
        return new { defaultCoolTime = seconds, recommendProducts = product is null ? [] : new[] { new { coolTime = seconds, displayType = rule.Display, product = View(club, product) } } };
    }

    public static object View(Club club, Product product)
    {
        var language = club.Profile.Language;
        int extra = Extra(product.Cash, SpecialDays.Percent(club, SpecialDays.CashBonus)), mileage = SpecialDays.Percent(club, SpecialDays.MileageBonus);
        var (phase, amount) = Bonus(club, product, extra);
        return new
        {
            productId = product.ProductId, productAttrCode = product.ProductAttrCode, refName = product.ProductId, name = product.Name.In(language), descr = Contents(club, product),
            imgPath = $"shop/{product.Picture}.png", priceTag = product.DollarPrice, cash = product.Cash, mileage = product.Mileage, hit = product.Hit, firstBonus = amount > 0, firstBonusAmount = amount, buyPhase = phase,
            bonus = extra > 0 && amount == 0, bonusAmount = extra, bonusEndDate = SpecialDays.End(club, SpecialDays.CashBonus), existMileageBonus = mileage > 0, mileageBonusRatio = 100 + mileage,
            slot = product.Type == "" ? null : new { imgPath = $"shop/{product.Tab}.png", imgUrl = "", priority = product.Priority, npuPriority = product.NpuPriority },
            info = product.Type == "" ? null : Info(club, product), odds = Odds(club, product),
        };
    }

    // Of the cards that it holds.
    static IEnumerable<object> Odds(Club club, Product product) =>
        from good in product.Goods.Concat(product.Daily).Concat(product.Goals.SelectMany(g => g.Goods)).DistinctBy(g => g.Code)
        let item = club.ItemOf(good.Code)
        where item.Draw is not null
        from kind in CardPacks.DrawOf(club, item).odds
        select new { name = item.Name.In(club.Profile.Language), playerType = kind.Key, prob = kind.Value };

    // With all that is inside, but for goals, which tell themselves what they give.
    static string Contents(Club club, Product product)
    {
        var language = club.Profile.Language;
        var goods = product.Goods.Concat(product.Daily).Select(g => $"{club.ItemOf(g.Code).Name.In(language)} ×{g.Count:#,##0}");
        return string.Join('\n', goods.Prepend(product.Descr.In(language)));
    }

    static object Info(Club club, Product product)
    {
        var own = Own(club, product);
        return new
        {
            type = product.Type, title = product.Name.In(club.Profile.Language), endDate = End(club, product), buyable = IsOpen(club, product), packagesPerWeek = Table(club).Ration.PackagesPerWeek, rationEndDate = IsRationed(club, product) ? ServerClock.WeekEnd(club.Now) : 0, imgPath = $"shop/{product.Picture}.png", imgUrl = "",
            buyCnt = own?.Count ?? 0, maxBuyCnt = product.Most, receiveDay = own?.Days ?? 0, maxReceiveDay = product.Days,
            goals = product.Goals.Select(g => new
            {
                rewardId = g.RewardId, overall = g.Overall, status = StateOf(club, product, g),
                itemImgPath1 = club.PictureOf(g.Goods[0].Code), amount1 = g.Goods[0].Count, itemImgPath2 = club.PictureOf(g.Goods[1].Code), amount2 = g.Goods[1].Count,
                itemAttrCode1 = club.CodeOf(g.Goods[0]), itemAttrCode2 = club.CodeOf(g.Goods[1]),
            }),
        };
    }

    // Rounded down, unless less than a tenth is missing: so the client shows it.
    static int Extra(int amount, int percent) => (amount * percent + 10) / 100;

    // Of the first purchase, unless the day brings more. A package has no bonus, and leaves it to the first cash.
    static (string Phase, int Cash) Bonus(Club club, Product product, int extra)
    {
        if (product.Type != "") return ("", 0);
        bool hasOnlyPackages = club.Part<PackageBook>().Bought.Count > 0 && !club.Part<Purchases>().Done.ContainsKey(cash);
        var phase = !club.Purse.Purchased || hasOnlyPackages ? first : club.Part<Purchases>().Of(purchases, monthly, club.Now) == 0 ? firstOfMonth : "";
        return Table(club).FirstBonus.GetValueOrDefault(phase) is var bonus && bonus > extra ? (phase, bonus) : ("", 0);
    }
}
