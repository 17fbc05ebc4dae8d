namespace Server;

/// <summary>The shop of card packs.</summary>
static class CardPacks
{
    /// <summary>What missions count.</summary>
    internal const string Opened = "CARDPACK_BUY";
    const int shownPlayers = 60;

    /// <summary>What a club has bought, for packs that are rationed, and its mileage.</summary>
    public sealed class Book : MileageBook
    {
        /// <summary>By item id: in which day, week or season, and how often.</summary>
        public Dictionary<int, int[]> Bought = [];
    }

    static PackTable Table(Club club) => club.Tables.Read<PackTable>("packs");
    internal static bool IsPack(string itemAttrCode) => itemAttrCode.StartsWith("PACK_", StringComparison.Ordinal);

    static IEnumerable<PackOffer> Offers(Club club)
    {
        if (Lessons.HasPack(club) && Array.Find(Table(club).Packs, p => p.Tutorial) is { } rookie) yield return new(rookie.ItemId, rookie.Code, rookie, rookie.Cnt, null);
        foreach (var row in Table(club).Packs.Where(p => !p.Tutorial))
        {
            int id = row.ItemId;
            foreach (var code in Codes(club, row.Code))
            {
                if (row.Free is not null) yield return new(id, code, row, 1, null);
                yield return new(id + 1, code, row, 1, row.One[0]);
                yield return new(id + 2, code, row, 10, row.Ten[0]);
                id += 3;
            }
        }
    }

    static IEnumerable<string> Codes(Club club, string code) =>
        code.Contains("{club}") ? club.World.Clubs.Values.Where(c => c.Code == c.Today).Select(c => code.Replace("{club}", c.Code))
        : code.Contains("{year}") ? Enumerable.Range(World.FirstYear, World.LastYear - World.FirstYear + 1).Select(y => code.Replace("{year}", $"{y}")).Where(club.Tables.Item.ContainsKey).Reverse()
        : [code];

    internal static PackOffer? Find(Club club, int itemId) => Offers(club).FirstOrDefault(o => o.Id == itemId);
    internal static IEnumerable<PackOffer> Of(Club club, string code) => Offers(club).Where(o => o.Code == code);
    internal static PackTable.FreeRule? Free(Club club, string code) => Of(club, code).First().Row.Free;

    [Get("/cardPack")]
    public static object Show(Club club)
    {
        Lessons.Did(club, Lessons.Packs);
        return View(club);
    }

    static object View(Club club) => new
    {
        cardPacks = Offers(club).GroupBy(o => o.Row.Category).ToDictionary(g => g.Key, g => g.Select(o => new { item = View(club, o), monsterProb = SpecialDays.IsOn(club, SpecialDays.Monsters, o.Code), monsterProbRatio = 100 + SpecialDays.Percent(club, SpecialDays.Monsters, o.Code) })),
        mileageInfo = club.Part<Book>().View(club, Table(club).Mileage),
    };

    /// <summary>The best of those who may be inside: all of them would be thousands.</summary>
    [Get("/cardPack/packs/{itemAttrCode}/players")]
    public static object Players(Club club, string itemAttrCode)
    {
        Lessons.Did(club, Lessons.Pack);
        var draw = club.Tables.Item.TryGetValue(itemAttrCode, out var item) && item.Draw is { option: "" } ? DrawOf(club, item) : throw new Refusal("NOT_EXIST_ITEM");
        var best = Best(club, draw).ToList();
        return new
        {
            players = best.Select(c => club.View(new OwnCard { Id = c.Id, Skills = c.Kind == CardKind.Normal ? [] : [null, null, null] })),
            realRecords = best.Where(c => c.Kind == CardKind.Classic).Select(c => new RecordView(c, club.Server)), odds = draw.odds.Select(o => new { playerType = o.Key, prob = o.Value }),
        };
    }

    static IEnumerable<Card> Best(Club club, CardDraw draw)
    {
        var kinds = draw.odds.Keys.Select(k => club.CardsIn(draw, k[0]).OrderByDescending(c => c.Overall).ThenBy(c => c.Id)).ToList();
        // Some of every kind, so that nobody takes a rare one for the rule.
        return kinds.SelectMany(k => k.Take(shownPlayers / kinds.Count));
    }

    internal static object Buy(Club club, PackOffer offer, int salePrice)
    {
        if (salePrice >= 0 && salePrice != (offer.Price is { Code: Good.Ap or Good.Cash } price ? SpecialDays.Less(price.Count, Sale(club, offer)) : 0)) throw new Refusal("INVALID_SALE_PRICE");
        var reward = Open(club, offer);
        return new { item = View(club, offer), itemResultType = "PLAYER", result = reward, inventory = club.Inventory, team = club.Team };
    }

    /// <summary>Whether cash spent on packs collects no mileage until a reward is taken.</summary>
    internal static bool IsMileageFull(Club club) => club.Part<Book>().IsFull(Table(club).Mileage);

    /// <summary>Checks, charges and draws.</summary>
    internal static Reward Open(Club club, PackOffer offer)
    {
        club.Server.Feature = nameof(CardPacks);
        Count(club, offer);
        Scouting.NeedRoom(club, offer.Count);
        if (offer.Price is { } good) club.Charge(SpecialDays.Less(good, Sale(club, offer)));
        else offer.Row.Free?.Take(club);
        if (offer.Price is { Code: Good.Cash } cash) club.Part<Book>().Add(cash.Count, Table(club).Mileage);
        club.Did(Opened);
        return offer.Row.Tutorial ? OpenFirst(club, offer) : club.Open(new(offer.Code, offer.Count));
    }

