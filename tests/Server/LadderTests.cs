using Server;

namespace Tests;

public class LadderTests
{
    static async Task<ServerHost> Joined()
    {
        var host = await ServerHost.WithClub();
        await host.Post("/ladders/@current/N_1_1/join");
        host.Server.With(host.Club, club => club.Purse.Ticket.Count = 1000);
        return host;
    }

    /// <summary>Looks for an opponent and plays him: the match, then the game.</summary>
    static async Task<(JsonNode Match, JsonNode Game)> Play(ServerHost host, int tactic)
    {
        await host.Post("/ladders/@current/play", ("playForce", "true"));
        JsonNode match;
        while ((string)(match = await host.Get("/ladders/@current/result"))["state"]! == "MATCHING") host.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal("PLAYING", (string)(await host.Post($"/ladders/@current/tactics/{tactic}"))["state"]!);
        var game = await host.Get("/ladders/@current/result");
        Assert.Equal("FINISHED", (string)game["state"]!);
        return (match, game["gameResult"]!);
    }

    [Fact]
    public async Task A_higher_tier_is_shown_as_a_rise()
    {
        await using var host = await Joined();
        var tiers = host.Server.With(host.Club, LadderPlay.Table).Tiers;
        Assert.All(tiers.Zip(tiers.Skip(1)), t => Assert.True(TotalRankingTierChangePopup.IsRise(t.First.Tier, t.Second.Tier), $"{t.First.Tier} to {t.Second.Tier}"));
    }

