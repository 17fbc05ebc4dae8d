using Server;

namespace Tests;

public class LedgerTests
{
    [Fact]
    public async Task A_refusal_changes_nothing_and_names_what_is_missing()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Ap, 100)));
        var before = host.Server.With(host.Club, club => club.Purse.Ap);
        Assert.Throws<Refusal>(() => host.Server.With<int>(host.Club, club =>
        {
            club.Charge(new Good(Good.Ap, 100));
            club.Charge(new Good(Good.Cash, 1_000_000));
            return 0;
        }));
        Assert.Equal(before, host.Server.With(host.Club, club => club.Purse.Ap));

        host.Server.With(host.Club, club => club.Purse.FreeCash = 0);
        Assert.Equal("NOT_ENOUGH_CASH", (await host.Refused("/items/101/buy")).Code);
        Assert.Equal("INVALID_SALE_PRICE", (await host.Refused("/items/101/buy", ("salePrice", "0"))).Code);
        var short_ = Assert.Throws<Refusal>(() => host.Server.With<int>(host.Club, club => { club.Charge(new Good(Good.Energy, 21)); return 0; }));
        Assert.Equal("NOT_ENOUGH_ENERGY", short_.Code);
    }

    [Fact]
    public async Task The_ledger_tells_which_feature_paid_and_charged()
    {
        await using var host = await ServerHost.WithClub();
        var start = host.Server.Look(host.Club, club => (Sum: club.Purse.Ap, Founding: club.Part<Ledger>().Got[Good.Ap]["Founding"]));
        Assert.Equal(start.Sum, start.Founding);
        await host.Post("/items/403/buy");                          // in the shop, and a pack that is bought the same way
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Ap, 10_000)));
        await host.Post("/items/3001/buy");
        await host.Post("/gifts/@all");
        var (got, given, left) = host.Server.Look(host.Club, club => (club.Part<Ledger>().Got[Good.Ap], club.Part<Ledger>().Given[Good.Ap], club.Purse.Ap));
        Assert.Equal((3600, 2500), (given["TEAM"], given["CardPacks"]));
        Assert.Equal(start.Founding + 3000, got["Founding"]);       // a gift, paid in the name of who sent it
        Assert.Equal(left, got.Values.Sum() - given.Values.Sum());

        await host.Post("/leagues/@current/proceed");
        await host.Post("/leagues/@current/play", ("playForce", "true"));
        host.Clock.Advance(TimeSpan.FromHours(2));
        host.Server.With(host.Club, club => club.Pay(new Good("TRAIT_BOX_TH"), new Good(Good.ClanPoint, 1_000_000), new Good("EVT_PLAYER_S")));
        host.Server.Look(host.Club, club =>
        {
            string[] all = [Good.Ap, Good.Cash, Good.Energy, Good.Ticket, .. club.Purse.Items.Keys];
            Assert.Equal(all.Select(code => (code, club.Count(code))), all.Select(code => (code, club.Part<Ledger>().Left(code))));
            return 0;
        });
    }

    // Count, maximum, period in seconds, how long the clock has run, and what is left of a raise of 5 that ended: the count, and the time of the running period.
    [Theory]
    [InlineData(5, 10, 300, 900_000, 0, 8, 0)]
    [InlineData(5, 10, 300, 899_999, 0, 7, 299_999)]
    [InlineData(9, 10, 300, 3_000_000, 0, 10, -1)]
    [InlineData(12, 10, 300, 1000, 0, 12, -1)]
    [InlineData(5, 10, 300, -9_000_000, 0, 5, 0)]                   // the machine's clock was set back
    [InlineData(6, 10, 60, 1_080_000, 600_000, 14, -1)]
    public void Counters_refill_like_the_clients(int count, int max, int period, long ran, long raiseEnded, int expected, long left)
    {
        const long now = 1_700_000_000_000;
        var refill = new Refill { Count = count, Max = max, Period = period, Time = now - ran, ExtendTime = raiseEnded == 0 ? 0 : now - raiseEnded, ExtendMax = 5 };
        refill.Pass(now);
        Assert.Equal((expected, left < 0 ? 0 : now - left), (refill.Count, refill.Time));
        Assert.Equal(0, refill.ExtendTime);
    }

    [Fact]
    public async Task Energy_is_spent_refilled_and_free_while_energy_time_runs()
    {
        await using var host = await ServerHost.WithClub();
        int Energy() => host.Server.With(host.Club, club => club.Count(Good.Energy));
        void Play() => host.Server.With(host.Club, club => { club.Charge(new Good(Good.Energy, 3)); return 0; });
        Play();
        Assert.Equal(17, Energy());
        host.Clock.Advance(TimeSpan.FromMinutes(11));
        Assert.Equal(19, Energy());

        Assert.Equal("NOT_EXIST_TEAM_PERIOD_ITEM", (await host.Refused("/periodItems/ENERGY_FEVER/active", ("active", "true"))).Code);
        async Task<int> Sold() => (await host.Get("/teams/@me/refill/energy"))["energyItems"]!["items"]!.AsArray().Count(i => (bool)i!["buyable"]!);
        Assert.Equal(2, await Sold());          // the crate needs the larger tank
        var used = await host.Post("/teams/@me/inventory/EXTEND_MAX_ENERGY_1");
        Assert.Equal(3, await Sold());
        Assert.True((long)used["team"]!["energyExtendTime"]! > host.Clock.Now);
        await host.Post("/periodItems/ENERGY_FEVER/active", ("active", "true"));
        Play();
        Assert.Equal(19, Energy());
        host.Clock.Advance(TimeSpan.FromSeconds(39.5));
        var paused = await host.Post("/periodItems/ENERGY_FEVER/active", ("active", "false"));
        Assert.Equal(20, (int)paused["items"]![0]!["remainSecond"]!);
        Play();
        Assert.Equal(16, Energy());
        await host.Post("/periodItems/ENERGY_FEVER/active", ("active", "true"));
        host.Clock.Advance(TimeSpan.FromMinutes(35));
        var over = (await host.Get("/periodItems"))["items"]![0]!;
        Assert.Equal((0, false), ((int)over["remainSecond"]!, (bool)over["active"]!));
        host.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal("INVALID_TEAM_PERIOD_ITEM", (await host.Refused("/periodItems/ENERGY_FEVER/active", ("active", "false"))).Code);       // clients keep silent about it

        host.Server.With(host.Club, club => club.Pay(new Good("EXTEND_MAX_ENERGY_1", 1)));
        await host.Post("/teams/@me/inventory/EXTEND_MAX_ENERGY_1");
        host.Clock.Advance(TimeSpan.FromDays(1) - TimeSpan.FromSeconds(20));
        await host.Post("/periodItems/ENERGY_FEVER/active", ("active", "true"));
        host.Clock.Advance(TimeSpan.FromSeconds(30));
        Assert.True((bool)(await host.Get("/periodItems"))["items"]![0]!["active"]!);          // it outlives the larger tank
    }

    [Fact]
    public async Task A_second_copy_upgrades_a_card_until_it_becomes_points()
    {
        await using var host = await ServerHost.WithClub();
        var (types, refund, contract) = host.Server.With(host.Club, club =>
        {
            var card = host.Server.World.Cards(CardKind.Normal).First(c => c.Cost == 1 && club.Lineup.Find(c.Id) is null);
            var gets = Enumerable.Range(0, 11).Select(_ => club.Receive(card)).ToList();
            club.Lineup.Find(card.Id)!.Lv = 30;
            gets.Add(club.Receive(card));
            Assert.Equal([0, 1, 2, 3, 4, 5], gets.Take(6).Select(g => g.New!.UpgradeCnt));
            return (gets.ConvertAll(g => g.Type), gets[^1].RefundAp, club.Tables.Read<ReportTable>("reports").Price(card));
        });
        Assert.Equal(["NEW", .. Enumerable.Repeat("UPGRADE", 5), .. Enumerable.Repeat("MAX_LV_UP", 5), "REFUND"], types);
        Assert.InRange(refund, 1, contract / 2);                        // nobody signs players to let them go
        var (last, tokens) = host.Server.With(host.Club, club =>
        {
            var card = host.Server.World.Cards(CardKind.Ultimate)[0];
            return (Enumerable.Range(0, 12).Select(_ => club.Receive(card)).ToList()[^1], club.Count("ADV_ULTIMATE_TOKEN"));
        });
        Assert.Equal(("REFUND", 0, "itemAttr/ADV_ULTIMATE_TOKEN.png", 10), (last.Type, last.RefundAp, last.Picture, tokens));
    }
}
