/*
 * Tests the ways in which a club gains players: packs, scouting reports, auctions, drafts and free
 * agency. Two of the tests draw large samples inside the server and let Agree hold the counts
 * against the odds in the tables. The others tell a story in requests, and the order of steps
 * matters, since a later refusal rests on what earlier requests have used up. With reaches into
 * the club's state to set up or read what a story needs. Time passes only where a test moves the
 * host's clock, and Crash stands between steps whose outcome has to be stored.
 */
using System.Globalization;
using Server;

namespace Tests;

public class ScoutingTests
{
    /// <summary>
    /// The sample size in cards. Reports divide it by 4 and drafts by 10, as their sheets and deals
    /// hold that many, so 25,000 sheets or 10,000 deals again give 100,000 cards.
    /// </summary>
    const int draws = 100_000;

    // Five standard deviations: with a fixed seed this never fails by chance, and a tenth of a percent too much is seen.
    internal static void Agree(string what, double percent, int count, int of)
    {
        // The spread is the standard deviation of a binomial count. For 1 % of 100,000 the
        // expected count is 1000 and the spread √990, about 31.5, so counts from 843 to 1157 pass.
        double share = percent / 100, spread = Math.Sqrt(of * share * (1 - share));
        // At 0 % or 100 % the spread is zero. What remains is a millionth of the sample, 0.1 in
        // 100,000: enough for rounding in the doubles, but not for a single wrong card.
        Assert.True(Math.Abs(count - of * share) <= 5 * spread + 1e-6 * of, $"{what}: {percent} % of {of} is not {count}");
    }

    static void Agree(string what, Dictionary<string, double> odds, IEnumerable<Card> cards)
    {
        // The cards come from a lazy sequence that draws while it is read. Counting them into a
        // dictionary reads it just once; a second pass over the sequence would draw other cards.
        var counts = cards.CountBy(c => $"{c.Letter}").ToDictionary();
        // Odds are weights and needn't add up to 100. A weight of 10 among weights of 50 in total
        // is tested as 20 %.
        double all = odds.Values.Sum();
        // A letter that was never drawn counts as 0, so it fails unless its chance is tiny. The
        // sample is the number of cards counted, not of packs or sheets.
        foreach (var (letter, chance) in odds) Agree($"{what} {letter}", chance * 100 / all, counts.GetValueOrDefault(letter), counts.Values.Sum());
        // The loop above sees only letters that have odds. This catches a drawn letter that the
        // odds don't name.
        Assert.Empty(counts.Keys.Except(odds.Keys));
    }

