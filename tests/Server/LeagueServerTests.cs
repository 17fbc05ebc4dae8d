using Server;

namespace Tests;

public class LeagueServerTests
{
    static string Status(JsonNode document) => (string)document["league"]!["status"]!;

    [Fact]
    public async Task A_refused_game_names_who_is_injured()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post("/leagues/@current/proceed");
        int id = host.Server.With(host.Club, club =>
        {
            int hurt = club.Lineup.Starters[1];
            club.Lineup.Find(hurt)!.Injury = 2;
            return hurt;
        });
        var (code, values) = await host.Refused("/leagues/@current/play", ("playForce", "false"));
        var player = (await host.Get("/roster"))["players"]!.AsArray().Single(p => (int)p!["playerId"]! == id)!;
        Assert.Equal(("EXIST_INJURY_PLAYER", (string?)player["name"]), (code, (string?)values!["names"]!.AsArray().Single()));
    }

    [Fact]
    public async Task The_next_pitchers_are_the_same_after_a_new_start()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Purse.Energy.Count = 1000);
        await host.Post("/leagues/@current/proceed");
        for (int i = 0; i < 7; i++)
        {
            await host.Post("/leagues/@current/play", ("playForce", "true"));
            await host.Get("/leagues/@current");                // the news after the game
        }
        async Task<string> Pitchers()
        {
            var next = (await host.Get("/leagues/@current"))["mainInfo"]!;
            var pitchers = next["homePitcherWrapper"]!.ToJsonString() + next["awayPitcherWrapper"]!.ToJsonString();
            for (int no = 1; no <= 10; no++)
            {
                var roster = (await host.Get($"/leagues/@current/teams/{no}"))["teamRoster"]!;
                pitchers += $" {roster["spIds"]![(int)roster["nextSpNo"]!]}";
            }
            return pitchers;
        }
        var before = await Pitchers();
        await host.Crash();
        await host.LogIn("4711471147114711");
        Assert.Equal(before, await Pitchers());
    }

    [Fact]
    public async Task A_season_goes_from_the_draw_to_the_next_one()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Purse.Energy.Count = 1000);
        var league = await host.Get("/leagues/@current");
        Assert.Equal("CREATED", Status(league));
        Assert.Equal("INVALID_LEAGUE_STATUS", (await host.Refused("/leagues/@current/play", ("playForce", "true"))).Code);
        league = await host.Post("/leagues/@current/proceed");
        int games = 0;
        var seen = new List<string>();
        while (!seen.Contains("RESULT"))
        {
            var status = Status(league);
            if (seen.LastOrDefault() != status) seen.Add(status);
            switch (status)
            {
                case "READY":
                    int ap = (int)(await host.Get("/teams/@me"))["teamInfo"]!["team"]!["ap"]!;
                    var play = await host.Post("/leagues/@current/play", ("playForce", "true"));
                    var result = play["gameResult"]!;
                    var pay = (result["rewardForHome"] ?? result["rewardForAway"])!;
                    Assert.Equal(ap + (int)pay["ap"]!, (int)play["team"]!["ap"]!);
                    Assert.Empty(pay["rewardItems"]!.AsArray());         // the points are shown once, by their amount
                    Assert.Equal((int)result["homeScore"]!, result["homeGameRecords"]!.AsArray().Sum(r => (int)r!["batR"]!));
                    foreach (var side in (string[])["home", "away"])        // one team, one cap
                        Assert.Single(result[side + "Players"]!.AsArray().Select(p => ((string)p!["imgPath"]!).Split('/')[^1].Split('_')[0]).Distinct());
                    games++;
                    league = await host.Get("/leagues/@current");
                    // The players come back with what the game has done to them.
                    Assert.Equal(host.Server.With(host.Club, club => club.Lineup.Cards.Sum(c => c.Tiredness)), league["roster"]!["players"]!.AsArray().Sum(p => (int?)p!["tiredness"] ?? 0));
                    break;
                case "FEED": league = await host.Get("/leagues/@current"); break;
                case "RESULT": break;
                default:
                    if (status == "CHAMPION") Assert.Equal((string?)league["team"]!["badgeCode"], (string?)league["mvp"]!["badgeCode"]);         // no other club's player is cheered
                    league = await host.Post("/leagues/@current/proceed");
                    break;
            }
            if (league["teams"] is JsonArray teams)
            {
                Assert.Equal(Enumerable.Range(1, 10), teams.Select(t => (int)t!["rank"]!));
                Assert.Equal(Enumerable.Range(1, 10), teams.Select(t => (int)t!["prevRank"]!).Order());
            }
        }
        Assert.InRange(games, 27, 27 + 15);
        var records = (await host.Get("/roster"))["leagueRecords"]!.AsArray();         // what players are compared by
        Assert.Contains(records, r => (int)r!["batG"]! > 20 && (double)r["batObp"]! > .2 && (double)r["batSlg"]! > .2);
        Assert.Contains("TITLE_HOLDER", seen);
        Assert.Contains("CHAMPION", seen);
        var reward = await host.Post("/leagues/@current/reward");
        Assert.Equal((int)reward["reward"]!["ap"]!, league["rewards"]!.AsArray().Sum(r => (int)r!["ap"]!));
        Assert.Equal("INVALID_LEAGUE_STATUS", (await host.Refused("/leagues/@current/reward")).Code);
        league = await host.Get("/leagues/@current");
        Assert.Equal("CREATED", Status(league));
        Assert.Single(league["records"]!.AsArray());
    }

    [Fact]
    public async Task A_game_that_was_on_when_the_program_ended_is_shown_again_once()
    {
        const string guest = "4711471147114711";
        await using var host = await ServerHost.WithClub();
        await host.Post("/leagues/@current/proceed");
        var before = await Line();
        int Points(JsonNode answer) => (int)answer["team"]!["ap"]!;
        int points = Points(await host.LogIn(guest));
        var answer = await host.Post("/leagues/@current/play", ("playForce", "true"));
        var played = answer["gameResult"]!;
        Assert.Equal(points, Points(await host.LogIn(guest)));
        Assert.Throws<Refusal>(() => host.Server.With<int>(host.Club, club => { club.Charge(new Good(Good.Ap, points + 1)); return 0; }));      // what isn't shown can't be spent
        async Task<string> Line() => (await host.Get("/main"))["leagueInfo"] is { } line ? $"{line["winCnt"]} {line["drawCnt"]} {line["loseCnt"]} {line["rank"]}" : "";
        Assert.Null((await host.Get("/main"))["leagueInfo"]!["opponent"]);    // the lobby sells no next game yet
        Assert.Equal(before, await Line());
        async Task<bool> IsTold() => (await host.Get("/feeds"))["feeds"]!.AsArray().Any(f => (string?)f!["gameResult"] is not (null or "") || (string?)f["data"]?["type"] == "COMPARE");
        Assert.False(await IsTold(), "the news tell of the game before it is shown");
        var again = await host.Get("/leagues/@current/schedule");             // where its result stands
        Assert.True(await IsTold());
        Assert.Equal(Points(answer), Points(again));
        Assert.Equal(("DONE", (string?)played["replayData"]), (Status(again), (string?)again["gameResult"]!["replayData"]));
        Assert.NotEqual("DONE", Status(await host.Get("/leagues/@current")));
        await host.LogIn(guest);
        Assert.NotEqual("DONE", Status(await host.Get("/leagues/@current")));
    }

    [Fact]
    public async Task A_game_that_is_shown_again_names_the_clubs_as_they_are_called_now()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post("/leagues/@current/proceed");
        await host.Post("/leagues/@current/play", ("playForce", "true"));
        await host.LogIn("4711471147114711");
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Ap, 100_000)));
        await host.Post("/teams/@me/teamName", ("teamName", "NightOwls"));
        await host.Post("/auth/refresh", ("language", "JA"));
        var game = (await host.Get("/leagues/@current"))["gameResult"]!;
        var standings = (await host.Get("/leagues/@current"))["teams"]!.AsArray().Select(t => (string)t!["teamName"]!);
        var named = game["otherGameResults"]!.AsArray().SelectMany(o => new[] { o!["homeTeamName"]!, o["awayTeamName"]! }).Append(game["homeTeam"]!["teamName"]!).Append(game["awayTeam"]!["teamName"]!);
        Assert.Equal(standings.Order(), named.Select(name => (string)name!).Order());
    }

    [Fact]
    public async Task Who_closed_the_program_at_a_games_result_is_past_it()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post("/leagues/@current/proceed");
        var played = await host.Post("/leagues/@current/play", ("playForce", "true"));
        var login = await host.LogIn("4711471147114711", $"{played["gameResult"]!["seed"]}");
        Assert.Equal(((int)played["team"]!["ap"]!, true), ((int)login["team"]!["ap"]!, login["mainInfo"]!["leagueInfo"]!["opponent"] is not null));
        Assert.NotEqual("DONE", Status(await host.Get("/leagues/@current")));
    }

    [Fact]
    public async Task A_club_that_grows_before_the_season_is_expected_to_end_higher()
    {
        await using var host = await ServerHost.WithClub();
        await host.Get("/leagues/@current");
        host.Server.With(host.Club, club =>
        {
            foreach (var card in club.Lineup.Cards) card.Training = [50, 50, 50, 50, 50];
            return 0;
        });
        Assert.True((bool)(await host.Get("/leagues/@current"))["teams"]![0]!["ownTeam"]!);
    }

    [Fact]
    public async Task Who_shares_the_lead_holds_the_title()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            var season = LeaguePlay.Of(club);
            (season.Status, season.Round) = ("TITLE_HOLDER", LeaguePlay.Rounds + 1);
            foreach (var row in season.Clubs)
                club.Part<LeagueLines>().Clubs[row.Id] = new() { [host.Server.Clubs.Get(row.Id).Lineup.Startings[0].Card] = new() { batG = 1, batHr = row.No < 3 || row.Id == club.Id ? 3 : 2 } };
            return season;
        });
        var award = (await host.Get("/leagues/@current"))["award"]!;
        var leaders = award["leagueRanks"]!["records"]!["HR"]!.AsArray();
        Assert.True((bool)leaders[0]!["myPlayer"]!);
        Assert.Equal([1, 1], leaders.Take(2).Select(l => (int)l!["rank"]!));
        Assert.Equal(1 + leaders.Count(l => (string?)l!["recordStr"] == "3"), (int)leaders[^1]!["rank"]!);
        Assert.True((bool)award["titleHolderReward"]!);
    }

    [Fact]
    public async Task Who_plays_for_the_title_sees_his_first_opponent_in_the_lobby()
    {
        await using var host = await ServerHost.WithClub();
        var opponent = host.Server.With(host.Club, club =>
        {
            var season = LeaguePlay.Of(club);
            (season.Status, season.Round) = ("TITLE_HOLDER", LeaguePlay.Rounds + 1);
            var own = season.Find(club.Id);
            (season.Clubs.Find(c => c.Rank == 4)!.Rank, own.Rank) = (own.Rank, 4);
            return host.Server.Clubs.Get(season.Clubs.Find(c => c.Rank == 3)!.Id).Profile.Name;
        });
        await host.Post("/leagues/@current/proceed");
        Assert.Equal(opponent, (string?)(await host.Get("/main"))["leagueInfo"]!["opponent"]?["teamName"]);
    }

    [Fact]
    public async Task Home_runs_alone_make_nobody_the_most_valuable()
    {
        await using var host = await ServerHost.WithClub();
        var best = host.Server.With(host.Club, club =>
        {
            (LeaguePlay.Of(club).Status, LeaguePlay.Of(club).Round) = ("TITLE_HOLDER", LeaguePlay.Rounds + 1);
            var (slugger, hitter) = (club.Lineup.Startings[0].Card, club.Lineup.Startings[1].Card);
            club.Part<LeagueLines>().Clubs[club.Id] = new()
            {
                [slugger] = new() { batG = 27, batAb = 111, batHit = 22, batHr = 12, batRbi = 26, batR = 15 }, [hitter] = new() { batG = 27, batAb = 111, batHit = 38, batHr = 6, batRbi = 15, batR = 18 },
            };
            return club.World.Find(hitter)!.Id;
        });
        Assert.Equal(best, (int)(await host.Get("/leagues/@current"))["award"]!["mvp"]!["player"]!["playerId"]!);
    }

    [Fact]
    public async Task The_club_s_page_counts_seasons_and_titles_in_the_highest_league()
    {
        await using var host = await ServerHost.WithClub();
        async Task<JsonNode> Page() => (await host.Get("/teams/@me"))["teamInfo"]!;
        async Task<string> After(int grade, int rank)
        {
            host.Server.With(host.Club, club =>
            {
                var season = LeaguePlay.Of(club);
                (season.Grade, season.Status, season.Find(club.Id).Rank, season.Champion) = (grade, "RESULT", rank, rank == 1 ? club.Id : 0);
                season.Series["CS"] = rank == 1 ? [new() { Home = club.Id }] : [];
                season.Past.AddRange(Enumerable.Repeat(new PastSeason(), 300));
                return season;
            });
            var before = await Page();
            await host.Post("/leagues/@current/reward");
            var info = await Page();
            if (rank == 1) Assert.Equal((int)info["contChampWinCnt"]!, (int)before["contChampWinCnt"]!);            // a title counts before its reward is taken
            return $"{info["contChampCnt"]}/{info["maxContChampCnt"]} {info["contChampWinCnt"]}/{info["maxContChampWinCnt"]}";
        }
        int highest = LeagueGrades.Highest;
        Assert.Equal(["1/1 0/0", "2/2 1/1", "3/3 0/1", "0/3 0/1"], [await After(highest - 1, 1), await After(highest, 1), await After(highest, 5), await After(highest, 10)]);
        var past = (await host.Get("/leagues/@current"))["records"]!.AsArray();
        Assert.Equal((20, 10), (past.Count, (int)past[^1]!["rank"]!));

        await After(highest, 1);
        host.Server.With(host.Club, club => LeaguePlay.Of(club).Status = "READY");
        await host.Post("/leagues/@current/giveup");
        Assert.Equal(0, (int)(await Page())["contChampWinCnt"]!);
    }

    [Fact]
    public void A_fourth_that_wins_the_title_ends_first()
    {
        static List<Server.LeagueGame> Series(int home) => [new() { Home = home, Away = 4 }];
        var season = new LeagueSeason
        {
            Clubs = [.. Enumerable.Range(1, 5).Select(place => new LeagueClub { Id = place, Rank = place })],
            Series = new() { ["SP"] = Series(3), ["PO"] = Series(2), ["CS"] = Series(1) }, Champion = 4,
        };
        Assert.Equal([2, 3, 4, 1, 5], season.Clubs.Select(c => season.PlaceOf(c.Id)));
    }

    [Fact]
    public void Whoever_is_out_has_no_next_game()
    {
        var season = new LeagueSeason
        {
            Mode = "PO", Clubs = [.. Enumerable.Range(1, 5).Select(place => new LeagueClub { Id = place, Rank = place })],
            Series = new() { ["SP"] = [new() { Home = 3, Away = 4, HomeRuns = 0, AwayRuns = 1 }], ["PO"] = [new() { Home = 2, Away = 4 }], ["CS"] = [] },
        };
        Assert.Equal([1, 2, 4], season.Clubs.Select(c => c.Id).Where(id => LeaguePlay.PlaysOn(season, id)));
    }

    [Fact]
    public async Task The_opponents_in_the_highest_league_have_been_there_too()
    {
        await using var host = await ServerHost.WithClub();
        foreach (int grade in new[] { LeagueGrades.Lowest, LeagueGrades.Highest })
        {
            host.Server.With(host.Club, club =>
            {
                club.Profile.Grade = grade;
                LeaguePlay.Draw(club, LeaguePlay.Of(club));
                return grade;
            });
            foreach (var team in (await host.Get("/leagues/@current"))["teams"]!.AsArray().Where(t => !(bool)t!["ownTeam"]!))
            {
                var info = await host.Get($"/leagues/@current/teams/{team!["no"]}");
                Assert.Equal(grade == LeagueGrades.Highest, (int)info["contChampCnt"]! > 0);
                Assert.True((int)info["maxContChampWinCnt"]! <= (int)info["maxContChampCnt"]!);
            }
        }
    }

    [Fact]
    public async Task A_new_club_meets_its_equals_also_where_weak_clubs_have_grown_beside_strong_players()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            int[] grown = [.. Enumerable.Range(1, 80)];
            foreach (int id in grown) club.Server.Shared.Get<MateLevels>().Cards[id] = ComputerClubs.Strongest;
            club.Server.Clubs.Renew(grown);
            LeaguePlay.Draw(club, LeaguePlay.Of(club));
            int[] rivals = [.. LeaguePlay.Of(club).Clubs.Select(c => c.Id), .. LadderPlay.Of(club).Groups[0].Clubs.Select(c => c.Id)];
            Assert.All(rivals, id => Assert.InRange(club.Server.Clubs.Get(id).Overall, 900, 1500));
            return 0;
        });
    }

    [Fact]
    public async Task Clubs_of_a_league_have_their_own_crests_and_names_in_the_language_of_the_player()
    {
        await using var host = await ServerHost.WithClub();
        var teams = (await host.Get("/leagues/@current"))["teams"]!.AsArray();
        Assert.Equal(10, teams.Select(t => (string)t!["badgeCode"]!).Distinct().Count());
        host.Server.With(host.Club, club => club.Profile.Language = "KO");
        teams = (await host.Get("/leagues/@current"))["teams"]!.AsArray();
        Assert.All(teams.Where(t => !(bool)t!["ownTeam"]!), t => Assert.Matches(@"\p{IsHangulSyllables}", (string)t!["teamName"]!));
    }

    [Fact]
    public async Task Every_club_meets_every_other_three_times()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post("/leagues/@current/proceed");
        foreach (var team in (await host.Get("/leagues/@current/schedule"))["teams"]!.AsArray())
        {
            int id = (int)team!["teamId"]!;
            var games = (await host.Get($"/leagues/@current/teams/{id}/schedule"))["games"]!.AsArray();
            var opponents = games.Select(g => (int)g!["homeTeamId"]! == id ? (int)g["awayTeamId"]! : (int)g["homeTeamId"]!).CountBy(o => o).ToList();
            Assert.All(opponents, o => Assert.Equal(3, o.Value));
            Assert.Equal(9, opponents.Count);
            Assert.InRange(games.Count(g => (int)g!["homeTeamId"]! == id), 11, 16);
        }
    }

    [Fact]
    public async Task Clubs_that_are_drawn_after_a_season_was_given_up_stay_as_strong_as_they_were_shown()
    {
        await using var host = await ServerHost.WithClub();
        void Grow(int overall) => host.Server.With(host.Club, club => (club.Profile.Grade, club.Lineup.HighOverall) = (LeagueGrades.Highest, overall * Lineup.Places));
        Grow(115);
        await host.Post("/leagues/@renew", ("useTicket", "false"));
        await host.Post("/leagues/@current/proceed");
        Grow(125);
        host.Clock.Advance(TimeSpan.FromDays(7));
        static IEnumerable<int> Strengths(JsonNode league) => league["teams"]!.AsArray().Select(t => (int)t!["overall"]!);
        var drawn = await host.Post("/leagues/@current/giveup");
        host.Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(Strengths(drawn), Strengths(await host.Get("/leagues/@current")));
    }
}
