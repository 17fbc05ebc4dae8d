using Server;

namespace Tests;

public class SpecialDayTests
{
    static void GoTo(ServerHost host, int day, int hour = 12) => host.Clock.Set(new(2026, 6, day, hour, 0, 0, TimeSpan.FromHours(9)));

    static int Money(ServerHost host) => host.Server.With(host.Club, club => club.Count(Good.Ap) + club.Count(Good.Cash));

    static int Monster(Club club)
    {
        var card = club.World.Cards(CardKind.Monster).First(c => !c.IsPitcher && club.Lineup.Find(c.Id) is null);
        club.Receive(card);
        club.Lineup.Find(card.Id)!.Lv = 20;
        return card.Id;
    }

    [Fact]
    public async Task A_feature_has_one_occasion_a_week_and_nothing_is_more_than_30_percent_off()
    {
        await using var host = await ServerHost.WithClub();
        string[] gains = [SpecialDays.Monsters, SpecialDays.MileageBonus, SpecialDays.CashBonus, SpecialDays.Extras];
        var features = typeof(SpecialDays).GetFields().Where(f => f.IsLiteral).Select(f => (string)f.GetRawConstantValue()!).ToList();
        var occasions = new HashSet<(string Feature, int Week, long End)>();
        for (int day = 0; day < 730; day++)
        {
            host.Clock.Advance(TimeSpan.FromDays(1));
            host.Server.With(host.Club, club =>
            {
                foreach (var feature in features.Where(f => SpecialDays.IsOn(club, f)))
                {
                    Assert.True(gains.Contains(feature) || SpecialDays.Percent(club, feature) is >= 0 and <= 30, feature);
                    Assert.Equal(0, SpecialDays.Percent(club, SpecialDays.Packs, ClassicPacks.First));
                    occasions.Add((feature, ServerClock.Week(club.Now), SpecialDays.End(club, feature)));
                }
                return true;
            });
        }
        Assert.DoesNotContain(occasions.CountBy(o => (o.Feature, o.Week)), o => o.Value > 1);
        Assert.Empty(features.Except(occasions.Select(o => o.Feature)));
    }

    /// <summary>What is on sale on which day of June, where its price or reduction is told, and how it is bought.</summary>
    public static TheoryData<int, string, string, string, int> Sales => new()
    {
        { 1, "/instruct", "trainingSaleRatio", "/instruct/players/{0}/reset", 1500 },
        { 2, "/previewScout", "1.salePrice", "/previewScout/packs/3901", 13500 },
        { 2, "/cardPack", "cardPacks.CARDPACK_LIVE.2.item.saleRatio", "/items/3802/buy", 27000 },
        { 4, "/specialScoutingReport", "saleRatio", "/specialScoutingReport/refresh?fielder=1&pitcher=1&al=1&nl=1&cost=1", 50 },
        { 6, "/rosterEvents", "skillChangeSale.ratio", "/roster/{0}/skills/1?ticketNo=0", 12 },
        { 8, "/cardPack", "cardPacks.CARDPACK_SPECIAL.1.item.saleRatio", "/items/3102/buy", 108000 },
        { 10, "/rosterEvents", "upgradeSale.ratio", "/roster/{0}/upgrade?useTicket=false&ticketNo=0", 75 },
    };

