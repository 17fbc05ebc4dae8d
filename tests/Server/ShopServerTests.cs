using Server;

namespace Tests;

public class ShopServerTests
{
    const int Reset = 401, PotentialPass = 402, Finish = 404, SkillChange = 407, Badge = 600;
    static readonly (string, string)[] none = [];

    static T Work<T>(ServerHost host, Func<Club, T> work) => host.Server.With(host.Club, work);

    static void Fill(ServerHost host) => Work(host, club => (club.Purse.Ap, club.Purse.FreeCash) = (50_000_000, 50_000_000));

    static (int, int, string) Owned(ServerHost host) => Work(host, club =>
        (club.Purse.Ap, club.Count(Good.Cash) + club.Purse.Mileage * 1000, string.Join(' ', club.Purse.Items.OrderBy(i => i.Key).Select(i => $"{i.Key}:{i.Value}").Concat(club.Purse.Badges))));

    [Fact]
    public async Task A_badge_is_called_the_same_in_the_shop_and_at_home()
    {
        await using var host = await ServerHost.WithClub();
        Fill(host);
        var bought = (await host.Post("/items/601/buy"))["item"]!;
        var worn = (await host.Get("/teams/@me"))["teamBadge"]!.AsArray().Single(b => $"{b!["badgeCode"]}" == $"{bought["itemAttrCode"]}")!;
        Assert.Equal(($"{bought["name"]}", $"{bought["descr"]}"), ($"{worn["badgeName"]}", $"{worn["badgeDescr"]}"));
    }

    // What the client may still show, or what somebody else sends: each is told by its own code, and nothing changes.
    [Theory]
    [InlineData("/items/404/buy", "salePrice=4", "INVALID_SALE_PRICE")]
    [InlineData("/items/402/buy", "", "EXCEED_SHOP_ITEM_LIMIT")]
    [InlineData("/items/499/buy", "", "NOT_EXIST_PRODUCT")]
    [InlineData("/items/510/buy", "", "INVALID_REQUEST")]                      // for a higher league
    [InlineData("/items/401/buy", "cnt=-5", "INVALID_REQUEST")]
    [InlineData("/items/600/buy", "cnt=2", "INVALID_REQUEST")]
    [InlineData("/items/600/buy", "", "DUPLICATE_TEAM_BADGE")]
    [InlineData("/items/420/buy", "", "EXCEED_EXTEND_ROSTER")]
    [InlineData("/items/401/buy", "cnt=99", "EXCEED_MAX_TEAM_ITEM_CNT")]
    [InlineData("/mileageItems/1/buy", "", "NOT_ENOUGH_MILEAGE")]
    [InlineData("/mileageItems/99/buy", "", "NOT_EXIST_PRODUCT")]
    [InlineData("/products/@special/GROWTH_D/reward", "rewardId=1", "CANNOT_RECV_REWARD")]
    public async Task What_cannot_be_bought_is_refused_with_its_own_code(string command, string form, string code)
    {
        await using var host = await ServerHost.WithClub();
        Fill(host);
        for (int i = 0; i < 3; i++) await host.Post($"/items/{PotentialPass}/buy");
        await host.Post($"/items/{Badge}/buy");
        Work(host, club => (club.Lineup.Limit, club.Purse.Items["RESET_POTENTIAL"]) = (190, 9950));
        var before = Owned(host);
        Assert.Equal(code, (await host.Refused(command, form == "" ? none : [(form.Split('=')[0], form.Split('=')[1])])).Code);
        Assert.Equal(before, Owned(host));
    }

    [Fact]
    public async Task Equipment_of_a_higher_league_stays_the_clubs_own_when_it_moves_down()
    {
        await using var host = await ServerHost.WithClub();
        Fill(host);
        async Task<string> Locked() => string.Join(' ', (await host.Get("/shop"))["items"]!["EQUIPMENT"]!.AsArray().Where(i => (int)i!["itemId"]! is 510 or 511).Select(i => !(bool)i!["buyable"]!));
        Work(host, club => club.Profile.Grade = 12);
        await host.Post("/items/510/buy");
        Work(host, club => club.Profile.Grade = 11);
        Assert.Equal("False True", await Locked());
    }

