using Server;

namespace Tests;

public class MissionTests
{
    static readonly (string, string)[] nothing = [];

    static void Did(ServerHost host, params (string Action, int Count)[] deeds) => host.Server.With(host.Club, club =>
    {
        foreach (var (action, count) in deeds) club.Did(action, count);
        return deeds.Length;
    });

    // Two presses at once, or a second one because the first answer was lost.
    static async Task PaidOnce(ServerHost host, string claim, params (string, string)[] form)
    {
        var answers = await Task.WhenAll(host.Send(claim, form), host.Send(claim, form));
        Assert.Equal(["ALREADY_RECV_REWARD", "SUCCESS"], answers.Select(a => (string)a["resultCode"]!).Order());
    }

    static (string, string)[] Guide(int step, int no) => [("guideMissionStep", $"{step}"), ("no", $"{no}")];

    [Fact]
    public async Task Playing_moves_missions_of_the_day_the_week_and_the_guide()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post("/guideMission/attend");
        for (int game = 0; game < 5; game++)
        {
            while ((string)(await host.Get("/leagues/@current"))["league"]!["status"]! != "READY") if (game == 0) await host.Post("/leagues/@current/proceed");
            await host.Post("/leagues/@current/play", ("playForce", "true"));
        }
        var missions = await host.Get("/missions");
        Assert.Equal((true, 5), ((bool)missions["dailyMissions"]!["missions"]![0]!["clear"]!, (int)missions["weeklyMissions"]!["missions"]![0]!["currCnt"]!));
        Assert.Equal(3, (int)(await host.Get("/missions/nu"))["missions"]![0]!["currCnt"]!);
        // A client that tells of games has no say in their number.
        await host.Post("/guideMission/increase", ("actionCode", "LEAGUE_PLAY"), ("cnt", "100"));
        Assert.Equal(5, (int)(await host.Get("/guideMission"))["actionCnts"]!.AsArray().First(a => (string)a!["actionCode"]! == "LEAGUE_PLAY")!["cnt"]!);
        Assert.Equal(3000, (int)(await host.Post("/guideMission/reward", Guide(1, 1)))["reward"]!["ap"]!);
        Assert.Equal("ALREADY_RECV_REWARD", (await host.Refused("/guideMission/reward", Guide(1, 1))).Code);
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/guideMission/reward", Guide(1, 4))).Code);
    }

    [Fact]
    public async Task A_win_moves_missions_once_it_was_seen()
    {
        await using var host = await ServerHost.WithClub();
        async Task<int> Wins() => (int)(await host.Get("/missions"))["weeklyMissions"]!["missions"]![1]!["currCnt"]!;
        async Task<string> Badge() => (string)(await host.Get("/badgeAlbum"))["badges"]!.AsArray().Single(b => (string)b!["badgeCode"]! == "badge-wins")!["badgeDescr"]!;
        async Task<int> InTheNews()
        {
            host.Server.With(host.Club, club => club.Part<NewsFeed>().Entries.Find(e => e.Kind == "MISSION")!.Missions = [new() { Task = 1 }]);
            return (int)(await host.Get("/feeds"))["feeds"]!.AsArray().Single(f => $"{f!["data"]?["type"]}" == "MISSION")!["data"]!["missions"]![0]!["currCnt"]!;
        }
        await host.Get("/leagues/@current");
        await host.Post("/leagues/@current/proceed");
        while ((string)(await host.Post("/leagues/@current/play", ("playForce", "true")))["gameResult"]!["winStatus"]! != "WIN") await host.Get("/leagues/@current");
        Assert.Equal((0, 0), (await Wins(), await InTheNews()));
        Assert.EndsWith(" 0/1,500", await Badge());
        await host.Get("/leagues/@current");
        Assert.Equal((1, 1), (await Wins(), await InTheNews()));
        Assert.EndsWith(" 1/1,500", await Badge());
    }

    [Fact]
    public async Task Every_mission_of_a_day_and_a_week_pays_once_and_the_next_day_begins_anew()
    {
        await using var host = await ServerHost.WithClub();
        var first = await host.Get("/missions");
        var daily = first["dailyMissions"]!["missions"]!.AsArray();
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/missions/dailyReward/1", nothing)).Code);
        Did(host, [.. new[] { "LEAGUE_PLAY", "LEAGUE_WIN", "LADDER_PLAY", "CARDPACK_BUY", "TRAINING", "SCOUT_REPORT_USE", "SC_ENERGY_PLAY", "SC_GM_WIN", "TRADE" }.Select(action => (action, 200))]);
        for (int no = 1; no <= daily.Count + 1; no++) await PaidOnce(host, $"/missions/dailyReward/{no}");
        foreach (var mission in first["weeklyMissions"]!["missions"]!.AsArray())
        {
            // The last one counts days, so that one day isn't enough.
            bool isDays = (string)mission!["link"]! == "MISSION";
            for (int lv = 0; lv < (isDays ? 0 : (int)mission["maxLv"]!); lv++) await host.Post($"/missions/weeklyReward/{mission["missionId"]}");
            Assert.Equal(isDays ? "CANNOT_RECV_REWARD" : "ALREADY_RECV_REWARD", (await host.Refused($"/missions/weeklyReward/{mission["missionId"]}", nothing)).Code);
        }
        foreach (var _ in first["weeklyMissions"]!["clearRewards"]!.AsArray()) await host.Post("/missions/weeklyClearReward");
        await host.Crash();
        // Only those of newcomers, on the same screen, still wait.
        var last = await host.Get("/missions");
        int newcomers = last["nuMissions"]!.AsArray().Count(m => (string)m!["missionStatus"]! == "REWARD");
        Assert.True(newcomers > 0);
        Assert.Equal((newcomers, "ALREADY_RECV_REWARD"), ((int)last["rewardableMissions"]!, (await host.Refused("/missions/weeklyClearReward", nothing)).Code));

        host.Clock.Advance(TimeSpan.FromHours(3.1));            // midnight in Korea
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/missions/dailyReward/1", nothing)).Code);
        Assert.Equal(1, (int)(await host.Get("/missions"))["weeklyMissions"]!["missions"]!.AsArray().Last()!["currCnt"]!);
    }

    [Fact]
    public async Task What_nobody_took_of_a_day_and_a_week_comes_by_post_when_they_are_over()
    {
        await using var host = await ServerHost.WithClub();
        string Posted() => host.Server.With(host.Club, club => string.Join(' ', club.Part<Post>().Gifts.Where(g => g.Title.English == "Mission rewards").SelectMany(g => g.Goods)
            .GroupBy(g => g.Code).Select(g => $"{g.Key}:{g.Sum(s => s.Count)}").Order()));
        Did(host, ("LADDER_PLAY", 12), ("TRADE", 3));
        await host.Post("/missions/weeklyReward/7");            // the first of the two steps of trades

        host.Clock.Advance(TimeSpan.FromHours(3.1));            // midnight in Korea
        await host.Get("/missions");
        Assert.Equal("ADV_BALL_TOKEN:3", Posted());
        host.Clock.Advance(TimeSpan.FromDays(7));
        await host.Get("/missions");
        Assert.Equal("ADV_BALL_TOKEN:3 AP:3000 TICKET_3:1", Posted());
        host.Clock.Advance(TimeSpan.FromDays(7));
        await host.Get("/missions");
        Assert.Equal("ADV_BALL_TOKEN:3 AP:3000 TICKET_3:1", Posted());
    }

    [Fact]
    public async Task A_pack_counts_once_whether_it_was_bought_or_given()
    {
        await using var host = await ServerHost.WithClub();
        int Opened() => host.Server.With(host.Club, club => club.Done("CARDPACK_BUY"));
        int before = Opened();
        await host.Post("/gifts/@all");                         // three packs are among the first gifts
        Assert.Equal(before + 3, Opened());
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Ap, 30_000)));
        await host.Post("/items/3002/buy");                     // one with ten cards
        Assert.Equal(before + 4, Opened());
    }

    [Fact]
    public async Task Newcomers_finish_with_a_player_of_their_choice()
    {
        await using var host = await ServerHost.WithClub();
        Did(host, [.. new[] { "LEAGUE_PLAY", "CARDPACK_BUY", "TRAINING", "SCOUT_REPORT_USE", "LADDER_PLAY", "CORE_BAT_POTENTIAL", "TRADE", "CLAN_JOIN" }.Select(action => (action, 30))]);
        int all = 0;
        for (bool isOpen = true; isOpen;)
        {
            isOpen = false;
            foreach (var mission in (await host.Get("/missions/nu"))["missions"]!.AsArray().Where(m => !(bool)m!["received"]!))
                if ((bool)mission!["allClearMission"]!) all = (int)mission["missionId"]!;
                else
                {
                    isOpen = true;
                    await PaidOnce(host, $"/missions/nu/reward/{mission["missionId"]}/{mission["lv"]}");
                }
        }
        Assert.Equal("OPTION_REQUIRE", (await host.Refused($"/missions/nu/reward/{all}/1", nothing)).Code);
        Assert.Single((await host.Post($"/missions/nu/reward/{all}/1", ("option", "BAL")))["reward"]!["playerGets"]!.AsArray());
    }

    [Fact]
    public async Task Growing_pays_for_each_step_once()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => (club.Profile.HighGrade, club.Lineup.HighOverall) = (29, 2000));
        var growth = (await host.Get("/missions/nu"))["growthMissions"]!;
        foreach (var step in growth["leagueGradeMissions"]!.AsArray().Concat(growth["highOverallMissions"]!.AsArray())) await PaidOnce(host, $"/missions/nu/growth/reward/{step!["missionId"]}");
    }

    [Fact]
    public async Task The_guide_opens_by_days_and_its_last_card_comes_by_post()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post("/guideMission/attend");
        var rows = JsonNode.Parse(await File.ReadAllTextAsync(Path.Combine(GameContent.Folder, "tables", "guide-missions.json")))!.AsArray();
        Did(host, [.. rows.Select(r => (string)r!["actionCode"]!).Where(a => a != "" && !a.EndsWith("_VISIT") && !a.StartsWith("CORE_")).Select(a => (a, 10))]);
        foreach (var visit in rows.Select(r => (string)r!["actionCode"]!).Where(a => a.EndsWith("_VISIT"))) await host.Post("/guideMission/increase", ("actionCode", visit), ("cnt", "1"));
        // nobody can choose others before the end, so those of a new club must be able to do it all
        var core = host.Server.With(host.Club, club =>
        {
            club.Lineup.Find(club.Lineup.Core[0])!.Lv = 2;
            foreach (bool isPitcher in new[] { false, true }) club.Lineup.Cards.First(c => !club.Lineup.Core.Contains(c.Id) && club.World.Find(c.Id)!.IsPitcher == isPitcher).Lv = 15;
            return club.Lineup.Core;
        });
        await host.Post($"/roster/{core[0]}/train", [.. "contact power battingEye speed df movement control oslg mt stamina".Split(' ').Select(r => (r, r == "power" ? "1" : "0"))]);
        await host.Post($"/roster/{core[0]}/upgrade", ("useTicket", "false"), ("ticketNo", "0"));
        await host.Post($"/roster/{core[1]}/strategy", ("strategy", "3,3,3,4,3,3,1"));
        await host.Post($"/potentialStat/players/{core[0]}/reset", ("itemAttrCode", "RESET_POTENTIAL"));
        for (int day = 1; day <= 6; day++)
        {
            for (int no = 1; no <= 4; no++) await PaidOnce(host, "/guideMission/reward", [.. Guide(day, no), ("option", "BAL")]);
            if (day < 6) Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/guideMission/reward", Guide(day + 1, 1))).Code);
            host.Clock.Advance(TimeSpan.FromDays(1));
            await host.Post("/guideMission/attend");
        }
        int gifts = (await host.Get("/mailBox"))["gifts"]!.AsArray().Count;
        await host.Post("/guideMission/reward", Guide(100, 1));
        Assert.Equal(gifts + 1, (await host.Get("/mailBox"))["gifts"]!.AsArray().Count);
    }

    [Fact]
    public async Task Every_achievement_pays_each_level_once_and_ends_with_a_badge()
    {
        await using var host = await ServerHost.WithClub();
        var rows = JsonNode.Parse(await File.ReadAllTextAsync(Path.Combine(GameContent.Folder, "tables", "achievements.json")))!.AsArray();
        Did(host, [.. rows.Select(r => ((string)r!["action"]!, 1500))]);
        Assert.All((await host.Get("/badgeAlbum"))["badges"]!.AsArray().Where(b => (string)b!["badgeCategory"]! == "ACHV"), b => Assert.EndsWith("Missions.", (string)b!["badgeDescr"]!));
        foreach (var row in rows)
        {
            for (int lv = 1; lv <= row!["levels"]!.AsArray().Count; lv++) await PaidOnce(host, "/achievements/reward", ("achvId", $"{row["achvId"]}"), ("lv", $"{lv}"));
            host.Clock.Advance(TimeSpan.FromSeconds(1));
        }
        var owned = (await host.Get("/badgeAlbum"))["badges"]!.AsArray().Where(b => (bool)b!["owned"]!).Select(b => (string)b!["badgeCode"]!);
        Assert.Equal(rows.Count, rows.Select(r => (string)r!["badgeCode"]!).Distinct().Intersect(owned).Count());       // each has one of its own
        Assert.Equal((string)rows[^1]!["badgeCode"]!, (string)(await host.Get("/teams/@me"))["teamInfo"]!["badges"]![1]!["badgeCode"]!);        // beside the one that the club wears
        Assert.Equal(0, (int)(await host.Get("/achievements"))["teamAchvs"]!["rewardableAchvs"]!);
        await host.Crash();
        var complete = (await host.Get("/achievements"))["completeAchvs"]!.AsArray();
        Assert.Equal(rows.Count, complete.Count);
        Assert.Distinct(complete.Select(a => (string)a!["badgeCode"]!));
    }

    [Fact]
    public async Task The_next_answer_that_can_tells_of_an_achievement_once()
    {
        await using var host = await ServerHost.WithClub();
        await host.Get("/teams/@me");
        Did(host, ("TRAINING", 60));
        // None of their screens would show it.
        foreach (var silent in new[] { "/missions", "/arena", "/ladders/@current" }) await host.Get(silent);
        await host.Crash();
        Assert.Equal([1, 2], (await host.Get("/teams/@me"))["completeAchvs"]!.AsArray().Select(a => (int)a!["lv"]!));
        Assert.Empty((await host.Get("/teams/@me"))["completeAchvs"]!.AsArray());
    }
}
