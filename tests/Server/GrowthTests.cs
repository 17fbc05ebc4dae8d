using Server;

namespace Tests;

public class GrowthTests
{
    static readonly CardKind[] kinds = [CardKind.Monster, CardKind.Ultimate];

    // A card of the club that may have skills and records, fit for everything.
    static int Grown(Club club, bool isPitcher = false, Func<Card, bool>? wanted = null)
    {
        var card = kinds.SelectMany(club.Server.World.Cards).First(c => c.IsPitcher == isPitcher && club.Lineup.Find(c.Id) is null && (wanted is null || wanted(c)));
        club.Receive(card);
        club.Lineup.Find(card.Id)!.Lv = 20;
        return card.Id;
    }

    static void GiveAll(Club club, params Good[] goods) => club.Pay([new(Good.Ap, 5_000_000), new(Good.Cash, 100_000), .. goods]);

    static int Points(JsonNode card) => (int?)card["totalInstructStat"] ?? 0;

    [Fact]
    public async Task Training_goes_on_without_the_player_and_counts_once()
    {
        await using var host = await ServerHost.WithClub();
        int card = host.Server.With(host.Club, club => { GiveAll(club); return Grown(club); });
        await host.Post("/instruct/slots/1/start", ("playerId", $"{card}"), ("useTicket", "false"));
        Assert.Equal("INVALID_REQUEST", (await host.Refused("/instruct/slots/2/start", ("playerId", $"{card}"))).Code);
        Assert.Equal("CANNOT_FINISH_INSTRUCT", (await host.Refused("/instruct/slots/1/result", ("ticketNo", "0"))).Code);
        host.Clock.Advance(TimeSpan.FromHours(-30));
        var slot = (await host.Get("/instruct"))["slots"]![0]!;
        Assert.Equal(4 * 3_600_000, (long)slot["endDate"]! - host.Clock.Now);

        host.Clock.Advance(TimeSpan.FromDays(1));
        await host.Crash();
        Assert.Equal(1, (int)(await host.Get("/main"))["instructFinishedCnt"]!);
        var result = (await host.Post("/instruct/slots/1/result", ("ticketNo", "0")))["result"]!;
        Assert.Equal(Points(result["newPlayer"]!), result["stats"]!.AsArray().Count);
        // asking twice draws nothing anew
        Assert.Equal($"{result["stats"]}", $"{(await host.Post("/instruct/slots/1/result", ("ticketNo", "0")))["result"]!["stats"]}");
        var info = (await host.Post("/instruct/slots/1/finish"))["info"]!;
        Assert.Equal("EMPTY", (string?)info["slots"]![0]!["status"]);
        Assert.Equal("CANNOT_FINISH_INSTRUCT", (await host.Refused("/instruct/slots/1/finish")).Code);
        Assert.Equal((int)result["totalInstructStat"]!, host.Server.With(host.Club, club => club.Lineup.Find(card)!.Instructed.Sum()));

        Assert.Equal("INVALID_REQUEST", (await host.Refused("/instruct/slots/1/start", ("playerId", $"{card}"))).Code);
        await host.Post($"/instruct/players/{card}/specialReset", ("useTicket", "false"));
        await host.Post("/instruct/slots/1/start", ("playerId", $"{card}"), ("useTicket", "false"));
        int before = host.Server.With(host.Club, club => club.Purse.Ap);
        var again = (await host.Post("/instruct/slots/1/result", ("ticketNo", "1")))["result"]!;
        Assert.Equal(before - 24 * 150, host.Server.With(host.Club, club => club.Purse.Ap));
        Assert.InRange((int)again["totalInstructStat"]!, (int)result["totalInstructStat"]! + 1, 10);
    }