    [Fact]
    public async Task Limits_begin_anew_with_their_day_week_and_month()
    {
        await using var host = await ServerHost.WithClub();
        Fill(host);
        host.Clock.Set(new(2026, 6, 25, 12, 0, 0, TimeSpan.Zero));             // a Thursday
        async Task<string> Left() => string.Join(' ', (await host.Get("/shop"))["items"]!["TEAM"]!.AsArray().Where(i => (int)i!["itemId"]! is PotentialPass or 409 or 413).Select(i => $"{i!["buyCnt"]}"));
        foreach (int item in new[] { PotentialPass, 409, 413 }) await host.Post($"/items/{item}/buy");
        Assert.Equal("1 1 1", await Left());
        host.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal("0 1 1", await Left());
        host.Clock.Advance(TimeSpan.FromDays(3));
        Assert.Equal("0 0 1", await Left());
        host.Clock.Advance(TimeSpan.FromDays(3));
        Assert.Equal("0 0 0", await Left());
    }

    [Fact]
    public async Task Who_lacks_points_or_cash_hears_whether_the_shop_has_more()
    {
        await using var host = await ServerHost.WithClub();
        async Task<string> Refused(int item) => await host.Refused($"/items/{item}/buy") is var (code, values) ? $"{code} {values!["soldOut"]}" : "";
        Work(host, club => (club.Purse.Ap, club.Purse.FreeCash) = (0, 30));
        Assert.Equal(("NOT_ENOUGH_AP false", "NOT_ENOUGH_CASH false"), (await Refused(405), await Refused(410)));
        await host.Post("/items/400/buy");
        Work(host, club =>
        {
            club.Purse.Ap = 0;
            club.Part<Purchases>().Add("cash", "WEEKLY", club.Now, Packages.CashPerWeek(club));
            return 0;
        });
        Assert.Equal(("NOT_ENOUGH_AP true", "NOT_ENOUGH_CASH true"), (await Refused(405), await Refused(410)));
        host.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal("NOT_ENOUGH_AP false", await Refused(405));
    }

    [Fact]
    public async Task On_days_of_sale_the_price_that_is_shown_is_charged()
    {
        await using var host = await ServerHost.WithClub();
        Fill(host);
        host.Clock.Set(new(2026, 6, 27, 3, 0, 0, TimeSpan.Zero));              // a Saturday
        int before = Work(host, club => club.Count(Good.Cash));
        await host.Post($"/items/{SkillChange}/buy", ("cnt", "7"), ("tag", "auto"), ("salePrice", "8"));        // 11 less a fifth, rounded for each
        Assert.Equal(56, before - Work(host, club => club.Count(Good.Cash)));
        host.Clock.Advance(TimeSpan.FromDays(2));
        Assert.Equal("INVALID_SALE_PRICE", (await host.Refused($"/items/{Finish}/buy", ("salePrice", "4"))).Code);
    }

    static (string, string)[] Receipt(string folder, string order, string product, string account = "")
    {
        var text = new JsonObject { ["orderId"] = order, ["productId"] = product, ["quantity"] = 1, ["currency"] = "USD", ["micros"] = 990_000, ["account"] = account == "" ? "" : Convert.ToHexString(ClubStore.Hash(account)) }.ToJsonString();
        return [("receipt", text), ("signature", StoreKey.Sign(folder, text))];
    }