    [Theory, MemberData(nameof(Sales))]
    public async Task A_price_is_charged_as_it_is_shown_until_the_day_ends(int day, string screen, string told, string command, int price)
    {
        await using var host = await ServerHost.WithClub();
        int card = host.Server.With(host.Club, club =>
        {
            club.Pay([new(Good.Ap, 5_000_000), new(Good.Cash, 50_000)]);
            return Monster(club);
        });
        async Task<int> Pay()
        {
            host.Server.With(host.Club, club => club.Lineup.Find(card)!.Instructed = [1, 0, 0, 0, 0]);
            var parts = string.Format(command, card).Split('?');
            int before = Money(host);
            await host.Post(parts[0], parts.Length == 1 ? [] : [.. parts[1].Split('&').Select(f => f.Split('=')).Select(f => (f[0], f[1]))]);
            return before - Money(host);
        }
        async Task<int> Shown() => told.Split('.').Aggregate<string, JsonNode?>(await host.Get(screen), (node, part) => int.TryParse(part, out var index) ? node?[index] : node?[part]) is { } value ? (int)value : 0;

        host.Clock.Set(new(2026, 6, day, 23, 59, 30, TimeSpan.FromHours(9)));
        await host.Post("/specialScoutingReport/refresh", [.. "fielder pitcher al nl cost".Split(' ').Select(f => (f, "1"))]);           // the free one
        await host.Post($"/roster/{card}/skills/1", ("ticketNo", "0"));                                                                 // likewise
        int shown = await Shown(), reduced = shown > 100 ? shown : (100 - shown) * price / 100;
        Assert.InRange(reduced, price * 7 / 10, price - 1);
        Assert.Equal(reduced, await Pay());
        host.Clock.Advance(TimeSpan.FromMinutes(2));
        Assert.Equal(price, await Pay());
    }

    [Fact]
    public async Task A_report_on_sale_brings_as_much_mileage_as_on_other_days()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Cash, 100)));
        GoTo(host, 4);
        async Task<JsonNode> Send() => (await host.Post("/specialScoutingReport/refresh", [.. "fielder pitcher al nl cost".Split(' ').Select(f => (f, "1"))]))["report"]!;
        Assert.Equal(0, (int)(await Send())["mileageInfo"]!["mileage"]!);              // the free one
        Assert.Equal(50, (int)(await Send())["mileageInfo"]!["mileage"]!);
    }

    [Fact]
    public async Task On_the_monsters_day_the_odds_that_are_told_are_drawn()
    {
        await using var host = await ServerHost.WithClub();
        GoTo(host, 14);
        var odds = (await host.Get("/cardPack/packs/PACK_TEAM_BAL/players"))["odds"]!.AsArray().ToDictionary(o => (string)o!["playerType"]!, o => (double)o!["prob"]!);
        Assert.Equal((10, 100), (odds["M"], Math.Round(odds.Values.Sum(), 6)));
        int monsters = host.Server.With(host.Club, club => Enumerable.Range(0, 2000).Count(_ =>
        {
            var get = club.Pay(new Good("PACK_TEAM_BAL")).playerGets[0];
            club.Lineup.Cards.RemoveAll(c => !club.Lineup.First.Contains(c.Id));
            return get.Card.Kind == CardKind.Monster;
        }));
        ScoutingTests.Agree("monsters", odds["M"], monsters, 2000);
    }

    [Fact]
    public async Task The_shop_adds_what_its_days_promise_and_sells_some_goods_on_them_only()
    {
        await using var host = await ServerHost.WithClub();
        int Count(string code) => host.Server.With(host.Club, club => club.Count(code));
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Cash, 1000)));
        GoTo(host, 11);                                                                // a Thursday
        int ap = Count(Good.Ap);
        await host.Post("/items/400/buy");
        Assert.Equal(5500, Count(Good.Ap) - ap);
        Assert.Equal("NOT_EXIST_PRODUCT", (await host.Refused("/items/425/buy")).Code);
        GoTo(host, 13);
        Assert.Equal(ServerClock.WeekEnd(host.Clock.Now), (long)(await host.Get("/shop"))["items"]!["TEAM"]!.AsArray().First(i => (int)i!["itemId"]! == 425)!["sellingEndDate"]!);
        await host.Post("/items/425/buy");

        host.Server.With(host.Club, club =>
        {
            var product = club.Tables.Products["cash_320"];
            (club.Purse.Purchased, int mileage) = (true, club.Purse.Mileage);
            club.Part<Purchases>().Add("purchases", "MONTHLY", club.Now);
            host.Clock.Advance(TimeSpan.FromDays(2));                                  // the 15th
            Packages.Deliver(club, product, 1);
            Assert.Equal(mileage + 39, club.Purse.Mileage);
            host.Clock.Advance(TimeSpan.FromDays(1));
            int cash = club.Count(Good.Cash);
            Packages.Deliver(club, product, 1);
            Assert.Equal(cash + 352, club.Count(Good.Cash));
            return true;
        });
    }
}
