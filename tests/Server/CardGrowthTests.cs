using Server;

namespace Tests;

/// <summary>What a club can do with one card, and what it costs.</summary>
public class CardGrowthTests
{
    // A card that doesn't play, so that anything may happen to it.
    static int Sign(ServerHost host, CardKind kind, Func<Card, bool>? wanted = null, Action<OwnCard>? grown = null) => host.Server.With(host.Club, club =>
    {
        var card = host.Server.World.Cards(kind).First(c => club.Lineup.Find(c.Id) is null && (wanted is null || wanted(c)));
        club.Receive(card);
        grown?.Invoke(club.Lineup.Find(card.Id)!);
        return card.Id;
    });

    static int Has(ServerHost host, string code) => host.Server.With(host.Club, club => club.Count(code));
    static void Give(ServerHost host, params Good[] goods) => host.Server.With(host.Club, club => club.Pay(goods));

    [Fact]
    public async Task Training_points_come_with_levels_and_come_back_for_cash()
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, CardKind.Special, c => !c.IsPitcher, own => own.Lv = 6);
        (string, string)[] Points(int power, int speed) => [("power", $"{power}"), ("speed", $"{speed}"),
            .. new[] { "contact", "battingEye", "df", "control", "movement", "oslg", "mt", "stamina" }.Select(r => (r, "0"))];
        Assert.Equal("INVALID_REQUEST", (await host.Refused($"/roster/{id}/train", Points(6, 0))).Code);
        Assert.Equal("INVALID_REQUEST", (await host.Refused($"/roster/{id}/train", Points(7, -2))).Code);
        Assert.Equal(3, (int)(await host.Post($"/roster/{id}/train", Points(3, 2)))["trPower"]!);

        int cash = Has(host, Good.Cash), price = (int)(await host.Get($"/roster/{id}/reset"))["cash"]!;
        var reset = await host.Post($"/roster/{id}/reset");
        Assert.Null(reset["player"]!["trPower"]);
        Assert.Equal((cash - price, cash - price), (Has(host, Good.Cash), (int)reset["team"]!["cash"]!));
        Assert.Equal("INVALID_REQUEST", (await host.Refused($"/roster/{id}/reset")).Code);
    }

    [Fact]
    public async Task A_tired_or_injured_player_recovers_for_the_price_that_was_shown_and_a_rested_one_for_nothing()
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, CardKind.Normal, grown: own => (own.Tiredness, own.Injury) = (70, 3));
        int ap = Has(host, Good.Ap), price = (int)(await host.Get($"/roster/{id}/recover"))["price"]!;
        var answer = await host.Post($"/roster/{id}/recover");
        Assert.Null(answer["player"]!["injuryState"]);
        Assert.Equal(ap - price, Has(host, Good.Ap));

        // A day without games rests everybody, also whoever is still seen as tired.
        host.Server.With(host.Club, club => club.Lineup.Find(id)!.Tiredness = 70);
        host.Clock.Advance(TimeSpan.FromDays(1));
        answer = await host.Post($"/roster/{id}/recover");
        Assert.Null(answer["player"]!["injuryState"]);
        Assert.Equal(ap - price, Has(host, Good.Ap));
    }

    [Fact]
    public async Task Only_free_players_leave_and_no_player_leaves_twice()
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, CardKind.Normal), plays = host.Server.With(host.Club, club => club.Lineup.Starters[0]);
        Assert.Equal("PROTECTED_TEAM_PLAYER", (await host.Refused($"/roster/{plays}/release")).Code);
        Assert.True((bool)(await host.Post($"/roster/{id}/lock", ("lock", "true")))["lock"]!);
        Assert.Equal("PROTECTED_TEAM_PLAYER", (await host.Refused($"/roster/{id}/release")).Code);
        await host.Post($"/roster/{id}/lock", ("lock", "false"));

        int ap = Has(host, Good.Ap), offer = (int)(await host.Get($"/roster/{id}/release"))["ap"]!;
        await host.Post($"/roster/{id}/release");
        Assert.Equal("NOT_EXIST_TEAM_PLAYER", (await host.Refused($"/roster/{id}/release")).Code);
        Assert.Equal(ap + offer, Has(host, Good.Ap));

        int legend = Sign(host, CardKind.Franchise, c => c.IsRetired);
        await host.Post($"/roster/{legend}/release");
        Assert.Equal((ap + offer, 1, 1), (Has(host, Good.Ap), Has(host, "ALBUM_SCOUT_A"), Has(host, "PLAYER_UPGRADE_A")));
    }

    [Theory, InlineData(CardKind.Season, 5), InlineData(CardKind.Special, 3)]
    public async Task An_instructor_helps_each_kind_up_to_its_limit(CardKind kind, int most)
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, kind, grown: own => own.UpgradeCnt = most - 1);
        Give(host, new Good(Good.Cash, 100_000));
        while (!(bool)(await host.Post($"/roster/{id}/upgrade", ("useTicket", "false"), ("ticketNo", "0")))["upgradeResult"]!["success"]!) { }
        Assert.Equal("INVALID_REQUEST", (await host.Refused($"/roster/{id}/upgrade", ("useTicket", "false"), ("ticketNo", "0"))).Code);
    }

    [Fact]
    public async Task Only_an_upgrade_that_succeeds_counts_for_the_achievement()
    {
        await using var host = await ServerHost.WithClub();
        Give(host, new Good(Good.Cash, 100_000));
        int good = 0, failed = 0;
        while (good == 0 || failed == 0)
        {
            int id = Sign(host, CardKind.Season, grown: own => own.UpgradeCnt = 2);
            if ((bool)(await host.Post($"/roster/{id}/upgrade", ("useTicket", "false"), ("ticketNo", "0")))["upgradeResult"]!["success"]!) good++;
            else failed++;
        }
        Assert.Equal(good, host.Server.With(host.Club, c => c.Done("PLAYER_UPGRADE")));
    }

    [Fact]
    public async Task A_card_is_new_for_a_day()
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, CardKind.Normal);
        async Task<int[]> New() => [.. (await host.Get("/roster"))["players"]!.AsArray().Where(p => p!["new"] is not null).Select(p => (int)p!["playerId"]!)];
        Assert.Equal([id], await New());
        host.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Empty(await New());
    }

    [Fact]
    public async Task Boosted_games_are_sold_up_to_a_limit_and_to_some_kinds_only()
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, CardKind.Special, c => !c.IsPitcher);
        Assert.Equal("UNSUPPORTED_PLAYER_TYPE", (await host.Refused($"/roster/{Sign(host, CardKind.Normal)}/expBooster", ("useTicket", "false"))).Code);
        Give(host, new Good(Good.Cash, 100), new Good("EXP_BOOST"));
        int games = (int)(await host.Get($"/roster/{id}/expBooster"))["playCnt"]!;
        Assert.Equal(games, (int)(await host.Post($"/roster/{id}/expBooster", ("useTicket", "true")))["player"]!["expCnt"]!);
        Assert.Equal("NOT_EXIST_TEAM_ITEM", (await host.Refused($"/roster/{id}/expBooster", ("useTicket", "true"))).Code);
        await host.Post($"/roster/{id}/expBooster", ("useTicket", "false"));
        await host.Post($"/roster/{id}/expBooster", ("useTicket", "false"));
        int cash = Has(host, Good.Cash);
        Assert.Equal("EXCEED_EXP_BOOSTER_LIMIT", (await host.Refused($"/roster/{id}/expBooster", ("useTicket", "false"))).Code);
        Assert.Equal(cash, Has(host, Good.Cash));
    }

    [Fact]
    public async Task A_boosted_player_earns_as_much_more_as_was_offered()
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, CardKind.Special), ratio = (int)(await host.Get($"/roster/{id}/expBooster"))["ratio"]!;
        host.Server.With(host.Club, club =>
        {
            var own = club.Own(id);
            own.Lv = club.World.Find(id)!.MaxLv - 1;
            return own.Exp = Growth.NextExp(own.Lv) - 1;
        });
        Assert.Equal(1, (int)(await host.Get($"/roster/{id}/expBooster"))["needs"]!);
        var (boosted, other) = host.Server.With(host.Club, club => (club.Lineup.Startings[0].Card, club.Lineup.Startings[1].Card));
        int learned = host.Server.With(host.Club, club =>
        {
            club.Lineup.Find(boosted)!.ExpBoost = 1;
            var third = club.Lineup.Find(club.Lineup.Startings[2].Card)!;
            (third.Lv, third.ExpBoost) = (club.World.Find(third.Id)!.MaxLv, 1);
            return third.Id;
        });
        await host.Get("/leagues/@current");
        await host.Post("/leagues/@current/proceed");
        var exps = (await host.Post("/leagues/@current/play", ("playForce", "true")))["gameResult"]!["playerExps"]!.AsArray();
        int Earned(int id) => (int)exps.Single(e => (int)e!["playerId"]! == id)!["gameExp"]!;
        Assert.True(Earned(boosted) > Earned(other));
        Assert.Equal(Earned(other) * ratio / 100, Earned(boosted));
        Assert.Equal((0, 1), host.Server.With(host.Club, club => (club.Lineup.Find(boosted)!.ExpBoost, club.Lineup.Find(learned)!.ExpBoost)));         // who has nothing to learn keeps it
    }

    [Fact]
    public async Task Potential_is_opened_once_for_free_then_trained_locked_and_doubled()
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, CardKind.Special, c => !c.IsPitcher);
        int Sum(JsonNode card, int set, string what) => new[] { "ct", "po", "be", "sp", "df" }.Sum(r => (int?)card["potentialStats"]![set]![r]?[what] ?? 0);
        var path = $"/potentialStat/players/{id}";
        Give(host, new Good(Good.Ap, 1_000_000), new Good("EXTEND_POTENTIAL"), new Good("RESET_POTENTIAL_R_UP"));
        int resets = Has(host, "RESET_POTENTIAL"), tickets = Has(host, "POTENTIAL_TRAINING"), ap = Has(host, Good.Ap);

        Assert.Equal("CANNOT_OPEN_POTENTIAL_STAT", (await host.Refused(path + "/stats/POWER", ("ticketNo", "0"))).Code);
        var opened = (await host.Post(path + "/reset", ("itemAttrCode", "RESET_POTENTIAL")))["teamPlayer"]!;
        Assert.InRange(Sum(opened, 0, "m"), 5, 25);
        Assert.Equal(resets, Has(host, "RESET_POTENTIAL"));

        var trained = await host.Post(path + "/stats/POWER", ("ticketNo", "0"));               // the first stage never fails
        Assert.Equal((1, 1, ap - 500), ((int)trained["result"]!, Sum(trained["teamPlayer"]!, 0, "c"), (int)trained["team"]!["ap"]!));
        var (shown, drawn) = host.Server.Look(host.Club, club => (club.Constants.GetProperty("potentialStats").GetProperty("stats")[4].GetProperty("prob").GetDouble(), club.Tables.Read<PotentialRules>("potential").PotentialStats[4].Prob));
        Assert.Equal(drawn, shown);

        await host.Post(path + "/lock", ("lock", "true"));
        Assert.Equal("INVALID_REQUEST", (await host.Refused(path + "/reset", ("itemAttrCode", "RESET_POTENTIAL"))).Code);
        await host.Post(path + "/lock", ("lock", "false"));
        Assert.InRange(Sum((await host.Post(path + "/reset", ("itemAttrCode", "RESET_POTENTIAL_R_UP")))["teamPlayer"]!, 0, "m"), 22, 25);
        var (refusal, left) = await host.Refused(path + "/reset", ("itemAttrCode", "RESET_POTENTIAL_R_UP"));
        Assert.Equal(("NOT_EXIST_TEAM_ITEM", 0), (refusal, (int)left!["items"]!.AsArray().Single(i => (string?)i!["itemAttrCode"] == "RESET_POTENTIAL_R_UP")!["cnt"]!));

        var extended = (await host.Post(path + "/extend"))["teamPlayer"]!["potentialStats"]!;
        Assert.Equal(("OPEN", "ACTIVE"), ((string)extended[0]!["status"]!, (string)extended[1]!["status"]!));
        Assert.Equal("INVALID_EXTEND_POTENTIAL_STATS", (await host.Refused(path + "/extend")).Code);
        await host.Post(path + "/active", ("slotNo", "1"));
        await host.Crash();
        Assert.Equal((2, true, tickets), host.Server.With(host.Club, club => (club.Lineup.Find(id)!.Potentials.Count, club.Lineup.Find(id)!.Potentials[0].Active, club.Count("POTENTIAL_TRAINING"))));
    }

    [Theory]
    [InlineData(CardKind.Normal, CardKind.Special, "ADV_BALL_TOKEN")]
    [InlineData(CardKind.Special, CardKind.Monster, "ADV_TROPHY_TOKEN")]
    [InlineData(CardKind.Monster, CardKind.Ultimate, "ADV_ULTIMATE_TOKEN")]
    [InlineData(CardKind.Fa, CardKind.UltimateFa, "ADV_ULTIMATE_TOKEN")]
    public async Task A_card_advances_to_the_next_kind_and_keeps_what_it_learned(CardKind kind, CardKind next, string token)
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, kind, c => c.Season.Has(next), own => (own.Lv, own.UpgradeCnt, own.Instructed[1], own.BonusMaxLv) = (12, 2, 4, 5));
        Assert.Equal("NOT_EXIST_TEAM_ITEM", (await host.Refused($"/advance/{id}")).Code);
        Give(host, [.. new[] { "BALL", "BAT", "GLOVE", "TROPHY", "ULTIMATE" }.Select(t => new Good($"ADV_{t}_TOKEN", 200))]);
        host.Server.With(host.Club, club =>
        {
            (club.Lineup.Core[0], club.Part<LadderLines>().Players[id]) = (id, new() { batG = 3 });
            club.Part<RosterLockers>().All.Add(new() { Content = new() { Starters = [id] } });
            club.Part<NewsFeed>().Entries = [new() { Creator = "PLAYER", Player = id, Keys = [new(id, 0)] }];
            (club.Part<NewsMemory>().Key, club.Part<Cup>().Strategy[id]) = (new(id, 0), "");
            return 0;
        });
        var goal = await host.Get($"/advance/{id}");
        host.Server.With(host.Club, club => club.Part<AlbumBook>().Wishes = [(int)goal["playerId"]!]);
        var answer = await host.Post($"/advance/{id}");
        Assert.Equal(goal.ToJsonString(), answer["newPlayer"]!.ToJsonString());
        var own = host.Server.With(host.Club, club => club.Lineup.Find((int)goal["playerId"]!)!);
        Assert.Equal((next, 6, 2, 4), (host.Server.World.Find(own.Id)!.Kind, own.Lv, own.UpgradeCnt, own.Instructed[1]));
        Assert.Equal((own.Id, own.Id, 3), host.Server.With(host.Club, club =>
            (club.Lineup.Core[0], club.Part<RosterLockers>().All[0].Content!.Starters[0], club.Part<LadderLines>().Players[own.Id].batG)));
        // What he has said and what he is to do stays his.
        Assert.Equal((own.Id, own.Id, own.Id, true), host.Server.With(host.Club, club => (club.Part<NewsFeed>().Entries[0].Player, club.Part<NewsFeed>().Entries[0].Keys[0].Player,
            club.Part<NewsMemory>().Key!.Player, club.Part<Cup>().Strategy.ContainsKey(own.Id))));
        Assert.Empty(host.Server.With(host.Club, club => club.Part<AlbumBook>().Wishes));
        Assert.InRange(Has(host, token), 0, 199);
        Assert.Equal("NOT_EXIST_TEAM_PLAYER", (await host.Refused($"/advance/{id}")).Code);
    }

    [Fact]
    public async Task A_fully_upgraded_card_can_learn_five_more_levels()
    {
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, CardKind.Monster), ready = Sign(host, CardKind.Monster, grown: own => own.UpgradeCnt = 3);
        Assert.Equal("NOT_AVAILABLE_PLAYERMAXLVUP_PLAYER", (await host.Refused($"/advance/bonusLv/{id}")).Code);
        Assert.Equal("NOT_EXIST_TEAM_ITEM", (await host.Refused($"/advance/bonusLv/{ready}")).Code);
        Give(host, [.. new[] { "BALL", "BAT", "GLOVE", "TROPHY" }.Select(t => new Good($"ADV_{t}_TOKEN", 200))]);
        for (int lv = 1; lv <= 5; lv++)
        {
            Assert.Equal([ready], (await host.Get("/advance/bonusLv"))["teamPlayers"]!.AsArray().Select(p => (int)p!["playerId"]!));
            Assert.Equal(lv, (int)(await host.Post($"/advance/bonusLv/{ready}"))["newPlayer"]!["bonusMaxLv"]!);
        }
        Assert.Empty((await host.Get("/advance/bonusLv"))["teamPlayers"]!.AsArray());
    }

    // Fifty thousand of each, straight from the operations, against what the screens say.
    [Fact]
    public async Task Luck_keeps_to_the_odds_that_are_shown()
    {
        const int draws = 50_000;
        await using var host = await ServerHost.WithClub();
        int id = Sign(host, CardKind.Special, c => !c.IsPitcher), ultimate = Sign(host, CardKind.Ultimate, c => !c.IsPitcher);
        void Near(double percent, int hits) => Assert.InRange(hits, (percent - 1) / 100 * draws, (percent + 1) / 100 * draws);

        host.Server.With(host.Club, club =>
        {
            var rules = club.Tables.Read<PotentialRules>("potential");
            foreach (var card in new[] { id, ultimate })
            {
                var own = club.Lineup.Find(card)!;
                var kind = host.Server.World.Find(card)!;
                var opened = new int[8];
                for (int i = 0; i < draws / 5; i++) foreach (int stages in rules.Draw(club.Luck, kind, "RESET_POTENTIAL")) opened[stages]++;
                foreach (var (stages, percent) in kind.IsUltimate ? rules.OpenUltimate : rules.Open) Near(percent, opened[int.Parse(stages)]);

                foreach (var stage in rules.StagesOf(kind))
                {
                    int hits = 0;
                    for (int i = 0; i < draws; i++)
                    {
                        (own.Potentials[0].Open[1], own.Potentials[0].Trained[1], club.Purse.Ap) = (7, stage.StatNo - 1, stage.Price);
                        PotentialTraining.Step(club, card, "POWER", 0);
                        if (own.Potentials[0].Trained[1] == stage.StatNo) hits++;
                    }
                    Near(stage.Prob, hits);
                }
            }
            var upgrade = club.Tables.Read<CareRules>("cards").Upgrade;
            for (int count = 0; count < 3; count++)
            {
                int hits = 0;
                for (int i = 0; i < draws; i++)
                {
                    (club.Lineup.Find(id)!.UpgradeCnt, club.Purse.FreeCash) = (count, 1000);
                    if (PlayerUpgrade.Try(club, id, false, 0)) hits++;
                }
                Near(upgrade.Success[count], hits);
            }
            return 0;
        });
    }
}
