using Server;

namespace Tests;

/// <summary>Everything that missions, achievements and badges ask for can be done, and the server counts it where it is done.</summary>
public sealed class DeedTests
{
    const string own = "4711471147114711", friend = "4712471247124712";
    const int MostSteps = 250, Day = 86_400;

    static readonly (string, string)[] force = [("playForce", "true")];

    [Fact]
    public async Task Each_deed_of_the_tables_can_be_done_and_counts()
    {
        await using var host = await ServerHost.Start();
        int other = await FriendTests.WithAccount(host, friend), club = await FriendTests.WithAccount(host, own);
        host.Server.With(club, Strengthen);
        var faults = new List<string>();
        int Done(string action) => host.Server.With(club, c => c.Done(action));
        foreach (var (action, before) in new[] { "missions", "achievements", "guide-missions" }.SelectMany(Actions).Distinct().ToDictionary(a => a, Done))
        {
            if (Way(action, club, other) is not { } step)
            {
                faults.Add($"{action}: nobody knows how");
                continue;
            }
            for (int steps = 0; Done(action) == before && steps < MostSteps; steps++) await step(host);
            if (Done(action) == before) faults.Add($"{action}: not counted");
        }
        Faults.None(faults);
    }

    [Fact]
    public async Task A_copy_that_makes_a_core_player_better_counts_as_his_upgrade()
    {
        await using var host = await ServerHost.WithClub();
        Assert.Equal((0, 1), host.Server.With(host.Club, club =>
        {
            int before = club.Done("CORE_BAT_UPGRADE");
            club.Receive(club.World.Find(club.Lineup.Core[0])!);
            return (before, club.Done("CORE_BAT_UPGRADE"));
        }));
    }

    static IEnumerable<string> Actions(string table) => Texts(JsonNode.Parse(File.ReadAllText(Path.Combine(GameContent.Folder, "tables", table + ".json")))!);

    static IEnumerable<string> Texts(JsonNode? node) => node switch
    {
        JsonArray all => all.SelectMany(Texts),
        JsonObject row => row.SelectMany(p => p.Key is "action" or "actionCode" ? [(string)p.Value!] : Texts(p.Value)).Where(a => a != ""),
        _ => [],
    };

    // Wins almost always, and lacks nothing.
    static int Strengthen(Club club)
    {
        foreach (var card in club.Lineup.Cards) (card.Lv, card.Training) = (14, [50, 50, 50, 50, 50]);
        club.Lineup.Limit = 5000;
        (club.Purse.Energy.Count, club.Purse.Ticket.Count) = (5000, 5000);
        club.Pay([new(Good.Ap, 50_000_000), new(Good.Cash, 500_000), .. new[] { "BALL", "BAT", "GLOVE", "TROPHY", "ULTIMATE" }.Select(t => new Good($"ADV_{t}_TOKEN", 5000)), new("SCOUT_REPORT", 50)]);
        return club.Overall;
    }