    [Fact]
    public async Task The_ledger_is_the_same_in_whatever_order_purchases_refusals_and_repeats_come()
    {
        var folder = TemporaryFolders.Make("store");
        var random = new Random(4711);
        var requests = Enumerable.Range(0, 400).Select<int, (string Command, (string, string)[] Form)>(_ => random.Next(8) switch
        {
            0 => ($"/products/cash_100/buy", Receipt(folder, $"order {random.Next(30)}", "cash_100")),
            1 => ($"/products/cash_320/buy", Receipt(folder, $"forged {random.Next(30)}", "cash_320")[..1].Append(("signature", "none")).ToArray()),
            2 => ($"/items/{Reset}/buy", [("cnt", "2"), ("salePrice", "25")]),
            3 => ($"/items/{Reset}/buy", [("salePrice", "24")]),
            4 => ($"/items/{PotentialPass}/buy", none),
            5 => ($"/items/{Badge}/buy", none),
            6 => ($"/items/{Finish}/buy", none),
            _ => ("/items/405/buy", none),
        }).ToArray();
        var ends = new List<(int, int, string)>();
        for (int run = 0; run < 2; run++)
        {
            await using var host = await ServerHost.WithClub(StoreKey.Public(folder));
            Fill(host);
            foreach (var (command, form) in requests) await host.Send(command, form);
            ends.Add(Owned(host));
            random.Shuffle(requests);
        }
        Assert.Equal(ends[0], ends[1]);
        Assert.Contains("POTENTIAL_TRAINING:8 ", ends[0].Item3);               // five to begin with
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task Only_the_account_that_paid_can_redeem_a_receipt_also_after_a_guest_took_an_account()
    {
        const string guest = "4711471147114711";
        var folder = TemporaryFolders.Make("store");
        await using var host = await ServerHost.WithClub(StoreKey.Public(folder));
        Assert.Equal("INVALID_RECEIPT", (await host.Refused("/products/cash_100/buy", Receipt(folder, "1", "cash_100", "somebody"))).Code);
        await host.Post("/products/cash_100/buy", Receipt(folder, "1", "cash_100", guest));
        Assert.Equal("DUPLICATE_RECEIPT", (await host.Refused("/products/cash_100/buy", Receipt(folder, "1", "cash_100", guest))).Code);
        await host.Post("/auth/transit", ("guestUid", guest), ("nexoUid", "teo"), ("teamNo", "0"));
        host.Token = (string)(await host.Post("/auth", ("nexoUid", "teo"), ("sessionKey", "key"), ("did", "device"), ("language", "EN")))["neokazToken"]!;
        await host.Post("/products/cash_100/buy", Receipt(folder, "2", "cash_100", "teo"));
        Directory.Delete(folder, true);
    }

    // On a day with a bonus, in a month without a purchase: the greater one of both is shown and paid.
    [Theory]
    [InlineData("cash_100", 20)]
    [InlineData("cash_800", 80)]
    public async Task Cash_brings_the_greatest_bonus_there_is(string product, int bonus)
    {
        var folder = TemporaryFolders.Make("store");
        await using var host = await ServerHost.WithClub(StoreKey.Public(folder));
        host.Clock.Set(new(2026, 7, 2, 12, 0, 0, TimeSpan.FromHours(9)));
        int before = Work(host, club =>
        {
            club.Purse.Purchased = true;
            return club.Count(Good.Cash);
        });
        var sold = (await host.Post($"/products/{product}/buy", Receipt(folder, "1", product)))["result"]!["product"]!;
        Assert.NotEqual((bool)sold["firstBonus"]!, (bool)sold["bonus"]!);       // the shop marks the day's bonus where it counts
        Assert.Equal((bonus, bonus), ((bool)sold["firstBonus"]! ? (int)sold["firstBonusAmount"]! : (int)sold["bonusAmount"]!, Work(host, club => club.Count(Good.Cash)) - before - (int)sold["cash"]!));
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task A_season_ticket_pays_once_a_day_also_while_nobody_comes()
    {
        var folder = TemporaryFolders.Make("store");
        await using var host = await ServerHost.WithClub(StoreKey.Public(folder));
        int Payments() => Work(host, club => club.Part<Post>().Gifts.Count(g => g.Title.English == "Season ticket"));
        await host.Post("/products/season_ticket/buy", Receipt(folder, "1", "season_ticket"));
        Assert.Equal(1, Payments());
        host.Clock.Advance(TimeSpan.FromDays(9));
        await host.Get("/main");
        await host.Crash();
        await host.Get("/main");
        Assert.Equal(10, Payments());
        async Task<string> Buyable() => $"{(await host.Get("/products/season_ticket/checkBuyable"))["buyable"]}";
        Assert.Equal("false", await Buyable());
        host.Clock.Advance(TimeSpan.FromDays(40));
        await host.Get("/main");
        Assert.Equal((28, "true"), (Payments(), await Buyable()));
        Assert.Equal("Day 28 of 28", Work(host, club => club.Part<Post>().Gifts.Last(g => g.Title.English == "Season ticket").Content.English));
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task A_week_has_its_share_of_cash_and_one_package_and_goals_pay_once()
    {
        var folder = TemporaryFolders.Make("store");
        await using var host = await ServerHost.WithClub(StoreKey.Public(folder));
        async Task<string> State(string product) => await host.Get($"/products/{product}/checkBuyable") is var a ? $"{a["buyable"]} {a["rationed"]}" : "";
        await host.Post("/products/cash_550/buy", Receipt(folder, "1", "cash_550"));
        Assert.Equal(("true false", "false true"), (await State("cash_200"), await State("cash_320")));
        await host.Post("/products/growth_fund/buy", Receipt(folder, "2", "growth_fund"));
        Assert.Equal("false true", await State("new_team_1"));
        host.Clock.Advance(TimeSpan.FromDays(7));
        Assert.Equal(("true false", "false false", "true false", "false false"), (await State("cash_800"), await State("new_team_1"), await State("new_team_2"), await State("growth_fund")));

        Work(host, club => club.Lineup.HighOverall = 1250);
        int cash = Work(host, club => club.Count(Good.Cash));
        var answer = await host.Post("/products/@special/GROWTH_D/reward", ("rewardId", "1"));
        Assert.Equal(cash + 100, (int)answer["team"]!["cash"]!);
        Assert.Equal("ALREADY_RECV_REWARD", (await host.Refused("/products/@special/GROWTH_D/reward", ("rewardId", "1"))).Code);
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/products/@special/GROWTH_D/reward", ("rewardId", "2"))).Code);
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task The_way_to_the_packages_is_marked_until_new_ones_were_seen_and_while_a_reward_waits()
    {
        await using var host = await ServerHost.WithClub();
        async Task<bool> IsMarked() => (bool)(await host.Get("/main"))["newLimitProductExist"]!;
        Assert.True(await IsMarked());
        await host.Get("/products/@special");
        Assert.False(await IsMarked());
        Work(host, club =>
        {
            club.Part<PackageBook>().Bought["growth_fund"] = new() { Count = 1 };
            return club.Lineup.HighOverall = 1250;
        });
        Assert.True(await IsMarked());
    }

    [Fact]
    public async Task One_package_a_day_is_recommended_and_none_twice_within_a_week()
    {
        await using var host = await ServerHost.WithClub();
        var offers = new List<string>();
        for (int day = 0; day < 7; day++)
        {
            host.Clock.Advance(TimeSpan.FromDays(1));
            var today = new List<string>();
            foreach (var screen in new[] { "NPU", "RU", "LEAGUE", "LADDER", "CLAN" })
                today.AddRange((await host.Get($"/recommendProducts/{screen}"))["recommendProducts"]!.AsArray().Select(p => (string)p!["product"]!["productId"]!));
            Assert.InRange(today.Count, 0, 1);
            offers.AddRange(today);
        }
        Assert.NotEmpty(offers);
        Assert.Equal(offers.Distinct(), offers);
    }

    [Fact]
    public async Task The_lucky_machine_keeps_to_its_odds_its_limit_and_its_free_turns()
    {
        await using var host = await ServerHost.WithClub();
        Fill(host);
        var (counts, paid, turns) = (new int[5], 0, 0);
        Work(host, club => club.Lineup.Limit = club.Lineup.Cards.Count);           // players wait in the post box
        for (int day = 0; day < 120; day++)
        {
            int before = Work(host, club => club.Purse.Ap);
            turns += Work(host, LiveEvents.IsZoneOn) ? 6 : 3;
            while (await host.Send("/ezone", none) is var answer && (string)answer["resultCode"]! == "SUCCESS")
            {
                var result = answer["data"]!["result"]!;
                counts[(int)result["selectedIndex"]!]++;
                paid += (int)result["reward"]!["ap"]!;
            }
            paid += before - Work(host, club => club.Purse.Ap);
            if (Work(host, LiveEvents.IsZoneOn)) Assert.True((bool)(await host.Get("/liveEvent"))["liveEvents"]![0]!["clear"]!);
            host.Clock.Advance(TimeSpan.FromDays(1));
        }
        Assert.InRange(turns, 361, 719);
        Assert.Equal((turns + turns / 6, turns * 3000), (counts.Sum(), paid));
        foreach (var (count, weight) in counts.Zip([42, 25, 15, 13, 5])) Assert.InRange(count, counts.Sum() * weight / 100 - 40, counts.Sum() * weight / 100 + 40);
    }

    [Fact]
    public async Task A_package_leaves_the_bonus_of_the_first_purchase_to_the_first_cash()
    {
        await using var host = await ServerHost.WithClub();
        int[] got = Work(host, club => new[] { "season_ticket", "cash_100", "cash_100" }.Select(id =>
        {
            int before = club.Count(Good.Cash);
            Packages.Deliver(club, club.Tables.Products[id], 1);
            return club.Count(Good.Cash) - before;
        }).ToArray());
        Assert.Equal([0, 200, 100], got);
    }
}