    /// <summary>
    /// One club serves for the whole sample, and the work is done inside With, without a request
    /// for each draw.
    /// </summary>
    [Fact]
    public async Task Packs_reports_drafts_and_auctions_hold_what_their_odds_say()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            // Packs of the same odds are drawn from in the same way.
            foreach (var item in club.Tables.Item.Values.Where(i => i.Draw is not null).DistinctBy(i => (i.Draw!.option, string.Join(' ', i.Draw.odds))))
            {
                // Builds the choice a player would send along, part by part in the order of the
                // option. An empty part stays empty, two codes get a fixed division and team, and
                // another part is cut at its first underscore, so that "A_B" becomes "A".
                var choice = string.Join(',', item.Draw!.option.Split(',').Select(o => o switch { "" => "", "DIVISION_CODE" => "AL_E", "ACTIVE_TEAM_CODE" => "BAL", _ => o.Split('_')[0] }));
                Agree(item.Code, item.Draw.odds, Enumerable.Range(0, draws).Select(_ => club.Draw(item.Draw, choice)));
            }
            var reports = club.Tables.Read<ReportTable>("reports");
            foreach (var (name, rule) in reports.Lists)
            {
                // The rule depends on the grade of the club, so a list is tested only with the
                // odds for the grade this club has. One sheet is filled again and again.
                var (draw, sheet) = (rule.For(club.Profile.Grade), new ReportSheet());
                Agree(name, draw.odds, Enumerable.Range(0, draws / 4).SelectMany(_ =>
                {
                    sheet.Fill(club, draw, 4, 100);
                    // A sheet must not offer the same card twice.
                    Assert.Equal(4, sheet.Names.DistinctBy(n => n.Card).Count());
                    // ConvertAll makes a new list at once, so the next Fill can't change cards
                    // that are still to be counted.
                    return sheet.Names.ConvertAll(n => club.World.Find(n.Card)!);
                }));
            }
            foreach (bool isNew in new[] { true, false })
            {
                // The flag has to be set before the rules are read, because they differ between a
                // club still in the newcomers' draft and a settled one.
                club.Part<Drafts.Desk>().IsSettled = !isNew;
                var (draft, pack) = (Drafts.Rules(club), Drafts.Rules(club).Packs[0]);
                Agree(pack.PackCode, draft.Odds, Enumerable.Range(0, draws / 10).SelectMany(_ =>
                {
                    var deal = Drafts.Draw(club, pack).ConvertAll(c => club.World.Find(c)!);
                    // Compared by person and not by card: two cards of one man in a deal would
                    // fail, even from different seasons.
                    Assert.Equal(10, deal.DistinctBy(c => c.Season.Person).Count());
                    return deal;
                }));
            }
            return true;
        });
    }

    /// <summary>
    /// The bids are percentages of the contract value. The test works out the chance to win from
    /// the table of rivals and compares it with auctions that are really hammered.
    /// </summary>
    [Theory, InlineData(70), InlineData(85), InlineData(100), InlineData(121)]
    public async Task A_bid_wins_as_often_as_rivals_think_less_of_the_player(int percent)
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            var rules = club.Tables.Read<Auctions.Table>("auctions").Rivals;
            // A rival's limit lies with even chance in the lower half, from low to usual, or in
            // the upper one, from usual to high. The + 1 counts both ends, so a rival whose limit
            // equals the bid is beaten. With 60, 90 and 120, say, a bid of 75 covers 16 of 31
            // steps of the lower half and none of the upper one: about .26.
            var (low, usual, high) = (rules.OfContract[0], rules.OfContract[1], rules.OfContract[2]);
            // How likely one rival stays below the bid; both halves are even.
            double Below(int bid) => .5 * Math.Clamp((bid - low + 1) / (usual - low + 1.0), 0, 1) + .5 * Math.Clamp((bid - usual + 1) / (high - usual + 1.0), 0, 1);
            // All rivals must stay below, hence the power. Each number of rivals in the range,
            // both ends included, is equally likely: at .5 and one or two rivals the chance is (.5
            // + .25) / 2 = .375.
            double expected = Enumerable.Range(rules.Clubs[0], rules.Clubs[1] - rules.Clubs[0] + 1).Average(n => Math.Pow(Below(percent), n));
            var card = club.World.Cards(CardKind.Monster)[0];
            int won = 0;
            for (int i = 0; i < draws; i++)
            {
                // Each round needs a fresh lot, as Hammer settles the one it gets. Mine and Top
                // are set to the same amount, so the club's own bid is the highest before the
                // rivals have their say.
                var lot = Auctions.NewLot(club, card, 1, 0, 1000);
                (lot.Mine, lot.Top, lot.Leader) = (lot.Contract * percent / 100, lot.Contract * percent / 100, 0);
                Auctions.Hammer(lot);
                if (Auctions.Won(lot)) won++;
            }
            Agree($"bid of {percent} %", expected * 100, won, draws);
            return true;
        });
    }

    /// <summary>
    /// Paid into a club before it goes shopping. The cash covers the dearest story here, three
    /// packs at 5400, which is 16,200.
    /// </summary>
    static readonly Good[] rich = [new(Good.Ap, 2_000_000), new(Good.Cash, 20_000)];
    static int Cards(ServerHost host) => host.Server.With(host.Club, club => club.Lineup.Cards.Count);
    static int Money(ServerHost host, string code = Good.Ap) => host.Server.With(host.Club, club => club.Count(code));

    /// <summary>
    /// The refusals come between purchases that succeed, and the balance is compared only at the
    /// end. A refused request that took money would show there.
    /// </summary>
    [Fact]
    public async Task A_pack_is_refused_without_a_charge_when_it_is_not_free_not_so_cheap_sold_out_or_finds_no_room()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Pay(rich));
        int ap = Money(host), cash = Money(host, Good.Cash);
        await host.Post("/items/3000/buy");
        Assert.Equal("EXCEED_PLAYER_PACK_LIMIT", (await host.Refused("/items/3000/buy")).Code);
        await host.Post("/previewScout/packs/3900");                    // the live pack of the shop, free in both places but once
        Assert.Equal("EXCEED_PLAYER_PACK_LIMIT", (await host.Refused("/items/3800/buy")).Code);
        Assert.Equal("INVALID_SALE_PRICE", (await host.Refused("/items/3001/buy", ("salePrice", "1"))).Code);
        for (int i = 0; i < 3; i++) await host.Post("/items/3052/buy", ("salePrice", "5400"));
        Assert.Equal("EXCEED_PLAYER_PACK_LIMIT", (await host.Refused("/items/3052/buy")).Code);
        // Leaves nine free places, one too few for a pack of ten. It comes after the other
        // purchases, which need room themselves.
        host.Server.With(host.Club, club => club.Lineup.Limit = club.Lineup.Cards.Count + 9);
        Assert.Equal("EXCEED_ROSTER_LIMIT", (await host.Refused("/items/3002/buy")).Code);
        // Only the three packs at 5400 may have cost cash, and AP must be untouched: the packs
        // 3000 and 3900 are free.
        Assert.Equal((ap, cash - 3 * 5400), (Money(host), Money(host, Good.Cash)));

        // What was spent in cash has filled the mileage up to its last level, which pays all of them at once; players whom one may choose wait in the post box.
        var mileage = (await host.Get("/cardPack"))["mileageInfo"]!;
        Assert.True((int)mileage["mileage"]! >= (int)mileage["rewardInfos"]!.AsArray()[^1]!["mileage"]!);
        int before = Cards(host);
        await host.Post("/cardPack/mileage");
        Assert.Equal(before + 1, Cards(host));
        // Twenty hours are enough to lift the limit that refused the second pack 3000 above.
        host.Clock.Advance(TimeSpan.FromHours(20));
        await host.Post("/items/3000/buy");
    }

    /// <summary>
    /// Slots are numbered from 1 and keep their numbers, so slot 2 is the second entry of the list,
    /// at index 1.
    /// </summary>
    [Fact]
    public async Task A_report_keeps_its_numbers_while_players_sign_and_ends_on_time()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Pay([.. rich, new Good("SCOUT_REPORT_75")]));
        await host.Get("/normalScoutingReport");
        var report = (await host.Post("/normalScoutingReport/refresh", ("ticketNo", "0")))["report"]!;
        Assert.All(report["players"]!.AsArray(), p => Assert.True(host.Server.World.Find((int)p!["player"]!["playerId"]!)!.Overall >= 75));
        int ap = Money(host);
        var signed = await host.Post("/normalScoutingReport/slots/2", ("tag", ""));
        Assert.Equal(ap - (int)report["players"]![1]!["contractAp"]!, Money(host));
        // The signed player leaves a gap. Were the slots numbered anew, a client that still shows
        // the old report would sign the wrong man.
        Assert.Equal([1, 3], signed["report"]!["players"]!.AsArray().Select(p => (int)p!["slotNo"]!));
        Assert.Equal("NOT_EXIST_SR_SLOT", (await host.Refused("/normalScoutingReport/slots/2", ("tag", ""))).Code);
        // With neither AP nor room the answer names the roster. The extension below goes through
        // all the same, so it can't cost AP.
        host.Server.With(host.Club, club => (club.Purse.Ap, club.Lineup.Limit) = (0, club.Lineup.Cards.Count));
        Assert.Equal("EXCEED_ROSTER_LIMIT", (await host.Refused("/normalScoutingReport/slots/1", ("tag", ""))).Code);
        await host.Post("/normalScoutingReport/extend");
        Assert.Equal("EXCEED_EXTEND_SR_SLOT", (await host.Refused("/normalScoutingReport/extend")).Code);
        // Eight hours outlast even the extended report. Signing is then refused, and the next look
        // brings a new report with three players again, where the old one had two left.
        host.Clock.Advance(TimeSpan.FromHours(8));
        Assert.Equal("SCOUTING_REPORT_EXPIRED", (await host.Refused("/normalScoutingReport/slots/1", ("tag", ""))).Code);
        Assert.Equal(3, (await host.Get("/normalScoutingReport"))["players"]!.AsArray().Count);
    }

    /// <summary>
    /// The three rows are a bid that beats the rivals, one just above the top bid that they beat,
    /// and a high one from a club without room. Only the first costs anything in the end.
    /// </summary>
    [Theory, InlineData(1_000_000, true, true), InlineData(6, true, false), InlineData(1_000_000, false, false)]
    public async Task Forgotten_bids_bring_the_player_or_the_money(int ap, bool hasRoom, bool isWon)
    {
        await using var host = await ServerHost.WithClub();
        var name = host.Server.With(host.Club, club =>
        {
            club.Pay(rich);
            if (!hasRoom) club.Lineup.Limit = club.Lineup.Cards.Count;
            return club.Profile.Name;
        });
        var lot = (await host.Get("/postings"))["psPlayers"]![0]!;
        var path = $"/postings/{lot["psId"]}/{lot["psCat"]}/{lot["slotNo"]}";
        int cards = Cards(host), money = Money(host);
        Assert.Equal("INVALID_PARAMS", (await host.Refused(path + "/bid", ("ap", "0"))).Code);
        // A known top bid makes the border exact: 5 is refused as no higher, while the 6 of the
        // second row is accepted.
        host.Server.With(host.Club, club => club.Part<Auctions.Hall>().Lots[0].Top = 5);
        Assert.Equal("OUTBID", (await host.Refused(path + "/bid", ("ap", "5"))).Code);
        await host.Post(path + "/bid", ("ap", $"{ap}"));
        // One bid per lot. The amount of 5 would also be too low, so the check for a second bid
        // comes before the one for the amount.
        Assert.Equal("DUPLICATE_BID", (await host.Refused(path + "/bid", ("ap", "5"))).Code);
        Assert.Equal("INVALID_PS_STATUS", (await host.Refused(path + "/proceed")).Code);
        // The accepted bid must outlive the restart, or the lot would end without it.
        await host.Crash();
        host.Clock.Advance(TimeSpan.FromHours(2.5));
        Assert.Equal("FINISHED", (string?)(await host.Get("/postings"))["status"]);
        Assert.True((bool)(await host.Get("/scout"))["postingResults"]!);
        Assert.Equal("INVALID_PS_STATUS", (await host.Refused(path + "/bid", ("ap", "5"))).Code);
        // Nobody calls proceed. After two days a look at the postings settles the lot, and what
        // the club is due may lie in the post box, so that is emptied before cards and money are
        // counted.
        host.Clock.Advance(TimeSpan.FromDays(2));
        await host.Get("/postings");
        await host.Post("/mailBox/@all");
        Assert.Equal((cards + (isWon ? 1 : 0), isWon ? money - ap : money), (Cards(host), Money(host)));
        var sold = Assert.Single((await host.Get("/postings/@prev")).AsArray())!["slots"]![0]!;
        Assert.Equal(isWon, (string?)sold["winnerTeamName"] == name);
    }

    /// <summary>
    /// Lot and report are fetched first, so that the very players on offer can be given to the club
    /// until their cards are full.
    /// </summary>
    [Fact]
    public async Task Nobody_pays_for_a_player_whose_card_could_not_grow_any_more()
    {
        await using var host = await ServerHost.WithClub();
        var lot = (await host.Get("/postings"))["psPlayers"]![0]!;
        var found = (await host.Get("/normalScoutingReport"))["players"]![0]!;
        int news = host.Server.With(host.Club, club =>
        {
            club.Pay(rich);
            // The first copy brings the card and each further one raises it a step. Hence the <=:
            // with limits of 5 and 3, say, nine copies are needed.
            foreach (var player in new[] { lot, found })
                for (int i = 0; i <= Growth.MaxUpgrades + Growth.MaxBonusLv; i++) club.Receive(club.World.Find((int)player["player"]!["playerId"]!)!);
            var entry = new NewsEntry { Kind = "FA", Agents = [new() { Card = (int)found["player"]!["playerId"]!, Ap = 5 }] };
            // The number is read after Tell, when the entry has its place in the news.
            News.Tell(club, entry);
            return entry.No;
        });
        Assert.Equal("EXCEED_UPGRADE_LIMIT", (await host.Refused($"/feeds/{news}/reply/1")).Code);
        Assert.Equal("EXCEED_UPGRADE_LIMIT", (await host.Refused($"/normalScoutingReport/slots/{found["slotNo"]}", ("tag", ""))).Code);
        Assert.Equal("EXCEED_UPGRADE_LIMIT", (await host.Refused($"/postings/{lot["psId"]}/{lot["psCat"]}/{lot["slotNo"]}/bid", ("ap", "5"))).Code);
    }

    /// <summary>
    /// First the newcomers' draft is bought once, then the following one twice, which is as often
    /// as it may be.
    /// </summary>
    [Fact]
    public async Task The_first_pick_of_a_draft_joins_and_the_deal_survives_a_restart()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Pay(rich));
        int id = (int)(await host.Get("/drafts"))["draft"]!["draftId"]!, cash = Money(host, Good.Cash);
        await host.Post($"/drafts/{id}/WEST/open");
        var door = await host.Get("/scout");
        Assert.Equal((false, 0), ((bool)door["freeDraftAvailable"]!, (long)door["draftEndDate"]!));       // free deals are left: nobody has to wait
        await host.Post($"/drafts/{id}/WEST/buy");
        Assert.Equal(150, cash - Money(host, Good.Cash));                              // the newcomers' draft, once
        Assert.Equal("INVALID_DRAFT_ID", (await host.Refused($"/drafts/{id}/WEST/open")).Code);
        // Buying has closed the newcomers' draft, so the id must be asked for again.
        id = (int)(await host.Get("/drafts"))["draft"]!["draftId"]!;
        for (int round = 0; round < 2; round++)
        {
            await host.Post($"/drafts/{id}/WEST/open");
            Assert.Equal("ALREADY_OPEN_DRAFT_PACK", (await host.Refused($"/drafts/{id}/WEST/open")).Code);
            var deal = await host.Post($"/drafts/{id}/WEST/refresh");
            // The pick is taken from the refreshed deal, as the players of the first one are gone.
            // Index 7 is the eighth player, so a server that just took the first would fail.
            int pick = (int)deal["draftPlayers"]![7]!["player"]!["playerId"]!;
            await host.Post($"/drafts/{id}/WEST/{pick}", ("itemAttrCode", ""));
            await host.Crash();
            Assert.Equal(pick, (int)(await host.Get($"/drafts/{id}/WEST"))["targetPlayer"]!["playerId"]!);
            Assert.True((bool)(await host.Get("/drafts"))["teamDraft"]!["firstPick"]!);            // another deal would lose him, which the packs' screen tells
            var joined = (await host.Post($"/drafts/{id}/WEST/buy"))["draftPlayerGets"]!.AsArray();
            // Three players join, and the chosen one has to lead the list.
            Assert.Equal((3, pick), (joined.Count, (int)joined[0]!["playerId"]!));
        }
        Assert.Equal("EXCEED_DRAFT_BUY_MAX_COUNT", (await host.Refused($"/drafts/{id}/WEST/open")).Code);
    }

    [Theory]
    [InlineData(0, "2026-05-11")]                   // the season's draft follows the newcomers'
    [InlineData(10, "2026-06-01")]                  // it will be over by then
    public async Task A_newcomer_without_free_deals_waits_for_a_draft_that_comes(int day, string next)
    {
        await using var host = await ServerHost.Start();
        // The clock moves before the club is founded, as the day of founding decides which draft
        // comes next.
        host.Clock.Advance(TimeSpan.FromDays(day));
        await host.Found("4711471147114711");
        int id = (int)(await host.Get("/drafts"))["draft"]!["draftId"]!;
        await host.Post($"/drafts/{id}/WEST/open");
        // Opening and two refreshes make three deals, which use up the free ones.
        for (int i = 0; i < 2; i++) await host.Post($"/drafts/{id}/WEST/refresh");
        var door = await host.Get("/scout");
        Assert.Equal((true, host.Server.Look(host.Club, c => Drafts.Now(c)!.Value.End)), ((bool)door["draftDealt"]!, (long)door["draftEndDate"]!));           // then the deal is gone
        // Takes the deal off the table without buying it. The same field then no longer tells when
        // the deal ends but when the next draft with free deals begins.
        host.Server.With(host.Club, c => c.Part<Drafts.Desk>().Pack = "");
        // Drafts change at midnight nine hours ahead of UTC: 2026-05-11 stands for 15:00 UTC on
        // May 10. Equal compares the instants, so the differing offsets don't matter.
        var free = DateTimeOffset.Parse(next + "T00:00+09:00", CultureInfo.InvariantCulture);
        Assert.Equal(free, DateTimeOffset.FromUnixTimeMilliseconds((long)(await host.Get("/scout"))["draftEndDate"]!));
    }

    /// <summary>
    /// The player is put into several places that hold his card id, and after the signing each must
    /// hold the new id or none.
    /// </summary>
    [Fact]
    public async Task Who_signs_as_a_free_agent_keeps_what_he_has_learned()
    {
        await using var host = await ServerHost.WithClub();
        int card = host.Server.With(host.Club, club =>
        {
            club.Pay([.. rich, new Good("PACK_ALL_MONSTER")]);
            club.Lineup.Cards[^1].Lv = 9;
            club.Part<RecentPlayers>().Cards.Add(club.Lineup.Cards[^1].Id);
            club.Part<ArenaRun>().Closers = [club.Lineup.Cards[^1].Id];
            // A stored deck of a season that isn't his.
            int id = club.Lineup.Cards[^1].Id, year = club.World.Find(id)!.Season.Year - 1;
            // Four players of the year before and he himself as the stranger make up the stored
            // deck, so its grade of C can change when his card does.
            var others = club.World.Cards(CardKind.Normal).Where(c => c.Season.Year == year).Take(4).Select(c => c.Id);
            club.Part<RosterLockers>().All.Add(new() { Content = new() { Relievers = [.. others, id], DeckYear = year, DeckGrade = "C" } });
            return id;
        });
        Assert.Equal("CANNOT_FA_ATTEMPT", (await host.Refused("/fa/attempt", ("itemAttrCodes", ""))).Code);
        await host.Post($"/fa/{card}");
        // His place is set to 0 and not removed, so the list keeps its length.
        Assert.Equal([0], host.Server.With(host.Club, club => club.Part<ArenaRun>().Closers));           // an arena would hold him from the entry on
        Assert.Equal("NOT_EXIST_TEAM_ITEM", (await host.Refused("/fa/attempt", ("itemAttrCodes", "S_FA_TICKET"))).Code);
        Assert.Equal("PROTECTED_TEAM_PLAYER", (await host.Refused($"/roster/{card}/release")).Code);
        // He can't sign while the club has him as a free agent already.
        int signed = card / 100 * 100 + (int)CardKind.Fa;
        // The last two digits of a card id are its kind and the rest is the season. Dividing by
        // 100 and multiplying again clears them, and 1234507 would become 1234500 plus the kind.
        host.Server.With(host.Club, club => club.Receive(club.World.Find(signed)!));
        Assert.Equal("CANNOT_FA_ATTEMPT", (await host.Refused("/fa/attempt", ("itemAttrCodes", ""))).Code);
        await host.Post($"/roster/{signed}/release");
        // An attempt may fail by chance and then brings no player, so it is repeated until one
        // does.
        JsonNode? won = null;
        while (won is null) won = (await host.Post("/fa/attempt", ("itemAttrCodes", "")))["result"]!["faPlayerGet"]?["playerGet"];
        Assert.Equal(("FA_MIGRATION", 9, card / 100), ((string?)won["type"], (int)won["newPlayer"]!["lv"]!, (int)won["newPlayer"]!["playerId"]! / 100));
        Assert.Null(host.Server.With(host.Club, club => club.Lineup.Find(card)));
        Assert.Equal("B", host.Server.With(host.Club, club => club.Part<RosterLockers>().All[0].Content!.DeckGrade));             // he counts in every deck now
        Assert.Equal(signed, (int)Assert.Single((await host.Get("/recentSrPlayer"))["recentSrPlayers"]!.AsArray())!["teamPlayer"]!["playerId"]!);
        // The club can play without the old card.
        await host.Post("/leagues/@current/proceed");
        // A lineup that still named the old card would fail here.
        await host.Post("/leagues/@current/play", ("playForce", "true"));
    }
}