    // The next lesson is about a starter who joins the line-up. Nobody may be there who plays for the club already: a person has one place.
    static Reward OpenFirst(Club club, PackOffer offer)
    {
        var item = club.Tables.Item[offer.Code];
        var (reward, draw) = (new Reward(), DrawOf(club, item));
        reward.Add(new(offer.Code, offer.Count), item, club.Profile.Language);
        for (int i = 1; i <= offer.Count; i++)
        {
            var people = club.Lineup.Cards.Select(c => club.World.Find(c.Id)!.Season.Person).ToHashSet();
            var next = new CardDraw { odds = draw.odds, least = draw.least, team = draw.team, players = i == offer.Count ? nameof(Position.SP) : "" };
            bool IsHere(Card card) => people.Contains(card.Season.Person);
            if (next.odds.Keys.Any(kind => Array.TrueForAll(club.CardsIn(next, kind[0]), IsHere))) next.team = "";            // nobody is left
            reward.playerGets.Add(club.Receive(club.Draw(next, isOut: IsHere)));
        }
        Lessons.Did(club, Lessons.Opened);
        return reward;
    }

    [Post("/cardPack/mileage")]
    public static object TakeMileage(Club club)
    {
        var reward = club.Part<Book>().Claim(club, Table(club).Mileage);
        return new { roster = club.Roster, reward, team = club.Team };
    }

    // Packs that are paid with an item are never on sale.
    static int Sale(Club club, PackOffer offer) => offer.Price is { Code: Good.Ap or Good.Cash } ? SpecialDays.Percent(club, offer.Code == LivePacks.Code ? SpecialDays.LivePacks : SpecialDays.Packs, offer.Code) : 0;

    /// <summary>What comes out of a pack today: on some days more monsters, in place of the most usual kind. The first pack has men of the club, who keep its deck whole.</summary>
    internal static CardDraw DrawOf(Club club, ItemInfo item)
    {
        const string monster = "M";
        var draw = item.Draw!;
        if (Array.Exists(Table(club).Packs, p => p.Tutorial && p.Code == item.Code)) return new() { odds = draw.odds, least = draw.least, team = club.Profile.Team };
        int percent = SpecialDays.Percent(club, SpecialDays.Monsters, item.Code);
        if (percent == 0 || !draw.odds.TryGetValue(monster, out var usual)) return draw;
        double more = usual * percent / 100;
        var most = draw.odds.MaxBy(o => o.Value).Key;
        return draw.With(draw.odds.ToDictionary(o => o.Key, o => o.Key == monster ? usual + more : o.Key == most ? o.Value - more : o.Value));
    }

    /// <summary>Whether any pack of the shop is cheaper today, the live one included.</summary>
    internal static bool HasSale(Club club) => SpecialDays.IsOn(club, SpecialDays.Packs) || SpecialDays.IsOn(club, SpecialDays.LivePacks);

    static void Count(Club club, PackOffer offer)
    {
        if (offer.Row.Limit.Code is null) return;
        int done = Bought(club, offer);
        if (done >= offer.Row.Limit.Count) throw new Refusal("EXCEED_PLAYER_PACK_LIMIT");
        club.Part<Book>().Bought[offer.Id] = [Period(club, offer), done + 1];
    }

    static int Bought(Club club, PackOffer offer) => club.Part<Book>().Bought.TryGetValue(offer.Id, out var bought) && bought[0] == Period(club, offer) ? bought[1] : 0;

    static int Period(Club club, PackOffer offer) => ServerClock.Period(offer.Row.Limit.Code, club.Now);

    static object View(Club club, PackOffer offer)
    {
        var (item, price, limit) = (club.Tables.Item[offer.Code], offer.Price, offer.Row.Limit);
        int sale = Sale(club, offer);
        string name = item.Name.In(club.Profile.Language), descr = item.Descr.In(club.Profile.Language);
        return new
        {
            itemId = offer.Id, itemAttrCode = offer.Code, itemAttrName = name, itemAttrDescr = descr, name, descr, imgPath = item.Picture, itemType = "PLAYER",
            paymentType = price is null ? "FREE" : price.Value.Code is Good.Ap or Good.Cash ? price.Value.Code : "ITEM_ATTR",
            ap = price is { Code: Good.Ap } ? price.Value.Count : 0, cash = price is { Code: Good.Cash } ? price.Value.Count : 0,
            paymentItem = price is { Code: not (Good.Ap or Good.Cash) } token ? new { itemAttrCode = token.Code, cnt = token.Count } : null,
            cnt = offer.Count, buyable = true, limitCntType = limit.Code ?? "UNLIMIT", buyCnt = limit.Code is null ? 0 : Bought(club, offer), limitCnt = limit.Count,
            hit = SpecialDays.IsOn(club, SpecialDays.HotPacks, offer.Code), @new = SpecialDays.IsOn(club, SpecialDays.NewPacks, offer.Code), sale = sale > 0, saleRatio = sale,
            freeTokenCode = price is null ? offer.Row.Free?.Token ?? "" : "",
        };
    }
}