    [Fact]
    public async Task The_page_of_a_club_has_the_group_rank_and_tier_that_the_ladder_shows()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Lineup.HighOverall = 1600);
        await host.Post("/ladders/@current/S_1_1/join");
        var table = host.Server.With(host.Club, LadderPlay.Table);
        foreach (var row in (await host.Get("/ladders/@current/leaderboard?page=2"))["teams"]!.AsArray())
        {
            var page = await host.Get($"/ladders/@current/teams/{row!["teamId"]}");
            Assert.Equal(("S 1", (int)row["rank"]!, table.TierOf((int)row["point"]!)), ((string)page["ladderGroupName"]!, (int)page["ladderRank"]!, (int)page["tier"]!));
            Assert.True((int)page["teamRoster"]!["highOverall"]! >= 1500, "he could never have joined this class");
        }
        host.Clock.Advance(TimeSpan.FromDays(9));
        var ended = (await host.Get("/ladders/@current"))["ladderInfo"]!;
        Assert.Equal("REWARD", (string)ended["mode"]!);
        foreach (var (place, row) in ended["rankTeams"]!.AsArray().Index())
            Assert.Equal(place + 1, (int)(await host.Get($"/ladders/@current/teams/{row!["teamId"]}"))["ladderRank"]!);
        Assert.Equal((int)ended["team"]!["rank"]!, (int)(await host.Get("/teams/@me"))["teamInfo"]!["ladderRank"]!);
        var week = (await host.Get("/totalRank"))["teams"]!.AsArray()[^1]!;
        Assert.Equal((int)ended["team"]!["point"]!, (int)week["point"]! - (int)week["overall"]!);
    }

    [Fact]
    public async Task Who_joins_defends_with_the_strength_that_was_shown()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Lineup.Cards.ConvertAll(c => c.Tiredness = 95));
        static int Strength(JsonNode ladder) => (int)ladder["ladderInfo"]!["deckInfo"]!["overall"]!;
        int shown = Strength(await host.Get("/ladders/@current"));
        Assert.Equal(shown, Strength(await host.Post("/ladders/@current/N_1_1/join")));
        // A submitted team defends until one of its players has left the club.
        await host.Post("/ladders/@current/roster");
        host.Server.With(host.Club, club => club.Lineup.Cards.ConvertAll(c => c.Training[0] += 50));
        Assert.Equal(shown, Strength(await host.Get("/ladders/@current")));
        host.Server.With(host.Club, club => club.Part<LadderDefence>().Team!.Starters[0] = 1);
        Assert.InRange(Strength(await host.Get("/ladders/@current")), shown + 1, 9999);
    }

    [Fact]
    public async Task Who_reaches_the_fourth_tier_has_achieved_four()
    {
        await using var host = await Joined();
        host.Server.With(host.Club, club =>
        {
            LadderPlay.Note(club, new(), new() { Point = LadderPlay.Table(club).Tiers[3].Point }, club.Now);
            Assert.Equal(4, club.Done("LADDER_TIER"));
            return 0;
        });
    }

    [Fact]
    public async Task A_tier_that_was_left_and_reached_again_unseen_hasnt_changed()
    {
        await using var host = await Joined();
        async Task<(int, int)> Tiers(params int[] places)
        {
            foreach (int place in places) host.Server.With(host.Club, club =>
            {
                LadderPlay.Note(club, club.Part<LadderSeason>(), new() { Point = LadderPlay.Table(club).Tiers[place].Point }, club.Now);
                return 0;
            });
            var ladder = await host.Get("/ladders/@current");
            return ((int)ladder["prevTier"]!, (int)ladder["tier"]!);
        }
        Assert.Equal((13, 11), await Tiers(1, 2));
        Assert.Equal((11, 11), await Tiers(3, 2));
    }

    [Fact]
    public async Task Who_joins_again_after_a_lost_answer_is_in_once()
    {
        await using var host = await Joined();
        Assert.Equal("READY", (string)(await host.Post("/ladders/@current/N_1_1/join"))["ladderInfo"]!["mode"]!);
        Assert.Single(host.Server.With(host.Club, club => LadderPlay.Of(club).Find("N_1_1").Clubs.FindAll(c => c.Id == club.Id)));
        Assert.Equal("CANNOT_LADDER_JOIN", (await host.Refused("/ladders/@current/A_1_1/join")).Code);
    }

    [Fact]
    public async Task Who_asks_the_moment_it_ends_hears_so()
    {
        await using var host = await Joined();
        async Task<(string, bool)> Season()
        {
            var info = (await host.Get("/ladders/@current"))["ladderInfo"]!;
            return ((string)info["mode"]!, (bool)info["protected"]!);
        }
        host.Clock.Advance(TimeSpan.FromMilliseconds(ServerClock.WeekEnd(host.Clock.Now) - host.Clock.Now - 200));
        host.Server.With(host.Club, club =>
        {
            club.Part<LadderSeason>().Joined = club.Now;
            return club.Part<LadderSeason>().Days.Remove(ServerClock.Day(club.Now));
        });
        Assert.Equal(("READY", true), await Season());
        host.Clock.Advance(TimeSpan.FromMilliseconds(300));
        Assert.Equal(("REWARD", false), await Season());                // there is nothing left to be safe from
        var ended = (await host.Get("/ladders/@current"))["ladderInfo"]!;
        Assert.Equal((string)ended["endDateStr"]!, (string)ended["logs"]![6]!["first"]!);       // also without a game on the last day
    }

    [Fact]
    public async Task Its_games_count_for_the_players_and_the_next_broadcast_tells_so()
    {
        await using var host = await Joined();
        static Dictionary<int, int> Trips(JsonNode answer, string list) => answer[list]!.AsArray().ToDictionary(r => (int)r!["playerId"]!, r => (int)r!["batAb"]! + (int)r["pitIp"]!);
        var (_, first) = await Play(host, 0);
        var played = Trips(first, "homeGameRecords");
        Assert.Equal(played.Where(p => p.Value > 0).OrderBy(p => p.Key), Trips(await host.Get("/roster"), "ladderRecords").Where(p => p.Value > 0).OrderBy(p => p.Key));
        var (_, second) = await Play(host, 0);
        Assert.All(Trips(second, "homeSeasonRecords"), r => Assert.Equal(played.GetValueOrDefault(r.Key), r.Value));
        Assert.Contains(Trips(second, "awaySeasonRecords"), r => r.Value > 0);
    }

    [Fact]
    public async Task A_season_adds_up_and_pays_its_place()
    {
        await using var host = await Joined();
        var seen = new Dictionary<string, List<string>> { ["atkGames"] = [], ["defGames"] = [] };
        int points = 1000, equal = 0, games = 0, attacks = 0;
        // The curve, the games and the points tell the same story, whoever attacked meanwhile.
        void Add(JsonNode info, string list, ref int count)
        {
            var now = info[list]!.AsArray().Select(g => $"{g!["otherTeamId"]} {g["myScore"]}:{g["otherScore"]} {g["point"]}").ToList();
            int added = Enumerable.Range(0, now.Count + 1).First(n => now.Skip(n).SequenceEqual(seen[list].Take(now.Count - n)));
            (count, seen[list]) = (count + added, now);
            points += info[list]!.AsArray().Take(added).Sum(g => (int)g!["point"]!);
        }
        JsonNode info;
        for (int day = 0; ; day++)
        {
            await host.LogIn("4711471147114711");
            info = (await host.Get("/ladders/@current"))["ladderInfo"]!;
            int own = 0;
            Add(info, "atkGames", ref own);
            Add(info, "defGames", ref attacks);
            Assert.Equal(points, (int)info["team"]!["point"]!);
            if ((string)info["mode"]! == "REWARD") break;
            for (int i = 0; i < 10; i++)
            {
                var (match, game) = await Play(host, i % 4);
                games++;
                // As strong as the tier asks for, and about as high.
                var tier = host.Server.With(host.Club, c => c.Tables.Read<LadderTable>("ladder")).Tiers.Last(t => t.Point <= (int)match["homePoint"]!);
                int strength = host.Server.With((int)match["awayTeam"]!["teamId"]!, c => c.Overall) / 19;
                if (Math.Abs(strength - tier.Overall) <= 4 && Math.Abs((int)match["homePoint"]! - (int)match["awayPoint"]!) <= 100) equal++;
                Assert.Equal((int)match["homePoint"]!, (int)game["homePoint"]!);
                Assert.True((int)game["rewardForHome"]!["ap"]! >= 100);
                host.Clock.Advance(TimeSpan.FromMinutes(1));
            }
            host.Clock.Advance(TimeSpan.FromHours(23));
        }
        Assert.True(equal >= games * .9, $"{equal} of {games} opponents are equal");
        Assert.InRange(attacks, 2 * 6, 6 * 7);

        var reward = await host.Post("/ladders/@prev/reward");
        Assert.True((int)reward["reward"]!["ap"]! > 0);
        Assert.Equal("ALREADY_RECV_REWARD", (await host.Refused("/ladders/@prev/reward")).Code);
        await host.Post("/ladders/@current/N_1_1/join");
        var next = await host.Get("/ladders/@current");
        Assert.Null(next["gameResult"]);                                // a game left in a season that is over isn't shown in this one
        Assert.Equal(1000 + Math.Max(0, points - 1000) / 2, (int)next["ladderInfo"]!["team"]!["point"]!);
    }

    [Fact]
    public async Task A_match_outlives_the_end_of_the_process_and_costs_one_ticket()
    {
        await using var host = await Joined();
        host.Server.With(host.Club, club => club.Lineup.NextStarter = 2);           // the league's turn is another one
        await host.Post("/ladders/@current/play", ("playForce", "true"));
        host.Clock.Advance(TimeSpan.FromSeconds(8));
        var match = await host.Get("/ladders/@current/result");
        await host.Crash();
        Assert.True((bool)(await host.Get("/ladders/@current"))["ladderInfo"]!["matched"]!);
        async Task<(bool, int, bool)> Told()
        {
            var line = (await host.Get("/main"))["ladderInfo"]!;
            int total = (int)(await host.Get("/totalRank"))["teams"]![0]!["point"]!;
            Assert.Equal((int)line["point"]!, total - host.Server.With(host.Club, club => club.Overall));
            return ((bool)line["gameWaits"]!, (int)line["point"]!, (await host.Get("/roster"))["ladderRecords"]!.AsArray().Count > 0);
        }
        int before = (int)match["homePoint"]!;
        Assert.Equal((true, before, false), await Told());
        var again = await host.Post("/ladders/@current/play", ("playForce", "true"));
        host.Clock.Advance(TimeSpan.FromSeconds(8));
        Assert.Equal(999, (int)again["team"]!["ticketCnt"]!);
        var same = await host.Get("/ladders/@current/result");
        Assert.Equal((int)match["awayTeam"]!["teamId"]!, (int)same["awayTeam"]!["teamId"]!);
        Assert.Equal(match["keyPlayers"]!.ToJsonString(), same["keyPlayers"]!.ToJsonString());

        // Whoever never sends a tactic plays without one, and sees the same game until he has watched it.
        host.Clock.Advance(TimeSpan.FromMinutes(1));
        var game = await host.Get("/ladders/@current/result");
        Assert.Equal((int)match["homeRoster"]!["spIds"]![(int)match["homeRoster"]!["nextSpNo"]!]!, (int)game["gameResult"]!["homePitcherIds"]![0]!);
        await host.Crash();
        static int Points(JsonNode answer) => (int)answer["team"]!["ap"]!;
        Assert.Equal(Points(again), Points(await host.LogIn("4711471147114711")));                       // its pay would tell its end
        Assert.Equal((true, before, false), await Told());
        Assert.Equal(game["gameResult"]!.ToJsonString(), (await host.Get("/ladders/@current/result"))["gameResult"]!.ToJsonString());
        var shown = await host.Get("/ladders/@current");
        Assert.Equal(Points(game), Points(shown));
        Assert.Single(shown["ladderInfo"]!["atkGames"]!.AsArray());
        await host.Get("/ladders/@current");                            // he comes from its result
        Assert.Equal("NOT_MATCHED", (string)(await host.Get("/ladders/@current/result"))["state"]!);
        Assert.Equal((false, before + (int)game["gameResult"]!["homePointDelta"]!, true), await Told());
    }

    [Fact]
    public async Task A_game_that_the_seasons_end_takes_gives_its_ticket_back_and_is_told_once()
    {
        await using var host = await Joined();
        await host.Post("/ladders/@current/play", ("playForce", "true"));
        host.Clock.Advance(TimeSpan.FromDays(7));
        async Task<bool> IsTold() => (bool)(await host.Get("/ladders/@current"))["ladderInfo"]!["gameOff"]!;
        Assert.Equal((true, false), (await IsTold(), await IsTold()));
        Assert.Equal(1000, host.Server.With(host.Club, club => club.Purse.Ticket.Count));
    }

    [Fact]
    public async Task Who_stays_away_for_months_ends_his_last_season_as_after_a_week()
    {
        await using var host = await ServerHost.WithClub();
        host.Clock.Set(new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero));              // a Monday: the others have hardly played
        await host.Post("/ladders/@current/N_1_1/join");
        host.Clock.Advance(TimeSpan.FromDays(80));
        await host.Get("/ladders/@current");
        var (top, perDay) = host.Server.With(host.Club, club => (club.Part<LadderSeason>().Result!.Top, LadderPlay.Table(club).GamesPerDay));
        Assert.InRange(top.Average(c => c.Wins + c.Draws + c.Losses), 6 * perDay, 20 * perDay);
    }

    [Fact]
    public async Task Point_rewards_are_paid_one_by_one_or_all_at_once_and_only_once()
    {
        await using var host = await Joined();
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/ladders/@current/pointReward")).Code);
        host.Server.With(host.Club, club => club.Part<LadderSeason>().Best = 1125);
        var answer = await host.Post("/ladders/@current/pointReward");
        Assert.Equal((3000, "[1030]"), ((int)answer["reward"]!["ap"]!, answer["points"]!.ToJsonString()));
        answer = await host.Post("/ladders/@current/pointReward", ("all", "true"));
        Assert.Equal(3000, (int)answer["reward"]!["ap"]!);
        Assert.Contains("TICKET", answer["reward"]!["rewardItems"]!.ToJsonString());
        Assert.Equal(2, answer["points"]!.AsArray().Count);
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/ladders/@current/pointReward")).Code);
    }

    [Fact]
    public async Task Groups_take_who_belongs_there_and_their_tables_live()
    {
        await using var host = await ServerHost.WithClub();
        var groups = (await host.Get("/ladders/@current"))["ladderInfo"]!["groups"]!.AsArray();
        Assert.Equal([true, false, false, false], groups.Select(g => (bool)g!["joinable"]!));
        Assert.Equal("CANNOT_LADDER_JOIN", (await host.Refused("/ladders/@current/S_1_1/join")).Code);

        async Task<List<(int Id, int Point)>> Table() =>
            [.. (await host.Get("/ladders/@current/leaderboards/S_1_1?page=1"))["teams"]!.AsArray().Select(t => ((int)t!["teamId"]!, (int)t["point"]!))];
        var before = await Table();
        host.Clock.Advance(TimeSpan.FromDays(1));
        var after = await Table();
        Assert.Equal(50, after.Count);
        Assert.Equal(after.OrderByDescending(t => t.Point).Select(t => t.Point), after.Select(t => t.Point));
        Assert.NotEqual(before.Select(t => t.Id), after.Select(t => t.Id));
        Assert.NotEmpty((await host.Get("/ladders/@current/jumpups/S_1_1"))["teams"]!.AsArray());

        // No season is without a champion, also where nobody was there to see him win: before the club came, and while it is away.
        for (int days = 0; days <= 80; days += 80)
        {
            host.Clock.Advance(TimeSpan.FromDays(days));
            var seasons = (await host.Get("/ladders/@prev/winners/S_1_1"))["winners"]!.AsArray().Select(w => (int)w!["seasonNo"]!).ToArray();
            Assert.Equal(Enumerable.Range(seasons[0] - 9, 10).Reverse(), seasons);
        }
    }
}
