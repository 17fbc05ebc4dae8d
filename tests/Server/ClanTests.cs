using Server;

namespace Tests;

/// <summary>Clans as the server keeps them: who may come, lead and leave, and what goes on by itself.</summary>
public sealed class ClanTests
{
    static async Task<JsonNode> Found(ServerHost host, string name = "Owls", bool immediate = true)
    {
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Ap, 30000)));
        return (await host.Post("/clans/@new", ("clanName", name), ("stadiumId", "3"), ("greeting", ""), ("immediatelyJoinable", immediate ? "true" : "false")))["info"]!;
    }

    static void Advance(ServerHost host, double days) => host.Clock.Advance(TimeSpan.FromDays(days));

    static int Computer(JsonNode page, string role = "NONE") => (int)page["clanTeams"]!.AsArray().First(t => (string?)t!["managerType"] == role && (int)t["teamId"]! <= ComputerClubs.Last)!["teamId"]!;

    [Theory]
    [InlineData(5), InlineData(27)]
    public async Task A_clan_that_comes_too_late_for_the_week_knows_when_the_next_battle_begins(int days)
    {
        await using var host = await ServerHost.WithClub();
        Advance(host, days);                            // the test clock begins on a Monday
        await Found(host);
        var state = await host.Get("/cvc");
        long end = (long)state["header"]!["endDate"]!;
        Assert.Equal(("NOT_MATCH", 1), ((string?)state["type"], ServerClock.Weekday(end)));
        var announced = (await host.Get("/clanLobby"))["header"]!;
        host.Clock.Advance(TimeSpan.FromMilliseconds(end - host.Clock.Now));
        var battle = await host.Get("/cvc");
        Assert.Equal(("MAIN", 1, (int)announced["seasonNo"]!), ((string?)battle["type"], (int)announced["matchNo"]!, (int)battle["header"]!["seasonNo"]!));
    }

    [Fact]
    public async Task The_first_greeting_is_no_longer_than_those_that_may_follow()
    {
        await using var host = await ServerHost.WithClub();
        var (first, most) = (Clans.Texts(host.Server).Texts["greeting"], Clans.Table(host.Server).GreetingLength[1]);
        Assert.All(["EN", "KO", "JA", "TW", "ES"], language => Assert.InRange(first.In(language).Length, 1, most));
    }

    [Fact]
    public async Task A_clan_founded_on_a_match_day_waits_for_the_next_match()
    {
        await using var host = await ServerHost.WithClub();
        await Found(host, immediate: false);
        var (ready, lobby) = (await host.Get("/cvc"), await host.Get("/clanLobby"));
        Assert.Equal(("READY", 2, 2), ((string?)ready["type"], (int)ready["header"]!["matchNo"]!, (int)lobby["header"]!["matchNo"]!));
        host.Clock.Advance(TimeSpan.FromMilliseconds((long)ready["header"]!["endDate"]! - host.Clock.Now));
        var battle = await host.Get("/cvc");
        Assert.Equal(("MAIN", 2), ((string?)battle["type"], (int)battle["header"]!["matchNo"]!));
        Assert.Equal(0, (int)(await host.Get("/clanWar"))["rank"]!["loseCnt"]!);            // it had too few clubs for a club match
    }

    [Theory]
    [InlineData(3, "MAIN"), InlineData(3.1, "MAIN"), InlineData(6, "REST")]         // 3.1: while the stars are counted
    public async Task A_newcomer_finds_the_battles_of_the_week_as_the_clans_record_tells(double days, string type)
    {
        await using var host = await ServerHost.WithClub();
        Advance(host, days);                            // in a season's first week
        await Join(host, (int)(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]!, (int)days);
        Assert.Equal(type, (string?)(await host.Get("/cvc"))["type"]);
    }

    [Fact]
    public async Task Who_comes_back_to_a_clan_finds_the_battles_that_it_has_played_without_him()
    {
        await using var host = await ServerHost.WithClub();
        int clan = (int)(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]!;
        await Join(host, clan, 0);
        Advance(host, 1);
        await host.Post("/clan/leave");
        Advance(host, 3);
        await Join(host, clan, 4);
    }

    // Whoever joins finds as many battles in this first week of a season, and they ended as the clan's record tells.
    static async Task Join(ServerHost host, int clan, int battles)
    {
        var record = (await host.Post($"/clans/{clan}/join"))["cvcRank"]!;
        var past = (await host.Get("/cvc/summary"))["histories"]!.AsArray().Take(battles).ToList();
        int Ended(int how) => past.Count(d => (bool)d!["matched"]! && Math.Sign((int)d["starCnt"]! - (int)d["otherStarCnt"]!) == how);
        Assert.Equal(((int)record["winCnt"]!, (int)record["drawCnt"]!, (int)record["loseCnt"]!), (Ended(1), Ended(0), Ended(-1)));
        Assert.Equal(battles, past.Count(d => (int)d!["gameHistory"]!["totalAtkCnt"]! > 0));
    }

    [Fact]
    public async Task A_new_season_that_halves_the_points_tells_the_tier_before_also_days_later()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]}/join");
        Advance(host, 27);
        await host.Get("/clanLobby");
        host.Server.With(host.Club, club => (Clans.Of(club)!.League.Point, Clans.Of(club)!.League.BeforeTier) = (1000, 20));     // promoted on the last match day
        Advance(host, 3);
        var record = (await host.Get("/clanLobby"))["cvcRecord"]!;
        Assert.Equal((30, 20), ((int)record["prevTier"]!, (int)record["tier"]!));
    }

    [Fact]
    public async Task Clans_that_nobody_plays_in_are_busy_each_week_too()
    {
        await using var host = await ServerHost.WithClub();
        int other = (int)(await host.Get("/clans/recommends"))["recommends"]![0]!["clanId"]!;
        Advance(host, 7 + 2);
        var page = await host.Get($"/clans/{other}");
        Assert.All(page["clanTeams"]!.AsArray(), member => Assert.InRange((int)member!["activityPoint"]!, 1, 3 * 18));
        Assert.Equal(ServerClock.WeekEnd(host.Clock.Now), (long)page["season"]!["endDate"]!);           // the activity's
    }

    [Fact]
    public async Task A_founded_clan_fills_by_itself_and_survives_a_restart()
    {
        await using var host = await ServerHost.WithClub();
        var page = await Found(host);
        Assert.Equal(("Owls", 1, true), ((string?)page["clan"]!["clanName"], (int)page["clan"]!["teamCnt"]!, (bool)page["clanMaster"]!));

        Advance(host, 3);
        int members = (int)(await host.Get("/clan"))["clan"]!["teamCnt"]!;
        Assert.InRange(members, 6, 20);
        await host.Crash();
        Assert.Equal(members, (int)(await host.Get("/clan"))["clan"]!["teamCnt"]!);
    }

    [Theory]
    [InlineData("MASTER", "", "", "", "")]
    [InlineData("SUBMASTER", "NOT_CLAN_MASTER", "", "NOT_CLAN_MASTER", "")]
    [InlineData("NONE", "NOT_CLAN_MASTER", "NOT_CLAN_MASTER", "NOT_CLAN_MASTER", "NOT_CLAN_MASTER")]
    public async Task Each_role_may_do_just_what_is_its_own(string role, string settings, string members, string appoint, string expel)
    {
        await using var host = await ServerHost.WithClub();
        await Found(host);
        Advance(host, 3);
        var page = await host.Get("/clan");
        int other = Computer(page);
        host.Server.With(host.Club, club => Clans.Own(club).Find(club.Id)!.Role = role);
        async Task<string> Try(string command, bool isPost = true)
        {
            var code = (string)(await host.Send(command, isPost ? [] : null))["resultCode"]!;
            return code == "SUCCESS" ? "" : code;
        }
        Assert.Equal(settings, await Try("/clan/manage", false));
        Assert.Equal(members, await Try("/clan/applicants", false));
        Assert.Equal(appoint, await Try($"/clan/teams/{other}/appoint"));
        host.Server.With(host.Club, club => Clans.Own(club).Find(other)!.Role = ClanMember.Plain);
        Assert.Equal(expel, await Try($"/clan/teams/{other}/kick"));
    }

    [Fact]
    public async Task What_is_sent_again_because_its_answer_was_lost_is_neither_refused_nor_paid_twice()
    {
        await using var host = await ServerHost.WithClub();
        await Found(host);
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Cash, 500)));
        Advance(host, 3);
        int other = Computer(await host.Get("/clan"));
        foreach (var (command, form) in new (string, (string, string)[])[]
        {
            ("/clans/@new", [("clanName", "Owls"), ("stadiumId", "3"), ("immediatelyJoinable", "true")]), ("/clan/name", [("clanName", "Larks")]), ("/clan/stadium", [("stadiumId", "4")]),
            ($"/clan/teams/{other}/appoint", []), ($"/clan/teams/{other}/dismiss", []), ($"/clan/teams/{other}/kick", []),
        })
        {
            await host.Post(command, form);
            var before = host.Server.With(host.Club, club => (club.Purse.Ap, club.Purse.FreeCash));
            await host.Post(command, form);
            Assert.Equal(before, host.Server.With(host.Club, club => (club.Purse.Ap, club.Purse.FreeCash)));
        }
    }

    [Fact]
    public async Task A_master_hands_the_clan_over_leaves_and_waits_a_day_for_the_next()
    {
        await using var host = await ServerHost.WithClub();
        await Found(host);
        Advance(host, 3);
        Assert.Equal("CANNOT_CLOSE_CLAN", (await host.Refused("/clan/close")).Code);
        var page = await host.Post($"/clan/teams/{Computer(await host.Get("/clan"))}/transfer");
        Assert.False((bool)page["clanMaster"]!);
        host.Server.With(host.Club, club =>
        {
            foreach (var member in Clans.Own(club).Members) member.Activity = 0;
            (club.Part<ClanTies>().DueWeek, club.Part<ClanTies>().DueBadge, Clans.Own(club).Members[1].Activity) = (50, true, 200);
            club.Part<ClubMatchGames>().Due = [new(Good.Ap, 500)];
            club.Pay(new Good(Good.ClanPoint, 2995));
            return 0;
        });
        var lobby = (await host.Post("/clan/leave"))["info"]!;
        Assert.True(host.Server.With(host.Club, club => club.Purse.Badges.Contains(Clans.Table(club.Server).ClanMatch.Badge)));
        // Of the first stage, of the place and of a club match. Only the clan points find no room.
        var gifts = (await host.Get("/mailBox"))["gifts"]!.AsArray().Where(g => (string?)g!["content"] is "Your share of the clan's week" or "The clan points of your share").Select(g => $"/gifts/{g!["teamGiftId"]}").ToList();
        var answers = new List<JsonNode>();
        foreach (var gift in gifts) answers.Add(await host.Send(gift, []));
        Assert.Single(answers, a => (string?)a["resultCode"] == "EXCEED_MAX_CP");
        Assert.Single(answers, a => a["data"]?["reward"] is { } reward && ((int)reward["ap"]!, (int)reward["cash"]!) == (6500, 5));
        Assert.False((bool)lobby["joined"]!);
        Assert.Equal("NOT_EXIST_CLAN_TEAM", (string?)(await host.Send("/clan", null))["resultCode"]);

        var open = (await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]!;
        Assert.Equal("LEFT_CLAN_LATELY", (await host.Refused($"/clans/{open}/join")).Code);
        Advance(host, 1.1);
        Assert.True((bool)(await host.Post($"/clans/{open}/join"))["myClan"]!);
        // The clan that it left goes on without it.
        Assert.Single((await host.Post("/clans", ("keyword", "owls"))).AsArray());
    }

    [Fact]
    public async Task An_application_is_answered_by_the_managers_who_lead_the_clan()
    {
        await using var host = await ServerHost.WithClub();
        var clans = (await host.Get("/clans/recommends"))["recommends"]!.AsArray().Where(c => !(bool)c!["immediatelyJoinable"]!).Select(c => (int)c!["clanId"]!).Take(3).ToList();
        foreach (var id in clans) await host.Post($"/clans/{id}/apply");
        Assert.Equal("ALREADY_CLAN_APPLY", (await host.Refused($"/clans/{clans[0]}/apply")).Code);
        Assert.Equal(3, (await host.Get("/clans/waiting"))["waitInfos"]!.AsArray().Count);
        while (!(bool)(await host.Get("/clanLobby"))["joined"]!) host.Clock.Advance(TimeSpan.FromMinutes(10));
        var battle = await host.Get("/cvc");
        Assert.Equal(("MAIN", 1), ((string?)battle["type"], (int)battle["header"]!["matchNo"]!));              // he plays with them today
        // His lists may still be open.
        foreach (var path in new[] { "/clans/waiting", "/clans/recommends", "/clans/@new" }) Assert.Equal("ALREADY_CLAN_JOINED", (string?)(await host.Send(path, null))["resultCode"]);
        Assert.Equal("ALREADY_CLAN_JOINED", (await host.Refused($"/clans/{clans[0]}/cancel")).Code);
    }

    [Fact]
    public async Task Whoever_applies_belongs_to_no_clan()
    {
        await using var host = await ServerHost.WithClub();
        await Found(host, immediate: false);
        Advance(host, 2);
        Assert.True((int)(await host.Get("/clan"))["applicantCnt"]! > 0);
        Assert.All(host.Server.With(host.Club, club => Clans.Own(club).Applicants.ConvertAll(a => Clans.OfAny(club.Server.Clubs.Get(a.Club)))), Assert.Null);
    }

    [Fact]
    public async Task Whom_a_master_turned_away_or_expelled_doesnt_ask_again()
    {
        await using var host = await ServerHost.WithClub();
        await Found(host, immediate: false);
        Advance(host, 2);
        async Task<List<int>> Applicants() => (await host.Get("/clan/applicants"))["applicants"]!.AsArray().Select(a => (int)a!["teamId"]!).ToList();
        var gone = await Applicants();
        Assert.True(gone.Count > 3);
        foreach (var (i, id) in gone.Index())
        {
            await host.Post($"/clan/applicants/{id}/{(i % 2 == 0 ? "deny" : "accept")}");
            if (i % 2 == 1) await host.Post($"/clan/teams/{id}/kick");
        }
        for (int day = 0; day < 15; day++)
        {
            Advance(host, 1);
            Assert.Empty((await Applicants()).Intersect(gone));
        }
    }

    [Fact]
    public async Task Nobody_joins_the_clan_that_he_fights_against()
    {
        await using var host = await ServerHost.WithClub();
        Advance(host, .4);
        await Found(host);
        for (int i = 0; i < 24; i++)
        {
            Advance(host, 1 / 12.0);
            await host.Get("/clan");
            Assert.Empty(host.Server.With(host.Club, club =>
            {
                var clan = Clans.Own(club);
                return clan.Members.Select(m => m.Club).Intersect(Battles.On(club.Server, clan, club.Now)?.Others.Select(f => f.Club) ?? []).ToList();
            }));
        }
    }

    [Fact]
    public async Task What_changed_since_a_page_was_opened_is_refused()
    {
        await using var host = await ServerHost.WithClub();
        var open = (await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]!.AsArray().Select(c => (int)c!["clanId"]!).ToArray();
        host.Server.With(host.Club, club =>
        {
            Clans.Close(club.Server, Clans.Find(club.Server, open[0]));
            var full = Clans.Find(club.Server, open[1]);
            for (int other = ComputerClubs.Count; full.Members.Count < Clans.Table(club.Server).Most.Teams; other--) full.Members.Add(new() { Club = other });
            return 0;
        });
        Assert.Equal("NOT_EXIST_CLAN", (await host.Refused($"/clans/{open[0]}/join")).Code);
        Assert.Equal("EXCEED_MAX_CLAN_TEAM_CNT", (await host.Refused($"/clans/{open[1]}/join")).Code);
        await Found(host);
        Assert.Equal("NOT_EXIST_CLAN_TEAM", (await host.Refused("/clan/teams/5/appoint")).Code);
    }

    [Fact]
    public async Task A_month_of_chat_speaks_of_what_happened_and_hardly_repeats_itself()
    {
        await using var host = await ServerHost.WithClub();
        await Found(host);
        var lines = new List<(string Text, string Kind)>();
        for (int day = 0; day < 30; day++)
        {
            long before = host.Clock.Now;
            Advance(host, 1);
            lines.AddRange((await host.Get("/clan/chat")).AsArray().Where(l => (long)l!["sendTime"]! > before).Select(l => ((string)l!["msg"]!, (string)l["notiType"]!)));
        }
        var said = lines.Where(l => l.Kind == "NONE").Select(l => l.Text).ToList();
        Assert.InRange(said.Count, 60, 400);
        Assert.DoesNotContain(said, l => l.Contains('{') || l.Length > 75);
        Assert.True(said.Distinct().Count() > said.Count * .9, $"{said.Distinct().Count()} of {said.Count}");
        Assert.Contains(lines, l => l.Kind == "ACCEPT");
    }

    [Fact]
    public async Task A_long_chat_keeps_its_last_lines()
    {
        await using var host = await ServerHost.WithClub();
        await Found(host);
        host.Server.With(host.Club, club =>
        {
            var chat = Clans.Chat(club.Server, Clans.Own(club));
            for (int i = 0; i < 10_000; i++) chat.Add(new() { Club = club.Id, Time = club.Now, Typed = $"{i}" });
            return 0;
        });
        Assert.Equal("Hello!", (string?)(await host.Post("/clan/chat", ("msg", " Hello!\n")))[0]!["msg"]);
        Assert.Equal(2, (await host.Post("/clan/chat", ("msg", "Hello!"))).AsArray().Count(l => (string?)l!["msg"] == "Hello!"));         // who calls twice is heard twice
        Assert.InRange((await host.Get("/clan/chat")).AsArray().Count, 30, 100);
        Assert.Equal("INVALID_CLAN_CHAT_MSG_LENGTH", (await host.Refused("/clan/chat", ("msg", new string('a', 76)))).Code);
        Assert.Equal("FORBIDDEN_WORD", (await host.Refused("/clan/chat", ("msg", "null"))).Code);
    }

    [Fact]
    public async Task A_stage_whose_reward_waits_has_the_points_that_it_had_before()
    {
        await using var host = await ServerHost.WithClub();
        await Found(host);
        async Task<JsonNode> With(int points)
        {
            host.Server.With(host.Club, club => Clans.Own(club).Members[0].Activity = points);
            return (await host.Get("/clan"))["activityInfo"]!;
        }
        await With(200);
        await host.Post("/clan/activity/reward");
        var (before, reached) = (await With(449), await With(450));
        Assert.Equal((2, (int)before["totalPoint"]!), ((int)reached["lvForReward"]!, (int)reached["pointForReward"]!));
    }

    [Fact]
    public async Task What_a_clan_did_in_a_week_is_paid_even_if_nobody_took_it()
    {
        await using var host = await ServerHost.WithClub();
        await Found(host);
        Advance(host, 3);
        host.Server.With(host.Club, club => Clans.Own(club).Members[0].Activity = 500);
        var reward = await host.Post("/clan/activity/reward");
        Assert.Equal(60, (int)reward["reward"]!["clanPoint"]!);
        Advance(host, 7);
        var gift = (await host.Get("/mailBox"))["gifts"]!.AsArray().Single(g => (string?)g!["content"] == "Your share of the clan's week")!;
        Assert.True((int)(await host.Post($"/gifts/{gift["teamGiftId"]}"))["reward"]!["ap"]! >= 5000);
    }

    [Fact]
    public async Task Stages_of_the_club_match_that_nobody_took_come_by_mail_when_the_season_ends()
    {
        await using var host = await ServerHost.WithClub();
        host.Clock.Advance(TimeSpan.FromMilliseconds(ServerClock.SeasonEnd(host.Clock.Now) - host.Clock.Now - 2 * ServerClock.OneHour));
        await Found(host);
        host.Server.With(host.Club, club => Clans.Own(club).Matches.Point = ClanRewards.FirstMatchPoint + 1000);
        int Tokens() => host.Server.With(host.Club, club => club.Count("ADV_TROPHY_TOKEN"));
        int before = Tokens();
        Advance(host, .5);
        var gift = (await host.Get("/mailBox"))["gifts"]!.AsArray().Single(g => (string?)g!["content"] == "Your share of the clan's week")!;
        await host.Post($"/gifts/{gift["teamGiftId"]}");
        Assert.Equal(before + 4, Tokens());
        Assert.Null((await host.Get("/clanWar"))["pointReward"]);
        // There was no battle any more that it could have remembered.
        Assert.Empty((await host.Get("/clan/history"))["cvcHistories"]!.AsArray());
    }

    [Fact]
    public async Task Until_its_reward_is_taken_the_clubhouse_tells_of_the_season_that_has_ended()
    {
        await using var host = await ServerHost.WithClub();
        host.Clock.Advance(TimeSpan.FromMilliseconds(ServerClock.SeasonEnd(host.Clock.Now) - host.Clock.Now) - TimeSpan.FromDays(5));
        await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]}/join");
        host.Server.With(host.Club, club => Clans.Own(club).Matches.Wins++);
        Advance(host, 4.9);
        int season = (int)(await host.Get("/clanLobby"))["clanSeason"]!["no"]!;
        Advance(host, .2);
        async Task<(int, int)> Shown(string screen, string time, string rank) => await host.Get(screen) is var data ? ((int)data[time]!["no"]!, (int)data[rank]!["rank"]!) : default;
        var (lobby, match) = (await Shown("/clanLobby", "clanSeason", "clanRank"), await Shown("/clanWar", "season", "rank"));
        Assert.Equal((season, match), (lobby.Item1, lobby));
        var board = (await host.Get("/clanWar/leaderboards"))["leaderboard"]!;
        Assert.Equal(match, ((int)board["no"]!, (int)board["myRank"]!["rank"]!));
        Assert.Contains(board["ranks"]!.AsArray(), r => (int)r!["winCnt"]! > 0);
        await host.Post("/clanWar/reward");
        Assert.NotEqual(season, (await Shown("/clanLobby", "clanSeason", "clanRank")).Item1);
    }

    [Fact]
    public async Task The_first_clans_have_played_before_and_tell_their_best_season()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]}/join");
        var history = await host.Get("/clan/history");
        Assert.All(history["cvcHistories"]!.AsArray(), s => Assert.Equal(24, (int)s!["winCnt"]! + (int)s["drawCnt"]! + (int)s["loseCnt"]!));
        int best = history["cvcHistories"]!.AsArray().Min(s => (int)s!["rank"]!);
        Assert.Equal(best, (int)history["cvcTopRank"]!);
        Assert.Equal(ClanRewards.SeasonsKept, host.Server.With(host.Club, club => Clans.All(club.Server).Sum(c => c.League.Titles)));
        Assert.True((await host.Get("/clan"))["clanTeams"]!.AsArray().Select(t => (int)t!["cwPlayCnt"]!).Distinct().Count() > 3);      // some came to more club matches than others
        Advance(host, 13 * 28);                                         // longer than the seasons are listed
        Assert.InRange((int)(await host.Get("/clan/history"))["cvcTopRank"]!, 1, best);
    }

    [Fact]
    public async Task Of_clans_with_equally_many_titles_a_ballpark_names_the_same_one_whatever_their_places_today()
    {
        await using var host = await ServerHost.WithClub();
        void Change(Action<ClanStanding> change) => host.Server.With(host.Club, club =>
        {
            foreach (var clan in Clans.All(club.Server)) change(clan.Matches);
            return true;
        });
        async Task<(string? Holder, string? First)> Board()
        {
            var board = (await host.Get("/clanWar/leaderboards/1"))["leaderboard"]!;
            return ((string?)board["topChampClanName"], (string?)board["ranks"]![0]!["clanName"]);
        }
        Change(s => s.Titles = 1);
        var before = await Board();
        Change(s => s.Rank = -s.Rank);
        var after = await Board();
        Assert.NotEqual(before.First, after.First);
        Assert.Equal(before.Holder, after.Holder);
    }

    [Fact]
    public async Task A_clan_remembers_all_seasons_of_a_long_absence()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]}/join");
        Advance(host, 230);
        var seasons = (await host.Get("/clan/history"))["cvcHistories"]!.AsArray();
        Assert.Equal(Enumerable.Range(1, 12).Reverse(), seasons.Select(s => (int)s!["no"]!));
        Assert.All(seasons, s => Assert.InRange((int)s!["winCnt"]! + (int)s["drawCnt"]! + (int)s["loseCnt"]!, 23, 24));
    }

    [Fact]
    public async Task The_masters_of_the_first_clans_come_from_many_towns()
    {
        await using var host = await ServerHost.WithClub();
        var towns = host.Server.With(host.Club, club => Clans.All(club.Server).Select(c => club.Server.Clubs.Get(c.MasterId).Profile.Name).Select(name => name[..name.LastIndexOf(' ')]).Distinct().Count());
        Assert.InRange(towns, 12, 41);
    }

    [Fact]
    public async Task A_clans_best_outlasts_the_member_who_did_it()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]}/join");
        async Task<(int, int, int)> Best() => await host.Get("/clan/history") is var page ? ((int)page["cvcTopAtkWinCnt"]!, (int)page["cvcTopDefWinCnt"]!, (int)(await host.Get("/clan"))["activityInfo"]!["currAllPoint"]!) : default;
        host.Server.With(host.Club, club => Clans.Own(club).Members[2].Activity = 300);
        var best = await Best();
        int left = host.Server.With(host.Club, club =>
        {
            var clan = Clans.Own(club);
            foreach (var member in clan.Members.Where(m => m.Club != club.Id).ToList()) Clans.Remove(club.Server, clan, member.Club, club.Now);
            return clan.Members.Count;
        });
        Assert.Equal((1, true, best), (left, best.Item1 > 0, await Best()));
    }
}