    [Fact]
    public async Task Equipment_adds_what_the_script_says()
    {
        await using var host = await ServerHost.WithClub();
        var pieces = JsonNode.Parse(File.ReadAllText(Path.Combine(GameContent.Folder, "tables", "equipment.json")))!["items"]!.AsArray().Select(i => (string)i!["itemAttrCode"]!).ToList();
        host.Server.With(host.Club, club => club.Pay([.. pieces.Select(code => new Good(code))]));
        var script = new ScriptState();
        script.Run(File.ReadAllText(Path.Combine(GameContent.Folder, "script", "inventory.lua")), "inventory");
        for (int grade = 0; grade < 5; grade++)
        {
            var worn = pieces.Skip(grade * 5).Take(5).ToArray();
            var roster = (await host.Post("/rosterInventory", ("itemAttrCodes", string.Concat(worn.Select(code => code + ","))))).AsObject()["roster"]!;
            var stats = (ScriptTable)script.Call("getStats", (object)worn)[0]!;
            foreach (var (rating, points) in roster["itemBufStats"]!.AsObject()) Assert.Equal((int)points!, (int)(double)stats[rating]!);
        }
        Assert.Equal("INVALID_REQUEST", (await host.Refused("/rosterInventory", ("itemAttrCodes", "BAT_C,BAT_B,"))).Code);
        foreach (var other in new[] { "TRAIT_AS_2,", "AP,", "MILEAGE," }) Assert.Equal("NOT_EXIST_TEAM_ITEM", (await host.Refused("/rosterInventory", ("itemAttrCodes", other))).Code);
        await host.Crash();
        Assert.Equal(5, (await host.Get("/rosterInventory"))["useItems"]!.AsObject().Count);
    }

    [Fact]
    public async Task A_skill_changes_for_its_price_and_earns_mileage()
    {
        await using var host = await ServerHost.WithClub();
        int card = host.Server.With(host.Club, club => { GiveAll(club, new Good("SELECT_SKILL_LV3_ALL", 1)); return Grown(club); });
        string Skills(int no) => host.Server.With(host.Club, club => club.Lineup.Find(card)!.Skills[no - 1]) ?? "";
        int Cash() => host.Server.With(host.Club, club => club.Count(Good.Cash));

        int cash = Cash();
        await host.Post($"/roster/{card}/skills/1", ("ticketNo", "0"));
        Assert.Equal(cash, Cash());                                     // the first one is free
        for (int i = 0; i < 110; i++)
        {
            var before = Skills(1);
            await host.Post($"/roster/{card}/skills/1", ("ticketNo", "0"));
            Assert.NotEqual(before[..^2], Skills(1)[..^2]);             // another level looks like the same skill
        }
        Assert.Equal(cash - 110 * 12, Cash());
        var claimed = await host.Post("/skillMileage/reward");
        Assert.Equal(2, ((string)claimed["reward"]!["content"]!).Split('\n').Length);
        Assert.Equal(3, claimed["tokens"]!.AsArray().Count);

        var wishes = await host.Get($"/roster/{card}/skills/2/select");
        var wish = wishes["skillsLv3"]!.AsArray().Select(s => (string)s!["skillCode"]!).First(code => code[..^2] != Skills(1)[..^2]);
        await host.Post($"/roster/{card}/skills/2/select", ("skillCode", wish));
        var more = wishes["skillsLv3"]!.AsArray().Select(s => (string)s!["skillCode"]!).First(code => code != wish && code[..^2] != Skills(1)[..^2]);
        Assert.Equal("NOT_EXIST_TEAM_ITEM", (await host.Refused($"/roster/{card}/skills/2/select", ("skillCode", more))).Code);
        await host.Post($"/roster/{card}/skills/3", ("ticketNo", "0"));
        var (active, spare) = (Skills(2), Skills(3));
        await host.Post($"/roster/{card}/skills/2/exchange", ("targetNo", "3"));
        Assert.Equal((spare, active), (Skills(2), Skills(3)));
        Assert.Equal("INVALID_SKILL", (await host.Refused($"/roster/{card}/skills/4", ("ticketNo", "0"))).Code);
        await host.Post($"/roster/{card}/skillSlots/4", ("useTicket", "false"));
        await host.Post($"/roster/{card}/skills/4", ("ticketNo", "0"));
        Assert.Equal("CANNOT_EXTEND_SKILL_SLOT", (await host.Refused($"/roster/{card}/skillSlots/4", ("useTicket", "false"))).Code);
        Assert.Equal(4, new[] { 1, 2, 3, 4 }.Select(no => Skills(no)[..^2]).Distinct().Count());
        host.Server.With(host.Club, club => club.Lineup.Find(card)!.Lv = 8);
        foreach (int no in new[] { 1, 2, 3, 4 }) await host.Post($"/roster/{card}/skills/{no}", ("ticketNo", "0"));         // an advance takes levels, not skills
    }

