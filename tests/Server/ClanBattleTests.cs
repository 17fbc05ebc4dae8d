using Server;

namespace Tests;

/// <summary>Clan against clan, and the club match, as the server decides them.</summary>
public sealed class ClanBattleTests
{
    // A member of a clan of managers on a match day; the test clock begins on a Monday.
    static async Task<ServerHost> WithClan(Action<Club>? before = null)
    {
        var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => { before?.Invoke(club); return 0; });
        await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]}/join");
        return host;
    }

    // Whom no clan mate has beaten yet.
    static async Task<int> Opponent(ServerHost host) => (int)(await host.Get("/cvc"))["otherMatchTeams"]!.AsArray().First(t => (int)t!["starCnt"]! == 0)!["teamId"]!;

    static Task<JsonNode> Begin(ServerHost host, int team, int target, int starter) =>
        host.Post($"/cvc/match/{team}/{target}", ("mySp", $"{starter}"), ("equipNo", "0"), ("boosterNo", "0"));

    static async Task<string> Refused(ServerHost host, int team, int target, int starter) =>
        (await host.Refused($"/cvc/match/{team}/{target}", ("mySp", $"{starter}"), ("equipNo", "0"), ("boosterNo", "0"))).Code;

    [Fact]
    public async Task An_attack_goes_on_after_a_restart_and_counts_once()
    {
        await using var host = await WithClan();
        int team = await Opponent(host), stars = (int)(await host.Get("/cvc"))["matchInfo"]!["starCnt"]!;
        Assert.Equal("TACTIC", (string?)(await Begin(host, team, 1, 2))["state"]);
        Assert.Equal("ALREADY_PLAYING_CVC", await Refused(host, team, 1, 3));
        Assert.Equal("TACTIC", (string?)(await Begin(host, team, 1, 2))["state"]);                 // its answer was lost
        await host.Crash();
        Assert.Equal("TACTIC", (string?)(await host.Get("/cvc"))["gameState"]!["state"]);
        host.Server.With(host.Club, club => { club.Lineup.Starters.Reverse(); return 0; });         // the chosen pitcher pitches wherever he stands
        await host.Post("/cvc/tactics/1");
        await host.Crash();
        Assert.Equal("PLAYING", (string?)(await host.Post("/cvc/tactics/1"))["state"]);
        var game = (await host.Get("/cvc/result"))["gameResult"]!;
        bool won = (string?)game["winStatus"] == "WIN";
        Assert.Equal(won ? 14 : 6, (int)game["rewardForHome"]!["clanPoint"]!);

        var state = await host.Post("/cvc/proceed");
        Assert.Equal(won ? stars + 1 : stars, (int)state["matchInfo"]!["starCnt"]!);
        Assert.Equal(2, (int)state["myMatchTeams"]!.AsArray().Single(t => (int)t!["teamId"]! == host.Club)!["remainAtkCnt"]!);
        var attack = await host.Get($"/cvc/match/{team}");
        var starters = attack["mySpInfos"]!.AsArray();
        Assert.Equal([4], starters.Where(s => (string?)s!["status"] == "FINISHED").Select(s => (int)s!["sp"]!));
        Assert.Equal(won ? "FINISHED" : "NOT_MATCHED", (string?)attack["otherSpInfos"]![0]!["status"]);

        // He rests wherever he stands in the rotation, and whom the deck makes better is proposed before the others.
        host.Server.With(host.Club, club =>
        {
            club.Lineup.Starters.Reverse();
            var season = club.World.Find((int)starters[2]!["player"]!["playerId"]!)!.Season;
            (club.Lineup.DeckYear, club.Lineup.DeckTeam, club.Lineup.DeckGrade) = (season.Year, season.Club.Today, "S");
            return 0;
        });
        starters = (await host.Get($"/cvc/match/{team}"))["mySpInfos"]!.AsArray();
        Assert.Equal([2], starters.Where(s => (string?)s!["status"] == "FINISHED").Select(s => (int)s!["sp"]!));
        var overalls = starters.Select(s => (int)s!["player"]!["overall"]!).ToList();
        Assert.Equal(overalls.OrderDescending(), overalls);
    }

    [Theory]
    [InlineData("day", false), InlineData("clan", false), InlineData("clan", true)]
    public async Task An_attack_ends_with_its_battle_and_gives_its_items_back(string end, bool isPlayed)
    {
        await using var host = await WithClan();
        int team = await Opponent(host);
        host.Server.With(host.Club, club => club.Pay(new Good("CVC_EQUIP_1", 1)));
        await host.Post($"/cvc/match/{team}/1", ("mySp", "1"), ("equipNo", "1"), ("boosterNo", "0"));
        if (isPlayed) await host.Post("/cvc/tactics/1");
        if (end == "clan") await host.Post("/clan/leave");
        host.Clock.Advance(TimeSpan.FromDays(1));
        if (end == "clan") await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![1]!["clanId"]}/join");
        Assert.Equal("MAIN", (string?)(await host.Get("/cvc"))["type"]);
        Assert.Equal(isPlayed ? 0 : 1, host.Server.With(host.Club, club => club.Count("CVC_EQUIP_1")));
    }

    [Fact]
    public async Task An_attack_begun_in_the_last_seconds_is_still_played()
    {
        await using var host = await WithClan();
        host.Clock.Advance(TimeSpan.FromMilliseconds(host.Server.With(host.Club, club => Battles.EndOf(club.Now) - club.Now) - 5000));
        int team = await Opponent(host);
        await Begin(host, team, 1, 1);
        host.Clock.Advance(TimeSpan.FromSeconds(15));
        Assert.Equal("PLAYING", (string?)(await host.Post("/cvc/tactics/1"))["state"]);
    }

    [Fact]
    public async Task Who_is_beaten_or_has_no_attacks_left_is_left_alone()
    {
        await using var host = await WithClan();
        int team = await Opponent(host);
        Battle Today(Club club) => Battles.On(club.Server, Clans.Own(club), club.Now)!;
        host.Server.With(host.Club, club => Today(club).Others.Find(f => f.Club == team)!.Targets.ConvertAll(t => t.Beaten = true));
        Assert.Equal("INVALID_CVC_STATUS", await Refused(host, team, 1, 1));
        Assert.Equal("NOT_EXIST_CVC_MATCH_TEAM", await Refused(host, host.Club, 1, 1));

        host.Server.With(host.Club, club => Today(club).Own.Find(f => f.Club == club.Id)!.AttacksLeft = 0);
        int other = host.Server.With(host.Club, club => Today(club).Others[2].Club);
        Assert.Equal("EXCEED_CVC_GAME_LIMIT", await Refused(host, other, 1, 1));
        Assert.All((await host.Get($"/cvc/match/{other}"))["mySpInfos"]!.AsArray(), s => Assert.Equal("NO_ATTACK", (string?)s!["status"]));      // nobody has pitched
    }

    [Theory]
    [InlineData(true, 1), InlineData(false, 0)]
    public async Task Who_has_seen_the_battle_gets_the_attack_reward_by_mail_when_he_did_not_take_it(bool comes, int gifts)
    {
        await using var host = await WithClan();
        if (comes) await host.Get("/cvc");
        host.Server.With(host.Club, club =>
        {
            var battle = Battles.On(club.Server, Clans.Own(club), club.Now)!;
            battle.Attacks.AddRange(Enumerable.Repeat(new Battle.Attack { IsOurs = true, Attacker = battle.Own[0].Club, Defender = battle.Others[0].Club }, 40));
            return battle;
        });
        host.Clock.Advance(TimeSpan.FromMilliseconds(ServerClock.Midnight(host.Clock.Now) - host.Clock.Now));
        Assert.Equal(gifts, (await host.Get("/mailBox"))["gifts"]!.AsArray().Count(g => (string?)g!["content"] == "Attack reward of the clan battle"));
    }

    [Theory]
    [InlineData(1), InlineData(2)]
    public async Task Easygoing_mates_reach_the_goal_of_a_day_with_a_player_who_attacks(int busy)
    {
        await using var host = await WithClan();
        host.Server.With(host.Club, club => Clans.Own(club).Busy = busy);
        int reached = 0;
        for (int day = 0; day < 5; day++)
        {
            host.Clock.Advance(TimeSpan.FromMilliseconds(ServerClock.Midnight(host.Clock.Now) - host.Clock.Now) + TimeSpan.FromHours(21.75));
            var state = await host.Get("/cvc");
            int byMates = state["myMatchTeams"]!.AsArray().Sum(t => 3 - (int)t!["remainAtkCnt"]!);
            if (byMates + 3 >= (int)state["atkRewardGoalCnt"]!) reached++;
        }
        Assert.InRange(reached, 3, 5);
    }

    [Fact]
    public async Task A_week_is_played_while_the_player_is_away_and_paid_on_Sunday()
    {
        await using var host = await WithClan();
        host.Clock.Advance(TimeSpan.FromDays(6));
        var week = await host.Get("/cvc");
        Assert.Equal("REST", (string?)week["type"]);
        var days = week["histories"]!.AsArray();
        Assert.Equal(6, days.Count);
        // Also on the first day, which he joined in the evening.
        Assert.All(days, d => Assert.True((int)d!["gameHistory"]!["totalAtkCnt"]! > 5 && (int)d["gameHistory"]!["totalDefCnt"]! > 5));
        Assert.True((int)(await host.Post("/cvc/reward"))["reward"]!["ap"]! >= 3000);
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/cvc/reward")).Code);
    }

    [Fact]
    public async Task The_other_clans_record_tells_of_a_battle_what_the_players_saw()
    {
        await using var host = await WithClan();
        int Wins(int clan) => host.Server.With(host.Club, club => Clans.Find(club.Server, clan).League.Wins);
        for (int day = 1; day <= 5; day++)
        {
            int other = host.Server.With(host.Club, club => Battles.On(club.Server, Clans.Own(club), club.Now)!.Other), before = Wins(other);
            host.Clock.Advance(TimeSpan.FromDays(1));
            var battle = (await host.Get("/cvc/summary"))["histories"]![day - 1]!;
            Assert.Equal((int)battle["otherStarCnt"]! > (int)battle["starCnt"]! ? 1 : 0, Wins(other) - before);
        }
    }

    [Fact]
    public async Task Clans_whose_members_moved_on_find_new_ones()
    {
        await using var host = await WithClan();
        host.Server.With(host.Club, club => Clans.All(club.Server).Where(c => !c.HasPlayers).Sum(c => c.Members.RemoveAll(m => m.Role != ClanMember.Master)));
        host.Clock.Advance(TimeSpan.FromDays(1));
        var opponent = (await host.Get("/cvc"))["otherMatchTeams"]!.AsArray();
        Assert.True(opponent.Count >= 12);
    }

    [Fact]
    public async Task A_clan_that_has_the_strongest_managers_still_meets_its_equals()
    {
        await using var host = await WithClan();
        host.Server.With(host.Club, club =>
        {
            club.Server.Shared.Get<ManagerLevel>().Overall = 120;
            club.Server.Clubs.Renew(Managers.Clubs(club.Server));
            var managers = Managers.Clubs(club.Server).ToHashSet();
            foreach (var clan in Clans.All(club.Server)) clan.Members.RemoveAll(m => managers.Contains(m.Club));
            var own = Clans.Own(club);
            own.Members.RemoveAll(m => m.Club != club.Id);
            own.Members.AddRange(managers.Take(19).Select(id => new ClanMember { Club = id }));
            return 0;
        });
        for (int day = 0; day < 4; day++)
        {
            host.Clock.Advance(TimeSpan.FromDays(1));
            await host.Get("/cvc");
            Assert.InRange(host.Server.With(host.Club, club => Battles.On(club.Server, Clans.Own(club), club.Now)!.Others.Average(f => club.Server.Clubs.Get(f.Club).Overall / (double)Lineup.Places)), 112, 124);
        }
        Assert.DoesNotContain(host.Server.With(host.Club, club => club.Server.Shared.Get<MateLevels>().Cards.Keys.ToList()), id => id <= 300);      // newcomers find the weakest as they were
    }

    [Fact]
    public async Task Clans_keep_up_with_a_player_but_clubs_of_his_league_wait_for_its_end()
    {
        const int strong = 600;         // a computer club
        await using var host = await WithClan();
        await host.Get("/leagues/@current");
        host.PlayLike(strong);
        int Cards(int club) => host.Server.With(host.Club, c => c.Server.Clubs.Get(club).Overall / Lineup.Places);
        int own = Cards(host.Club), mate = host.Server.With(host.Club, club =>
        {
            int id = Clans.Own(club).Members.First(m => ComputerClubs.Has(m.Club)).Club;
            var season = club.Part<LeagueSeason>();
            (season.Status, season.Clubs.First(c => c.Id != club.Id).Id) = ("READY", id);
            return id;
        }), before = Cards(mate);
        for (int day = 0; day < 20; day++)
        {
            host.Clock.Advance(TimeSpan.FromDays(1));
            await host.Get("/cvc");
            Assert.Empty(host.Server.Look(host.Club, club => Battles.Week(club.Server, Clans.Own(club), club.Now) is var week ? week.Before.Intersect(week.Battles.ConvertAll(b => b.Other)).ToList() : []));
            var others = host.Server.With(host.Club, club => Battles.On(club.Server, Clans.Own(club), club.Now)?.Others.ConvertAll(f => f.Club));
            if (day > 6 && others is not null) Assert.InRange(others.Average(Cards), own - 6, own + 6);
        }
        Assert.Equal(before, Cards(mate));
        var best = host.Server.With(host.Club, club => Clans.All(club.Server).Where(c => c.League.Rank <= 10 && !c.HasPlayers).Select(c => c.Members.ConvertAll(m => m.Club)).ToList());
        Assert.InRange(best.Count(clan => clan.Average(Cards) > own - 6), best.Count - 1, best.Count);          // one may just have risen
    }

    [Fact]
    public async Task A_club_match_ends_when_one_side_is_beaten_and_pays_once()
    {
        await using var host = await WithClan();
        await host.Post("/clanWar/roster");
        host.Server.With(host.Club, club => club.Lineup.Find(club.Lineup.Starters[0])!.Tiredness = 100);
        int Strength(JsonNode teams, Func<JsonNode, JsonNode?> id) => (int)teams.AsArray().Single(t => (int)id(t!)! == host.Club)!["overall"]!;
        int shown = Strength((await host.Get("/clanWar"))["teams"]!, t => t["teamId"]);
        Assert.Equal("MATCHING", (string?)(await host.Post("/clanWar/play"))["type"]);
        host.Clock.Advance(TimeSpan.FromSeconds(3));
        var match = await host.Get("/clanWar/play");
        Assert.Equal(shown, Strength(match["myTeams"]!, t => t["team"]!["teamId"]));                              // the registered team's, whoever is tired today
        int games = 0;
        for (; !(bool)match["finished"]!; games++)
        {
            int place = 1 + match["myTeams"]!.AsArray().ToList().FindIndex(t => (string?)t!["winStatus"] == "");
            if (games == 0) await host.Post("/clanWar/teams/3");                                               // its answer was lost, and he chooses anew
            Assert.Equal(match["myTeams"]![place - 1]!["team"]!["teamName"]!.ToString(), (string?)(await host.Post($"/clanWar/teams/{place}"))["teamName"]);
            Assert.Equal("PLAYING", (string?)(await host.Post("/clanWar/tactics/1"))["type"]);
            Assert.Equal("GAME_RESULT", (string?)(await host.Post("/clanWar/tactics/1"))["type"]);              // its answer was lost
            Assert.Equal("GAME_RESULT", (string?)(await host.Get("/clanWar/play"))["type"]);
            Assert.Null((await host.Get("/clanWar"))["pointReward"]);                                           // it would tell how the game ends
            match = await host.Post("/clanWar/proceed");
        }
        Assert.InRange(games, 5, 9);
        var beaten = new[] { "myTeams", "otherTeams" }.Select(side => match[side]!.AsArray().All(t => (string?)t!["winStatus"] == "LOSE")).ToArray();
        Assert.Single(beaten, b => b);
        Assert.Equal(beaten[1] ? 30 : -15, (int)match["myClanPointDelta"]!);

        var home = await host.Post("/clanWar/proceed");
        Assert.Equal(beaten[1] ? 800 : 300, (int)home["pointReward"]!["reward"]!["ap"]!);
        Assert.Null((await host.Get("/clanWar"))["pointReward"]);

        // Clan mates see each other's teams, but not their money.
        var mate = (await host.Get($"/clanWar/roster/{match["myTeams"]![1]!["team"]!["teamId"]}"))["team"]!;
        Assert.Equal(match["myTeams"]![1]!["team"]!["teamName"]!.ToString(), mate["teamName"]!.ToString());
        Assert.Null(mate["ap"]);
    }

    [Theory]
    [InlineData("/cvc/roster", "current")]
    [InlineData("/clanWar/roster", "teamRoster")]
    public async Task A_line_up_for_the_clan_begins_with_its_first_starter(string path, string member)
    {
        await using var host = await WithClan();
        host.Server.With(host.Club, club => club.Lineup.NextStarter = 3);
        await host.Post(path);
        Assert.Equal(0, (int)(await host.Get(path))[member]!["nextSpNo"]!);
    }

    [Theory]
    [InlineData("/cvc/roster", "current")]
    [InlineData("/cvc/roster", "next")]
    [InlineData("/clanWar/roster", "teamRoster")]
    public async Task Who_has_left_the_club_plays_for_the_clan_no_longer(string path, string member)
    {
        await using var host = await WithClan();
        await host.Post(path);
        var submitted = await Players();
        int Release(Func<Lineup, int> choose) => host.Server.With(host.Club, club =>
        {
            int card = choose(club.Lineup);
            club.Lineup.Replace(card, club.Lineup.Backups[^1]);
            club.Release(card);
            return card;
        });
        int benched = Release(lineup => lineup.Backups[0]);
        Assert.Equal(submitted.Where(id => id != benched), await Players());
        int first = Release(lineup => lineup.Startings[0].Card);
        Assert.DoesNotContain(first, await Players());

        async Task<List<int>> Players() => [.. (await host.Get(path))[member]!["players"]!.AsArray().Select(p => (int)p!["playerId"]!)];
    }

    [Theory]
    [InlineData("/cvc/roster", "current")]
    [InlineData("/cvc/roster", "next")]
    [InlineData("/clanWar/roster", "teamRoster")]
    public async Task Who_becomes_a_greater_card_keeps_his_place_in_the_clan(string path, string member)
    {
        await using var host = await WithClan();
        await host.Post(path);
        var (place, old) = host.Server.With(host.Club, club =>
        {
            foreach (var code in new[] { "ADV_BALL_TOKEN", "ADV_BAT_TOKEN", "ADV_GLOVE_TOKEN", "ADV_TROPHY_TOKEN" }) club.Pay(new Good(code, 90));
            int at = club.Lineup.Startings.FindIndex(p => club.World.Find(p.Card) is { Kind: CardKind.Normal or CardKind.Special } card && global::Server.PlayerAdvance.Next(card) is not null);
            int card = club.Lineup.Startings[at].Card;
            club.Lineup.Replace(card, club.Lineup.Backups[^1]);
            return (at, card);
        });
        int greater = (int)(await host.Post($"/advance/{old}"))["newPlayer"]!["playerId"]!;
        Assert.Equal(greater, (int)(await host.Get(path))[member]!["startings"]![place]!["playerId"]!);
    }

    [Fact]
    public async Task A_starter_who_becomes_a_greater_card_has_still_attacked_and_defends_his_star()
    {
        await using var host = await WithClan();
        int team = await Opponent(host);
        int old = host.Server.With(host.Club, club =>
        {
            foreach (var code in new[] { "ADV_BALL_TOKEN", "ADV_BAT_TOKEN", "ADV_GLOVE_TOKEN", "ADV_TROPHY_TOKEN" }) club.Pay(new Good(code, 90));
            var own = Battles.On(club.Server, Clans.Own(club), club.Now)!.Own.Find(f => f.Club == club.Id)!;
            var target = own.Targets.Find(t => club.World.Find(t.Card) is { Kind: CardKind.Normal or CardKind.Special } card && global::Server.PlayerAdvance.Next(card) is not null)!;
            (target.Held, target.Attacker) = (1, team);
            own.Thrown.Add(target.Card);
            club.Part<ClanTies>().Current = club.Lineup.Rested();
            club.Lineup.Replace(target.Card, club.Lineup.Backups[^1]);
            return target.Card;
        });
        int greater = (int)(await host.Post($"/advance/{old}"))["newPlayer"]!["playerId"]!;
        host.Server.With(host.Club, club => club.Lineup.Starters[0] = greater);
        JsonNode Find(JsonNode pitchers) => pitchers.AsArray().Single(s => (int)s!["player"]!["playerId"]! == greater)!;
        Assert.Equal("FINISHED", (string?)Find((await host.Get($"/cvc/match/{team}"))["mySpInfos"]!)["status"]);
        Assert.Equal(1, (int)Find((await host.Get($"/cvc/match/{host.Club}/log"))["spInfos"]!)["contDefCnt"]!);
    }

    [Fact]
    public async Task A_battle_ends_an_hour_before_midnight_and_the_next_one_has_the_new_line_up()
    {
        await using var host = await WithClan();
        host.Server.With(host.Club, club => club.Lineup.Find(club.Lineup.Starters[0])!.Tiredness = 80);
        await host.Post("/cvc/roster");
        int first = host.Server.With(host.Club, club =>
        {
            int starter = club.Lineup.Starters[0];
            club.Lineup.Starters.Reverse();
            return starter;
        });
        await host.Post("/cvc/roster");
        // Whoever is tired today has slept before anybody attacks.
        Assert.Equal((first, 0), host.Server.With(host.Club, club => (Battles.Defence(club).Starters[0], Battles.Defence(club).Find(first)!.Tiredness)));

        // The best starter will defend first.
        int best = host.Server.With(host.Club, club => club.Part<ClanTies>().Next!.Starters.IndexOf(Battles.Defenders(club.Server, club.Part<ClanTies>().Next!).First()));
        Assert.Equal(best, (int)(await host.Get("/cvc/roster"))["next"]!["nextSpNo"]!);

        var own = (await host.Get("/cvc"))["myMatchTeams"]!.AsArray().Single(t => (int)t!["teamId"]! == host.Club)!;
        Assert.Equal((int)(await host.Get($"/cvc/match/{host.Club}/log"))["defOverall"]!, (int)own["overall"]!);

        int team = await Opponent(host);
        host.Clock.Advance(TimeSpan.FromMilliseconds(ServerClock.Midnight(host.Clock.Now) - ServerClock.OneHour / 2 - host.Clock.Now));
        Assert.False((bool)(await host.Get("/cvc"))["header"]!["playAvailableTime"]!);
        Assert.Equal("INVALID_CVC_PLAY_TIME", await Refused(host, team, 1, 1));
        host.Clock.Advance(TimeSpan.FromHours(1));
        Assert.Equal("MAIN", (string?)(await host.Get("/cvc"))["type"]);
        Assert.NotEqual(first, host.Server.With(host.Club, club => Battles.Defence(club).Starters[0]));
    }

    [Fact]
    public async Task Who_has_submitted_no_line_up_defends_with_the_best_who_are_there()
    {
        // The best starters stand last in the rotation.
        await using var host = await WithClan(club => club.Lineup.Starters = [.. club.Lineup.Starters.OrderBy(s => club.Lineup.Overall(club.Server, s))]);
        int[] starters = host.Server.With(host.Club, club =>
        {
            club.Lineup.Cards.RemoveAll(c => c.Id == club.Lineup.Starters[3]);
            club.Lineup.Starters.RemoveAt(3);
            return club.Lineup.Starters.ToArray();
        });
        var defenders = (await host.Get($"/cvc/match/{host.Club}/log"))["spInfos"]!.AsArray().Select(s => (int)s!["player"]!["playerId"]!).ToList();
        Assert.Equal(starters[^1], defenders[0]);
        Assert.Equal(3, defenders.Intersect(starters).Count());
    }

    // A club match makes weaker opponents train, and then others pitch for them than the battle promises.
    [Fact]
    public async Task The_clan_that_is_fought_today_is_not_met_in_a_club_match_as_well()
    {
        await using var host = await WithClan();
        var (fought, met) = host.Server.With(host.Club, club =>
        {
            var (games, others) = (club.Part<ClubMatchGames>(), new HashSet<int>());
            for (int i = 0; i < 20; i++)
            {
                (games.Current, games.Played) = (null, 0);
                games.Met.Clear();
                ClubMatch.Begin(club);
                others.Add(games.Current!.Other);
            }
            return (Battles.On(club.Server, Clans.Own(club), club.Now)!.Other, others);
        });
        Assert.DoesNotContain(fought, met);
    }

    [Fact]
    public async Task An_opponent_who_has_trained_since_the_morning_shows_who_pitches_now()
    {
        await using var host = await WithClan();
        int team = await Opponent(host);
        var starters = host.Server.With(host.Club, club =>
        {
            var server = club.Server;
            foreach (var target in Battles.On(server, Clans.Own(club), club.Now)!.Others.Find(f => f.Club == team)!.Targets) target.Attacker = 0;
            server.Shared.Get<MateLevels>().Cards[team] = 80;
            server.Clubs.Renew([team]);
            return server.Clubs.Get(team).Lineup.Starters.ToList();
        });
        Assert.All((await host.Get($"/cvc/match/{team}"))["otherSpInfos"]!.AsArray(), s => Assert.Contains((int)s!["player"]!["playerId"]!, starters));
    }

    [Fact]
    public async Task Clan_points_that_a_full_purse_cannot_hold_wait()
    {
        await using var host = await WithClan();
        host.Server.With(host.Club, club =>
        {
            club.Pay(new Good(Good.ClanPoint, 2995));
            club.Part<ClubMatchGames>().Due = [new(Good.ClanPoint, 12)];
            foreach (var member in Clans.Own(club).Members) member.Activity = 0;
            Clans.Own(club).Members[0].Activity = 450;
            return 0;
        });
        var answer = await host.Get("/clanWar");
        Assert.Equal((5, true), ((int)answer["pointReward"]!["reward"]!["clanPoint"]!, (bool)answer["exceedMaxCp"]!));
        // The second stage pays something else than the first.
        Assert.Equal(2, (int)(await host.Get("/clan"))["activityInfo"]!["lvForReward"]!);
        Assert.Equal(5000, (int)(await host.Post("/clan/activity/reward"))["reward"]!["ap"]!);
        Assert.Equal("EXCEED_MAX_CP", (await host.Refused("/clan/activity/reward")).Code);
        host.Server.With(host.Club, club =>
        {
            club.Charge(new Good(Good.ClanPoint, 100));
            return 0;
        });
        answer = await host.Get("/clanWar");
        Assert.Equal((7, false), ((int)answer["pointReward"]!["reward"]!["clanPoint"]!, (bool)answer["exceedMaxCp"]!));
    }
}
