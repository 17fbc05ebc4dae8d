namespace Server;

/// <summary>Something the shop sells for points or cash. Badges have names of their own, all else is an item.</summary>
public sealed record Offer(int itemId, string shop, string itemAttrCode, int cnt = 1, int ap = 0, int cash = 0, string type = "", int grade = 0, bool hit = false, bool @new = false,
    Good limit = default, LocalText name = default, LocalText descr = default, Dictionary<string, int>? stats = null, bool largerTank = false)
{
    const string Several = "CNT_CTL", BadgePage = "BADGE";

    internal bool IsBadge => shop == BadgePage;
    /// <summary>Sold where energy or tickets are missing.</summary>
    internal bool IsRefill => shop.StartsWith("ENERGY", StringComparison.Ordinal) || shop == "TICKET";
    internal bool IsSoldInNumbers => type == Several;
    /// <summary>DAILY, WEEKLY, MONTHLY or UNLIMIT.</summary>
    internal string LimitType => limit.Code ?? "UNLIMIT";

    /// <summary>Several cost as many times the price of one.</summary>
    internal Good Price(Club club, int count = 1) => ap > 0 ? new(Good.Ap, ap * count) : new(Good.Cash, SpecialDays.Less(cash, Sale(club)) * count);

    internal int Bought(Club club) => limit.Code is null ? 0 : club.Part<Purchases>().Of($"{itemId}", limit.Code, club.Now);

    internal bool IsSoldOut(Club club) => limit.Code is not null && Bought(club) >= limit.Count;

    internal object View(Club club)
    {
        var language = club.Profile.Language;
        var item = IsBadge ? null : club.ItemOf(itemAttrCode);
        int sale = Sale(club), extra = Extra(club);
        return new
        {
            itemId, itemAttrCode, name = (item?.Name ?? name).In(language) + (cnt > 1 ? $" ×{cnt:#,##0}" : ""), descr = Describe(club, item), imgPath = item?.Picture ?? $"badge/{itemAttrCode.ToUpperInvariant()}.png",
            paymentType = ap > 0 ? "AP" : "CASH", ap, cash, cnt, buyable = IsOpen(club), hit, @new = IsNew(club), itemType = type, gradeName = grade > 0 ? LeagueGrades.Name(grade, language) : "",
            sale = sale > 0, saleRatio = sale, limitCntType = LimitType, buyCnt = IsOwned(club) ? 1 : Bought(club), limitCnt = limit.Count,
            sellingEndDate = SpecialDays.End(club, SpecialDays.Offers, itemAttrCode), bonus = extra > 0, bonusAmount = extra, bonusEndDate = extra > 0 ? SpecialDays.End(club, SpecialDays.Extras, itemAttrCode) : 0,
        };
    }

    // What a club has already isn't locked again when it moves down.
    bool IsOpen(Club club) => (club.Profile.Grade >= grade || IsOwned(club)) && (!largerTank || club.Purse.Energy.ExtendTime > club.Now);

    /// <summary>Nobody needs a badge twice, nor a piece of equipment: one is for the whole club.</summary>
    bool IsOwned(Club club) => IsBadge ? club.Purse.Badges.Contains(itemAttrCode) : stats is not null && club.Purse.Items.ContainsKey(itemAttrCode);

    /// <summary>Badges are news on their days, to whoever lacks them.</summary>
    internal bool IsNew(Club club) => @new || IsBadge && !IsOwned(club) && SpecialDays.IsOn(club, SpecialDays.NewBadges, itemAttrCode);

    string Describe(Club club, ItemInfo? item)
    {
        var (table, language) = (Shop.Table(club), club.Profile.Language);
        if (stats is null)
        {
            string text = (item?.Descr ?? descr).In(language);
            return IsBadge && !IsOwned(club) && Badges.Way(club, itemAttrCode) is { } way ? $"{text}\n{table.BadgeWay.Fill(way).In(language)}" : text;
        }
        // The first rating is the fielders', the other the pitchers'.
        return table.Worn.Fill("fielder", table.Ratings[stats.Keys.First()]).Fill("pitcher", table.Ratings[stats.Keys.Last()]).Fill(stats.Values.First()).In(language);
    }

    int Sale(Club club) => ap > 0 ? 0 : SpecialDays.Percent(club, SpecialDays.Shop, itemAttrCode);

    /// <summary>How many come on top today.</summary>
    internal int Extra(Club club) => cnt * SpecialDays.Percent(club, SpecialDays.Extras, itemAttrCode) / 100;
}