    [Fact]
    public async Task A_club_has_a_skill_for_each_place_of_a_franchise_player_and_the_last_one_stays_for_nothing()
    {
        await using var host = await ServerHost.WithClub();
        int card = host.Server.With(host.Club, club =>
        {
            GiveAll(club);
            var franchise = club.World.Cards(CardKind.Franchise).First();
            club.Receive(franchise);
            club.Lineup.Find(franchise.Id)!.Lv = 20;
            return franchise.Id;
        });
        await host.Post($"/roster/{card}/skillSlots/4", ("useTicket", "false"));
        await host.Post($"/roster/{card}/skills/2", ("ticketNo", "0"));
        host.Server.With(host.Club, club => club.Lineup.Find(card)!.Lv = 8);
        await host.Post($"/roster/{card}/skills/4", ("ticketNo", "0"));                             // a bought place stays open without the level
        Assert.Empty((await host.Get($"/roster/{card}/skills/2"))["odds"]!.AsArray());              // so the client doesn't offer a change
        int cash = host.Server.Look(host.Club, club => club.Count(Good.Cash));
        Assert.Equal("INVALID_SKILL", (await host.Refused($"/roster/{card}/skills/2", ("ticketNo", "0"))).Code);
        Assert.Equal(cash, host.Server.Look(host.Club, club => club.Count(Good.Cash)));
    }

    [Fact]
    public async Task A_record_counts_once_it_is_switched_on()
    {
        await using var host = await ServerHost.WithClub();
        var (card, before) = host.Server.With(host.Club, club =>
        {
            int id = Grown(club, wanted: c => c.Season.IsAllStar);
            var boxes = club.Pay(new Good("TRAIT_BOX_TH", 3));
            Assert.Equal((3, "Title record box ×3"), (boxes.traitBoxes.Count, boxes.content));         // told first, then opened
            club.Pay(new Good(Server.Records.ItemOf("AS", club.Server.World.Find(id)!.Season.RecordLevel(Awards.AllStar)), 2));
            return (id, Growth.Overall(club.Server.World.Find(id)!, club.Lineup.Find(id)!));
        });
        int Overall() => host.Server.With(host.Club, club => Growth.Overall(club.Server.World.Find(card)!, club.Lineup.Find(card)!));
        foreach (var step in new[] { "on", "upgraded" })
        {
            await host.Post($"/trait/players/{card}/equip", ("traitCode", "AS"));
            Assert.True(Overall() > before, step);
            before = Overall();
        }
        Assert.Equal("INVALID_REQUEST", (await host.Refused($"/trait/players/{card}/equip", ("traitCode", "AS"))).Code);
        await host.Crash();
        Assert.Equal(before, Overall());
    }