    /// <summary>One step on the way to a deed; it is taken until the deed counts.</summary>
    static Func<ServerHost, Task>? Way(string action, int club, int other)
    {
        int Core(ServerHost host, int no) => host.Server.With(club, c => c.Lineup.Core[no]);
        int New(ServerHost host, CardKind kind, Func<Card, bool>? wanted = null) => host.Server.With(club, c =>
        {
            var card = c.World.Cards(kind).First(card => c.Lineup.Find(card.Id) is null && (wanted is null || wanted(card)));
            c.Receive(card);
            (c.Lineup.Find(card.Id)!.Lv, c.Lineup.Find(card.Id)!.BonusMaxLv) = (20, 5);
            return card.Id;
        });
        return action switch
        {
            "LEAGUE_PLAY" or "LEAGUE_WIN" or "LEAGUE_TITLE" or "LEAGUE_GRADE" or "CORE_BAT_LV_15" or "CORE_PIT_LV_15" => League,
            "LADDER_JOIN" or "LADDER_PLAY" or "LADDER_WIN" or "LADDER_TIER" => Ladder,
            "ARENA_WIN" => Arena,
            "ARENA_VISIT" or "FA_VISIT" => host => host.Post("/guideMission/increase", ("actionCode", action), ("cnt", "1")),
            "TOURNAMENT_WIN" => host => Tournament(host, club),
            "CARDPACK_BUY" or "CARD_GET" => host => host.Post("/items/3001/buy"),
            "MONSTER_GET" => host => host.Post("/items/3031/buy"),
            "ULTIMATE_GET" => host => host.Post($"/advance/{New(host, CardKind.Monster, c => c.Season.Has(CardKind.Ultimate))}"),
            "TRAINING" => async host =>
            {
                if ((string?)(await host.Get("/instruct"))["slots"]![0]!["status"] != "EMPTY")
                {
                    await host.Post("/instruct/slots/1/result", ("ticketNo", "1"));
                    await host.Post("/instruct/slots/1/finish");
                }
                await host.Post("/instruct/slots/1/start", ("playerId", $"{New(host, CardKind.Normal)}"));
            },
            "SCOUT_REPORT_USE" => Report,
            "SCOUT" => async host =>
            {
                await Report(host);
                await host.Post("/normalScoutingReport/slots/1", ("tag", ""));
            },
            "SC_ENERGY_PLAY" => host => Challenge(host, 1),
            "SC_GM_WIN" => host => Challenge(host, 3),
            "TRADE" => async host => await host.Post("/trade", [("playerId1", $"{New(host, CardKind.Normal)}"), ("playerId2", $"{New(host, CardKind.Normal)}"), ("playerId3", "0"), ("playerId4", "0"),
                ("teamOption", string.Join(", ", host.Server.World.Clubs.Values.Where(c => c.Code == c.Today).Select(c => c.Code))),
                .. new[] { "useAp", "useCash", "usePreserveItem", "usePreserveAceItem", "usePreserveClassicItem", "usePreserveUltimateItem" }.Select(f => (f, "false"))]),
            "MISSION" => host => AllOfADay(host, club, other),
            "ATTENDANCE" => host => host.Post("/attendance/reward"),
            "PLAYER_UPGRADE" or "CORE_BAT_UPGRADE" => host => host.Post($"/roster/{Core(host, 0)}/upgrade", ("useTicket", "false"), ("ticketNo", "0")),
            "ADVANCE" => host => host.Post($"/advance/{New(host, CardKind.Normal, c => c.Season.Has(CardKind.Special))}"),
            "CLAN_JOIN" => async host => await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]}/join"),
            "CVC_WIN" => ClanAttack,
            "FRIEND_PLAY" => host => Friendly(host, club, other),
            "CORE_BAT_STAT" => host => host.Post($"/roster/{Grown(host, club)}/train", [("power", "1"), .. new[] { "speed", "contact", "battingEye", "df", "control", "movement", "oslg", "mt", "stamina" }.Select(r => (r, "0"))]),
            "CORE_BAT_POTENTIAL" => host => host.Post($"/potentialStat/players/{Core(host, 0)}/reset", ("itemAttrCode", "RESET_POTENTIAL")),
            "CORE_PIT_STRATEGY" => host => host.Post($"/roster/{Core(host, 1)}/strategy", ("strategy", "3,3,3,3,3,3,0,1")),
            "PLAYER_SKILL" => host => host.Post($"/roster/{New(host, CardKind.Season)}/skills/1", ("ticketNo", "0")),
            "EQUIPMENT_MODIFY" => host => host.Post("/rosterInventory", ("itemAttrCodes", "")),
            "TRAIT_EQUIP" => async host =>
            {
                int card = New(host, CardKind.Monster, c => c.Season.IsAllStar);
                host.Server.With(club, c => c.Pay(new Good(Records.ItemOf("AS", c.World.Find(card)!.Season.RecordLevel(Awards.AllStar)))));
                await host.Post($"/trait/players/{card}/equip", ("traitCode", "AS"));
            },
            _ => null,
        };
    }

    static async Task League(ServerHost host)
    {
        switch ((string?)(await host.Get("/leagues/@current"))["league"]!["status"])
        {
            case "READY": await host.Post("/leagues/@current/play", force); break;
            case "RESULT": await host.Post("/leagues/@current/reward"); break;
            case "FEED": break;
            default: await host.Post("/leagues/@current/proceed"); break;
        }
    }

    static async Task Ladder(ServerHost host)
    {
        var ladder = (await host.Get("/ladders/@current"))["ladderInfo"]!;
        if ((string?)ladder["mode"] == "REWARD")
        {
            await host.Post("/ladders/@prev/reward");
            return;
        }
        if ((string?)ladder["mode"] == "JOIN") await host.Post($"/ladders/@current/{ladder["groups"]!.AsArray().First(g => (bool)g!["joinable"]!)!["ladderGroupCode"]}/join");
        await host.Post("/ladders/@current/play", force);
        host.Clock.Advance(TimeSpan.FromSeconds(8));
        await host.Get("/ladders/@current/result");
        await host.Post("/ladders/@current/tactics/1");
        await host.Get("/ladders/@current/result");
    }

    static async Task Arena(ServerHost host)
    {
        const long length = 96 * 3_600_000L, rules = 4;
        long next = (host.Clock.Now / length / rules + 1) * rules;
        host.Clock.Set(DateTimeOffset.FromUnixTimeMilliseconds(next * length));
        host.Clock.Advance(TimeSpan.FromHours(6));
        await ArenaTests.SetTeam(host, (int)next);
        await host.Post($"/arena/{next}/join");
        host.Clock.Advance(TimeSpan.FromHours(18));
        await host.Post($"/arena/{next}/play", ("refillableCode", "T"), ("arenaCardCode", ""));
        await host.Get($"/arena/{next}/result");
    }

    static async Task Tournament(ServerHost host, int club)
    {
        var table = host.Server.With(club, CupPlay.Table);
        int no = table.At(host.Clock.Now) + 1;
        while (no % table.Fields.Length != 0) no++;
        host.Clock.Set(DateTimeOffset.FromUnixTimeMilliseconds(table.Opens(no)));
        await host.Post("/tournament/apply");
        host.Clock.Set(DateTimeOffset.FromUnixTimeMilliseconds(table.Begins(no)));
        for (int second = 0; second < Day / 8; second += 300, host.Clock.Advance(TimeSpan.FromSeconds(300)))
        {
            host.Server.With(club, c => CupPlay.Of(c).Gear = 60);
            await host.Get("/main");
        }
    }

    static async Task Report(ServerHost host)
    {
        await host.Get("/normalScoutingReport");
        await host.Post("/normalScoutingReport/refresh", ("ticketNo", "0"));
    }

    static async Task Challenge(ServerHost host, int id)
    {
        async Task<string> Status() => (string)(await host.Get($"/specialChallenges/{id}"))["status"]!;
        if (await Status() == "NO_MATCHES") await host.Post($"/specialChallenges/{id}/matches");
        host.Clock.Advance(TimeSpan.FromSeconds(1));
        await Status();
        var lobby = await host.Get($"/specialChallenges/{id}/lobby");
        if ((int)lobby["maxPlayCnt"]! is > 0 and var most && (int)lobby["playCnt"]! == most)
        {
            host.Clock.Advance(TimeSpan.FromDays(1));
            return;
        }
        await host.Post($"/specialChallenges/{id}/matches/1");
        host.Clock.Advance(TimeSpan.FromSeconds(1));
        await Status();
        await host.Get($"/specialChallenges/{id}/result");
        await host.Post($"/specialChallenges/{id}/reward");
    }

    static async Task ClanAttack(ServerHost host)
    {
        var match = await host.Get("/cvc");
        int left = (int?)match["myMatchTeams"]?.AsArray().FirstOrDefault(t => (int)t!["teamId"]! == host.Club)?["remainAtkCnt"] ?? 0;
        if (left == 0)
        {
            host.Clock.Advance(TimeSpan.FromDays(1));
            return;
        }
        foreach (var team in match["otherMatchTeams"]!.AsArray().Select(t => (int)t!["teamId"]!))
        {
            // clan mates have been here
            int target = 1 + (await host.Get($"/cvc/match/{team}"))["otherSpInfos"]!.AsArray().ToList().FindIndex(t => (string?)t!["status"] == "NOT_MATCHED");
            if (target == 0) continue;
            await host.Post($"/cvc/match/{team}/{target}", ("mySp", $"{left}"), ("equipNo", "0"), ("boosterNo", "0"));
            break;
        }
        await host.Post("/cvc/tactics/1");
        await host.Get("/cvc/result");
        await host.Post("/cvc/proceed");
    }

    static async Task Friendly(ServerHost host, int club, int other)
    {
        await FriendTests.Be(host, friend);
        await host.Send($"/friends/requests/{club}/send", []);
        await FriendTests.Be(host, own);
        await host.Post($"/friends/requests/{other}/accept");
        await host.Post($"/friends/{other}/play");
    }

    // His points of training were given to make him strong.
    static int Grown(ServerHost host, int club) => host.Server.With(club, c =>
    {
        int core = c.Lineup.Core[0];
        c.Lineup.Find(core)!.Training = new int[5];
        return core;
    });

    static async Task AllOfADay(ServerHost host, int club, int other)
    {
        host.Clock.Advance(TimeSpan.FromDays(1));
        foreach (var mission in host.Server.With(club, MissionTable.Of).Daily)
            for (int steps = 0, before = host.Server.With(club, c => c.Done(mission.Action)); host.Server.With(club, c => c.Done(mission.Action)) < before + mission.Goal && steps < MostSteps; steps++)
                await Way(mission.Action, club, other)!(host);
    }
}
