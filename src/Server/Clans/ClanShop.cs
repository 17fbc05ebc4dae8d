namespace Server;

/// <summary>The clan's shop: new goods every Monday, for clan points.</summary>
static class ClanShop
{
    // The players' numbers come after the items'.
    const int players = 100;

    [Get("/clan/shop")]
    public static object Show(Club club)
    {
        var (clan, shop, language) = (Clans.Of(club), Clans.Table(club.Server).Shop, club.Profile.Language);
        var ties = Week(club);
        int activity = clan?.Activity ?? 0, week = ServerClock.Week(club.Now);
        return new
        {
            available = true, joined = clan is not null, endDate = ServerClock.WeekEnd(club.Now), cp = club.Count(Good.ClanPoint), maxCp = shop.MaxCp, version = 3,
            items = shop.Items.Select((row, i) =>
            {
                var item = club.Tables.Item[row.ItemAttrCode];
                return new
                {
                    dateId = week, slotNo = i + 1, name = item.Named(row.Cnt, language), descr = item.Descr.In(language), imgPath = item.Picture,
                    price = row.Ap > 0 ? row.Ap : row.Cp, paymentType = row.Ap > 0 ? Good.Ap : Good.ClanPoint, buyable = clan is not null && ties.Bought.GetValueOrDefault(i + 1) < row.Limit,
                    boughtCnt = ties.Bought.GetValueOrDefault(i + 1), limitCnt = row.Limit,
                };
            }),
            players = shop.Players.Select((row, i) =>
            {
                var stage = Clans.Table(club.Server).Activity.Stages.FirstOrDefault(s => s.Lv == row.Cond);
                bool isBought = ties.Bought.ContainsKey(players + row.SlotNo);
                return new
                {
                    dateId = week, slotNo = row.SlotNo, price = row.Cp, paymentType = Good.ClanPoint, owned = club.Lineup.Find(ties.Offers[i]) is not null, wish = Wishes.Has(club, ties.Offers[i]),
                    soldOut = isBought, buyable = !isBought && club.Count(Good.ClanPoint) >= row.Cp, player = new CardView(club.World.Find(ties.Offers[i])!, new() { Id = ties.Offers[i] }, club.Server, language),
                    cond = stage is null || activity >= stage.Point ? null : new { lv = stage.Lv, currPoint = activity, totalPoint = stage.Point },
                };
            }),
        };
    }

    static ClanTies Week(Club club)
    {
        var ties = club.Part<ClanTies>();
        if (ties.ShopWeek == ServerClock.Week(club.Now)) return ties;
        (ties.ShopWeek, ties.Bought, ties.Offers) = (ServerClock.Week(club.Now), [], []);
        foreach (var rule in Clans.Table(club.Server).Shop.Players) ties.Offers.Add(club.DrawFor(ties.Offers, new() { odds = rule.Odds, least = rule.Least }).Id);
        return ties;
    }

    [Post("/clan/shop/items/{dateId}/{slotNo}")]
    public static object BuyItem(Club club, int dateId, int slotNo)
    {
        var shop = Clans.Table(club.Server).Shop;
        if (slotNo < 1 || slotNo > shop.Items.Length) throw new Refusal("INVALID_REQUEST");
        var row = shop.Items[slotNo - 1];
        Buy(club, dateId, slotNo, row.Limit, row.Ap > 0 ? new(Good.Ap, row.Ap) : new(Good.ClanPoint, row.Cp), "CANNOT_BUY_CLAN_SHOP_ITEM");
        var reward = club.Pay(new Good(row.ItemAttrCode, row.Cnt));
        return new { reward, team = club.Team };
    }

    [Post("/clan/shop/players/{dateId}/{slotNo}")]
    public static object BuyPlayer(Club club, int dateId, int slotNo)
    {
        var table = Clans.Table(club.Server);
        int place = Array.FindIndex(table.Shop.Players, p => p.SlotNo == slotNo);
        if (place < 0) throw new Refusal("INVALID_REQUEST");
        var row = table.Shop.Players[place];
        CheckWeek(club, dateId);
        if (table.Activity.Stages.FirstOrDefault(s => s.Lv == row.Cond) is { } stage && Clans.Own(club).Activity < stage.Point) throw new Refusal("CANNOT_BUY_CLAN_SHOP_PLAYER");
        int card = Week(club).Offers[place];
        club.NeedGrowth(card);
        Buy(club, dateId, players + slotNo, 1, new(Good.ClanPoint, row.Cp), "CANNOT_BUY_CLAN_SHOP_PLAYER");
        var playerGet = club.Receive(club.World.Find(card)!);
        return new { playerGet, roster = club.Roster, team = club.Team };
    }

    static void CheckWeek(Club club, int dateId)
    {
        Clans.Own(club);
        if (dateId != ServerClock.Week(club.Now)) throw new Refusal("CLAN_SHOP_EXPIRED");
    }

    static void Buy(Club club, int dateId, int no, int limit, Good price, string refusal)
    {
        CheckWeek(club, dateId);
        var bought = Week(club).Bought;
        if (bought.GetValueOrDefault(no) >= limit || price.Code == Good.ClanPoint && club.Count(price.Code) < price.Count) throw new Refusal(refusal);
        club.Charge(price);
        bought[no] = bought.GetValueOrDefault(no) + 1;
    }
}