    [Fact]
    public async Task An_award_for_the_team_counts_for_it_beside_one_that_does_not()
    {
        const int best = 8;
        await using var host = await ServerHost.WithClub();
        int card = host.Server.With(host.Club, club =>
        {
            club.Pay(new Good("TRAIT_AD_MVP_F_1"), new Good("TRAIT_AD_GG_1"));
            return Grown(club, wanted: c => c.Season.RecordLevel(best) > 0 && c.Season.RecordLevel(Server.Records.Gold) > 0);
        });
        foreach (var (award, worn) in new[] { ("AD_MVP_F", best), ("AD_GG", Server.Records.Gold) })
        {
            await host.Post($"/trait/players/{card}/equip", ("traitCode", award));
            Assert.Equal(worn, host.Server.Look(host.Club, club => club.Lineup.Find(card)!.Award));
        }
    }

    [Fact]
    public async Task Odds_hold()
    {
        await using var host = await ServerHost.WithClub();
        const int draws = 10_000;
        host.Server.With(host.Club, club =>
        {
            int card = Grown(club);
            var levels = new int[4];
            int combined = 0, split = 0, points = 0;
            club.Purse.FreeCash = int.MaxValue / 2;
            for (int i = 0; i < draws; i++)
            {
                Server.Skills.Change(club, card, 1);
                levels[club.Lineup.Find(card)!.Skills[0]![^1] - '0']++;
                club.Purse.Items["TRAIT_TH_HR_3"] = 4;
                var before = Count(club, 4);
                RecordExchange.Combine(club, "TRAIT_TH_HR_3,TRAIT_TH_HR_3,TRAIT_TH_HR_3");
                combined += Count(club, 4) - before;
                club.Purse.Items["TRAIT_TH_HR_3"] = 1;
                before = Count(club, 2);
                RecordExchange.Split(club, "TRAIT_TH_HR_3");
                split += Count(club, 2) - before - 1;
                club.Purse.Items["TRAIT_AD_GG_1"] = 3;
                RecordExchange.Combine(club, "TRAIT_AD_GG_1,TRAIT_AD_GG_1,TRAIT_AD_GG_1");
                Assert.Equal(0, club.Count("TRAIT_AD_GG_1"));           // another award comes
                club.Lineup.Find(card)!.Instructed = new int[5];
                club.Purse.Ap = 1_000_000;
                Training.Start(club, 1, card);
                Training.Result(club, 1, 1);
                Training.Finish(club, 1);
                points += club.Lineup.Find(card)!.Instructed.Sum();
            }
            Assert.InRange(levels[3] / (double)draws, .052, .068);
            Assert.InRange(levels[2] / (double)draws, .205, .235);
            Assert.InRange(combined / (double)draws, .585, .615);
            Assert.InRange(split / (double)draws, .485, .515);
            Assert.InRange(points / (double)draws, 3.5, 3.8);
            return 0;
        });

        static int Count(Club club, int level) => club.Purse.Items.Where(i => i.Key.StartsWith("TRAIT_TH") && i.Key[^1] == '0' + level).Sum(i => i.Value);
    }

    [Fact]
    public async Task A_grown_club_beats_itself_as_it_was()
    {
        await using var host = await ServerHost.WithClub();
        var (wins, before, after) = host.Server.With(host.Club, club =>
        {
            GiveAll(club);
            var was = club.Lineup.Standing();
            int overall = club.Overall;
            foreach (var id in club.Lineup.First)
            {
                var own = club.Lineup.Find(id)!;
                for (int i = 0; i < 5; i++) own.Instructed[i] = 2;
                own.Lv = 20;
            }
            club.Pay(new Good("UNIFORM_S"), new("CAP_S"), new("SPIKE_S"), new("BAT_S"), new("GLOVE_S"));
            Equipment.Save(club, "UNIFORM_S,CAP_S,SPIKE_S,BAT_S,GLOVE_S,");
            int wins = 0;
            for (uint seed = 0; seed < 1000; seed++)
                wins += new BallGame(new GameSide(club), new GameSide(club, was), seed) is { Winner: { } winner } game && winner == game.Home ? 1 : 0;
            return (wins, overall, club.Overall);
        });
        Assert.InRange(after - before, 160, 180);
        Assert.InRange(wins, 660, 760);
    }
}
