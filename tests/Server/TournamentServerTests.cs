using Server;

namespace Tests;

public class TournamentServerTests
{
    const int Round = 600, Games = 300;

    /// <summary>A rich club while a tournament takes entries; the number says for whom that is.</summary>
    static async Task<(ServerHost Host, long Begins)> Open(int field)
    {
        var host = await ServerHost.WithClub();
        long begins = host.Server.With(host.Club, club =>
        {
            (club.Purse.Ap, club.Purse.FreeCash, club.Purse.Ticket.Count) = (10_000, 10, 5);
            var table = CupPlay.Table(club);
            int no = table.At(host.Clock.Now) + 1;
            while (no % table.Fields.Length != field) no++;
            host.Clock.Set(DateTimeOffset.FromUnixTimeMilliseconds(table.Opens(no)));
            return table.Begins(no);
        });
        return (host, begins);
    }

    static void GoTo(ServerHost host, long begins, long second) => host.Clock.Set(DateTimeOffset.FromUnixTimeMilliseconds(begins + second * 1000));

    [Theory]
    [InlineData(4), InlineData(7), InlineData(10)]
    public async Task Every_round_halves_the_clubs_until_one_is_left_and_what_it_won_is_paid_once(int rounds)
    {
        var (host, begins) = await Open(0);
        await using var _ = host;
        await host.Get("/tournament");
        host.Server.With(host.Club, club => club.Part<Cup>().Rounds = rounds);
        int ap = (int)(await host.Post("/tournament/apply"))["team"]!["ap"]!;
        var again = await host.Post("/tournament/apply");               // the first answer was lost
        Assert.Equal((ap, "ROUND"), ((int)again["team"]!["ap"]!, (string?)again["info"]!["type"]));
        for (int round = 1; round <= rounds; round++)
        {
            GoTo(host, begins, (round - 1) * Round + Games);
            await host.Get("/main");            // nobody looks at the tournament
            var slots = host.Server.With(host.Club, club => club.Part<Cup>().Slots);
            Assert.Equal(round + 1, slots.Count);
            Assert.Equal(slots[round - 1].Where(s => s.Won).Select(s => s.Club), slots[round].Select(s => s.Club));
            Assert.All(slots[round], s => Assert.NotEqual(0, s.Club));
        }
        var cup = host.Server.With(host.Club, club => club.Part<Cup>());
        Assert.Equal(cup.Slots[0].Count(s => s.Club != 0), cup.Slots[0].Select(s => s.Club).Where(c => c != 0).Distinct().Count());
        Assert.Equal("ROUND", (string)(await host.Get("/tournament/@current"))["info"]!["type"]!);
        await host.Crash();
        GoTo(host, begins, rounds * Round);
        async Task<bool> IsMarked() => host.Clock.Now < (long)(await host.Get("/main"))["tm"]!["totalEndDate"]!;
        var result = (await host.Get("/tournament/@current"))["info"]!;
        Assert.True(await IsMarked());
        Assert.Equal((cup.Champion, cup.LastRoundOf(host.Club), true), ((int)result["winnerTeamId"]!, (int)result["myLastRoundNo"]!, (bool)result["rewardReceivable"]!));
        await host.Post("/tournament/reward");
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/tournament/reward")).Code);
        Assert.False(await IsMarked());
    }

    [Fact]
    public async Task A_title_counts_once_its_final_was_seen_and_earlier_ones_go_on_counting()
    {
        const int rounds = 2;
        var (host, begins) = await Open(0);
        await using var _ = host;
        await host.Get("/tournament");
        host.Server.With(host.Club, club =>
        {
            club.Did("TOURNAMENT_WIN", 4);
            Server.Achievements.Tell(club);
            return club.Part<Cup>().Rounds = rounds;
        });
        await host.Post("/tournament/apply");
        int Titles() => host.Server.With(host.Club, club => club.Seen("TOURNAMENT_WIN"));
        int Told() => host.Server.With(host.Club, club => Server.Achievements.Tell(club, "TOURNAMENT_WIN").Count);
        for (int round = 1; round <= rounds; round++)
        {
            host.Server.With(host.Club, club => club.Part<Cup>().Gear = 90);
            GoTo(host, begins, (round - 1) * Round + Games);
            await host.Get("/main");
            Assert.Equal((4, 0), (Titles(), Told()));
        }
        await host.Get("/tournament/final");
        Assert.Equal((5, 1), (Titles(), Told()));
    }

    [Fact]
    public async Task No_other_club_in_the_bracket_wears_the_own_crest()
    {
        var (host, begins) = await Open(0);
        await using var _ = host;
        await host.Post("/tournament/apply");
        host.Server.With(host.Club, club => club.Profile.Badge = host.Server.Clubs.Get(ComputerClubs.From(club.HighOverall + CupPlay.Table(club).Fields[0].Strength).First()).Profile.Badge);
        GoTo(host, begins, 0);
        var (own, crests) = host.Server.With(host.Club, club => (club.Profile.Badge, CupPlay.Of(club).Slots[0].Select(s => host.Server.Clubs.Get(s.Club).Profile.Badge).ToList()));
        Assert.Single(crests, own);
    }

    [Fact]
    public async Task A_club_that_has_outgrown_the_country_still_meets_its_equals()
    {
        const int strength = 120;
        var (host, begins) = await Open(0);
        await using var _ = host;
        host.Server.With(host.Club, club =>
        {
            club.Server.Shared.Get<ManagerLevel>().Overall = strength;
            club.Server.Clubs.Renew(Managers.Clubs(club.Server));
            return club.Lineup.HighOverall = strength * Lineup.Places;
        });
        await host.Post("/tournament/apply");
        GoTo(host, begins, 0);
        Assert.All(host.Server.With(host.Club, club => CupPlay.Of(club).Slots[0].Where(s => s.Club != club.Id).Select(s => host.Server.Clubs.Get(s.Club).Overall).ToList()),
            o => Assert.InRange(o / (double)Lineup.Places, strength - 6, strength + 8));
    }

    [Fact]
    public async Task The_bracket_is_shown_where_the_arrows_lead()
    {
        var (host, begins) = await Open(0);
        await using var _ = host;
        await host.Get("/tournament");
        host.Server.With(host.Club, club => club.Part<Cup>().Rounds = 7);
        await host.Post("/tournament/apply");
        GoTo(host, begins, 3 * Round);
        async Task<(int Start, int Side, int Group, int[] Places)> At(string round)
        {
            var info = (await host.Get($"/tournament/rounds/{round}"))["info"]!;
            return ((int)info["startRoundNo"]!, (int)info["side"]!, (int)info["groupNo"]!, [.. info["slots"]!.AsArray().Where(s => (int)s!["roundNo"]! == (int)info["startRoundNo"]!).Select(s => (int)s!["slotNo"]!)]);
        }
        int place = host.Server.With(host.Club, club => CupPlay.Of(club).PlaceOf(club.Id, 1)), group = (place - 1) / 8 + 1;
        var own = await At("1");
        Assert.Equal((1, place > 64 ? 1 : 0, group), (own.Start, own.Side, own.Group));
        Assert.Contains(place, own.Places);
        Assert.Equal((4, place > 64 ? 1 : 0), ((await At("4")).Start, (await At("4")).Side));
        Assert.Equal(Enumerable.Range(9, 8), (await At("@sideb")).Places);
        Assert.Equal(7, (await At("@final")).Start);
        Assert.Equal("INVALID_REQUEST", (await host.Refused("/tournament/poll/1")).Code);
    }

    [Fact]
    public async Task Entering_costs_and_has_its_time_and_conditions()
    {
        var (host, begins) = await Open(1);
        await using var _ = host;
        var info = (await host.Get("/tournament"))["info"]!;
        Assert.Equal("APPLY", (string)(await host.Get("/tournament/@current"))["info"]!["type"]!);      // there is no bracket to see yet
        host.Server.With(host.Club, club => club.Part<Cup>().Limit = club.Overall - 1);                 // it has grown since they were opened
        host.Server.With(host.Club, club => club.Purse.Ap = (int)info["applyAp"]! - 1);
        Assert.Equal("NOT_ENOUGH_AP", (await host.Refused("/tournament/apply")).Code);
        host.Server.With(host.Club, club => club.Purse.Ap++);
        var team = (await host.Post("/tournament/apply"))["team"]!;
        Assert.Equal(0, (int)team["ap"]!);
        GoTo(host, begins, 0);
        var (own, limit, others) = host.Server.With(host.Club, club => (club.Overall, club.Part<Cup>().Limit, CupPlay.Of(club).Slots[0].Select(s => host.Server.Clubs.Get(s.Club).Overall).ToList()));
        Assert.All(others, o => Assert.InRange(o, own - 100, limit));
        GoTo(host, begins, 24 * 3600);
        await host.Get("/tournament");
        Assert.Contains("Tournament rewards", (await host.Get("/mailBox"))["gifts"]!.ToJsonString());
        GoTo(host, begins, 24 * 3600 + 1);
        Assert.Equal("NOT_TOURNAMENT_APPLY_TIME", (await host.Refused("/tournament/apply")).Code);
    }

    [Fact]
    public async Task Only_teams_with_three_players_of_one_club_enter_where_that_is_asked()
    {
        var (host, _) = await Open(2);
        await using var server = host;
        var swaps = host.Server.With(host.Club, club =>
        {
            int ClubMates(Card card) => club.Lineup.First.Count(id => club.World.Find(id)!.Season.Club.Today == card.Season.Club.Today);
            return club.Lineup.First.ToList().ConvertAll(old =>
            {
                int other = club.World.For(club.World.Find(old)!.Season.Position).First(c => ClubMates(c) < 2 && !club.Lineup.First.Contains(c.Id)).Id;
                club.Lineup.Cards.Add(new() { Id = other });
                club.Lineup.Replace(old, other);
                return (Old: old, Other: other);
            });
        });
        Assert.Equal("CANNOT_TOURNAMENT_APPLY", (await host.Refused("/tournament/apply")).Code);
        host.Server.With(host.Club, club => { foreach (var (old, other) in swaps.Take(3)) club.Lineup.Replace(other, old); return 0; });
        Assert.Equal("SUCCESS", (string)(await host.Post("/tournament/apply"))["applyStatus"]!);
    }

    [Fact]
    public async Task What_is_prepared_in_the_news_counts_in_the_next_game()
    {
        var (host, begins) = await Open(0);
        await using var _ = host;
        await host.Post("/tournament/apply");
        async Task<JsonNode> Entry(string kind) => (await host.Get("/tournament/feeds"))["feeds"]!.AsArray().First(f => (string?)f!["data"]?["type"] == kind)!;
        async Task<JsonNode> Reply(string kind, int no, int round = 1) => await host.Post($"/tournament/feeds/{round}/{(await Entry(kind))["feedNo"]}/{no}");
        int third = (int)(await Entry("TM_SP"))["data"]!["players"]![2]!["playerId"]!;
        await Reply("TM_SP", 3);
        // The question comes back while the chosen one isn't in the rotation.
        foreach (int inHisPlace in new[] { 0, third })
        {
            host.Server.With(host.Club, club => club.Lineup.Starters[2] = inHisPlace == 0 ? club.Lineup.Relievers[0] : third);
            Assert.Equal(inHisPlace == 0, (await host.Get("/tournament/feeds"))["feeds"]!.AsArray().Any(f => (string?)f!["data"]?["type"] == "TM_SP"));
        }
        int cash = (int)(await Reply("TM_EQUIPMENT", 2))["team"]!["cash"]!;
        Assert.Equal(cash - 2, (int)(await Reply("TM_AROUSAL", 1))["team"]!["cash"]!);
        var question = (string)(await Entry("TEAM_STRATEGY"))["msg"]!;
        await host.Post("/tournament/strategy", ("strategy", $"{third}=3,3,3,5,4,3,1|"));
        Assert.NotEqual(question, (string)(await Entry("TEAM_STRATEGY"))["msg"]!);
        Assert.Equal("INVALID_REQUEST", (await host.Refused("/tournament/strategy", ("strategy", $"{third}=9,3,3,5,4,3,1|"))).Code);
        Assert.Equal(3, host.Server.With(host.Club, club => club.Part<Cup>().Gear + club.Part<Cup>().Spirit));
        Assert.Equal([3, 3, 3, 5, 4, 3], host.Server.With(host.Club, club => CupPlay.Team(club, club.Part<Cup>()).Find(third)!.Strategy));
        Assert.NotEqual([3, 3, 3, 5, 4, 3], host.Server.With(host.Club, club => club.Lineup.Find(third)!.Strategy));

        // As long as the club is in, it plays on: here it always wins.
        GoTo(host, begins, 0);
        var (name, strength) = host.Server.With(host.Club, club => (club.Profile.Name, club.Overall + 3 * Lineup.Places));
        var compared = (await Entry("TM_COMPARE"))["data"]!;
        Assert.Equal(strength, (int)compared[(string)compared["homeTeamName"]! == name ? "homeOverall" : "awayOverall"]!);
        host.Server.With(host.Club, club => CupPlay.Of(club).Gear = 60);
        GoTo(host, begins, Games);
        Assert.Single((await host.Get("/tournament/feeds"))["feeds"]!.AsArray());       // they don't tell how a game ended that nobody has watched
        var game = (await host.Get("/tournament/result"))["gameResult"]!;
        Assert.Equal("WIN", (string)game["winStatus"]!);
        Assert.Equal(third, (int)game[(int)game["homeTeam"]!["teamId"]! == host.Club ? "homePitcherIds" : "awayPitcherIds"]![0]!);
        var rests = (await Entry("TM_SP"))["data"]!["players"]!.AsArray().Single(p => (string?)p!["state"] == "SP")!;
        Assert.Equal(third, (int)rests["playerId"]!);
        Assert.Equal("INVALID_REQUEST", (await host.Refused($"/tournament/feeds/2/{(await Entry("TM_SP"))["feedNo"]}/3")).Code);
        int asked = (int)(await Entry("TM_OTHER_SP_ASK"))["feedNo"]!;
        await Reply("TM_OTHER_SP_ASK", 1, 2);
        Assert.Equal("ALREADY_REPLY", (await host.Refused($"/tournament/feeds/2/{asked}/1")).Code);         // sent again, it chooses nobody
        Assert.DoesNotContain((await host.Get("/tournament/feeds"))["feeds"]!.AsArray(), f => (string?)f!["data"]?["type"] == "TM_SP");         // one list of starters is enough
        await Reply("TM_OTHER_SP", 3, 2);
        Assert.Equal(third, host.Server.With(host.Club, club => club.Part<Cup>().Starter));
        Assert.Equal("ALREADY_REPLY", (await host.Refused("/tournament/feeds/1/1/1")).Code);
    }

    [Fact]
    public async Task Unless_somebody_was_chosen_the_best_rested_starter_pitches()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            var cup = CupPlay.Of(club);
            int Next() => CupPlay.Team(club, cup) is var team ? team.Starters[team.NextStarter] : 0;
            var (ace, second) = (club.Lineup.Starters[3], club.Lineup.Starters[2]);
            (club.Lineup.Find(ace)!.Training[0], club.Lineup.Find(second)!.Training[0]) = (400, 200);
            Assert.Equal(ace, Next());
            cup.Started.Add(ace);
            Assert.Equal(second, Next());
            cup.News.Add(new() { Kind = "TM_OTHER_SP" });           // he was woken
            Assert.Equal(ace, Next());
            cup.Starter = club.Lineup.Starters[4];
            Assert.Equal(cup.Starter, Next());
            return true;
        });
    }

    [Fact]
    public async Task Who_wins_the_semi_final_needs_another_starter_for_the_final()
    {
        var (host, begins) = await Open(0);
        await using var _ = host;
        await host.Post("/tournament/apply");
        host.Server.With(host.Club, club => club.Part<Cup>().Gear = 60);
        GoTo(host, begins, Round + Games);
        await host.Get("/tournament");
        host.Server.With(host.Club, club => club.Part<Cup>().Gear = -60);
        GoTo(host, begins, 2 * Round + Games);
        int winner = host.Server.With(host.Club, club => CupPlay.Of(club).Slots[2].Chunk(2).First(pair => pair.Any(s => s.Club == club.Id)).Single(s => s.Won).Club);
        Assert.NotEqual(host.Club, winner);
        async Task<int> Starter(string game) => (await host.Get($"/tournament/{game}"))["gameResult"]! is var result ? (int)result[(int)result["homeTeam"]!["teamId"]! == winner ? "homePitcherIds" : "awayPitcherIds"]![0]! : 0;
        var team = (await host.Get($"/tournament/teams/{winner}"))["teamRoster"]!;
        GoTo(host, begins, 3 * Round + Games);
        int starter = await Starter("final");
        Assert.Equal((int)team["spIds"]![(int)team["nextSpNo"]!]!, starter);
        Assert.NotEqual(await Starter("result"), starter);
    }

    [Fact]
    public async Task The_bracket_shows_the_own_club_at_once_and_its_result_only_after_the_game_was_watched()
    {
        var (host, begins) = await Open(0);
        await using var _ = host;
        await host.Post("/tournament/apply");
        async Task<(int Next, JsonNode[] Own)> Bracket() => (await host.Get("/tournament/@current"))["info"] is { } info
            ? ((int)info["endRoundNo"]!, [.. info["slots"]!.AsArray().Where(s => (int)s!["teamId"]! == host.Club).Select(s => s!)]) : default;
        async Task<bool> IsOver() => (await host.Get("/tournament/roster"))["isOver"] is not null;
        int place = (int)(await Bracket()).Own.Single()["slotNo"]!;
        GoTo(host, begins, 0);
        Assert.Equal(place, (int)(await Bracket()).Own.Single()["slotNo"]!);
        host.Server.With(host.Club, club => club.Part<Cup>().Gear = -60);
        foreach (int round in new[] { 0, 1 })                   // others go on without it
        {
            GoTo(host, begins, round * Round + Games);
            var hidden = await Bracket();
            Assert.Equal((1, "", false), (hidden.Next, (string)hidden.Own.Single()["status"]!, await IsOver()));
        }
        await host.Get("/tournament/result");
        await host.LogIn("4711471147114711");                   // the program ended during the game
        Assert.Equal(1, (await Bracket()).Next);
        await host.Get("/tournament/result");
        var told = await Bracket();
        await host.LogIn("4711471147114711");
        Assert.Equal((3, 3), (told.Next, (await Bracket()).Next));
        Assert.Equal(("LOSE", true), ((string)told.Own.Single()["status"]!, await IsOver()));      // nobody starts next

        GoTo(host, begins, 24 * 3600);
        await host.Get("/tournament");
        var last = host.Server.With(host.Club, club => club.Part<Post>().Gifts.Single(g => g.Title.English == "Tournament rewards").Content.English);
        Assert.NotEqual("You had left these behind.", last);
    }

    [Fact]
    public async Task The_final_opens_by_itself_and_names_its_clubs_only_after_the_own_semi_final_was_watched()
    {
        var (host, begins) = await Open(0);
        await using var _ = host;
        await host.Post("/tournament/apply");
        GoTo(host, begins, Round + Games);
        await host.Get("/tournament");
        host.Server.With(host.Club, club => club.Part<Cup>().Slots[2][0].Club = host.Club);
        GoTo(host, begins, 2 * Round + Games);
        async Task<int> Shown(string view) => (int)(await host.Get($"/tournament/{view}"))["info"]!["startRoundNo"]!;
        async Task<int> Finalists() => (await host.Get("/tournament/rounds/@final"))["info"]!["slots"]!.AsArray().Count;
        Assert.Equal((1, 0), (await Shown("@current"), await Finalists()));
        await host.Get("/tournament/result");
        Assert.Equal((4, 2), (await Shown("@current"), await Finalists()));
    }

    [Fact]
    public async Task The_own_final_is_not_told_before_it_was_watched()
    {
        var (host, begins) = await Open(0);
        await using var _ = host;
        await host.Post("/tournament/apply");
        GoTo(host, begins, 2 * Round + Games);
        await host.Get("/tournament");
        host.Server.With(host.Club, club => club.Part<Cup>().Slots[3][0].Club = host.Club);
        GoTo(host, begins, 3 * Round + Games);
        async Task<(int Decided, bool IsTold)> Final() => (await host.Get("/tournament/@current"))["info"]! is var info ? ((int)info["endRoundNo"]! - 1, (string)info["slots"]![0]!["status"]! != "") : default;
        async Task<int> Latest() => (int)(await host.Get("/tournament/winners"))[0]!["tmNo"]!;
        int last = await Latest();
        Assert.Equal((4, false), await Final());
        await host.Get("/tournament/final");
        Assert.Equal(((4, true), last + 1), (await Final(), await Latest()));
    }

    [Fact]
    public async Task One_vote_a_club_before_the_final_and_a_good_guess_pays()
    {
        var (host, begins) = await Open(0);
        await using var _ = host;
        GoTo(host, begins, 2 * Round + Games + 200);
        int Votes(JsonNode view, int place) => (int)view["info"]!["slots"]![place - 1]!["pollCnt"]!;
        var before = await host.Get("/tournament/@current");
        Assert.True(Votes(before, 1) + Votes(before, 2) > 0);
        var after = await host.Post("/tournament/poll/2");
        Assert.Equal((Votes(before, 1), Votes(before, 2) + 1), (Votes(after, 1), Votes(after, 2)));
        Assert.Equal("INVALID_REQUEST", (await host.Refused("/tournament/poll/1")).Code);
        GoTo(host, begins, 4 * Round);
        var result = (await host.Get("/tournament/@current"))["info"]!;
        bool isRight = host.Server.With(host.Club, club => club.Part<Cup>().Slots[3][1].Won);
        Assert.Equal((isRight, false), ((bool)result["pollRewardReceivable"]!, (bool)result["rewardReceivable"]!));
        if (isRight) await host.Post("/tournament/pollReward");
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/tournament/pollReward")).Code);
        var final = (await host.Get("/tournament/final"))["gameResult"]!.ToJsonString();
        var champions = await host.Get("/tournament/winners");              // plays earlier tournaments
        Assert.Equal((int)result["winnerTeamId"]!, (int)champions[0]!["firstTeam"]!["teamId"]!);
        Assert.Equal(final, (await host.Get("/tournament/final"))["gameResult"]!.ToJsonString());
        host.Server.With(host.Club, club => (club.Part<Cup>().Vote, club.Part<Cup>().VoteRewardTaken) = (isRight ? 2 : 1, false));
        GoTo(host, begins, 24 * 3600);
        Assert.Contains("Tournament rewards", (await host.Get("/mailBox"))["gifts"]!.ToJsonString());
    }
}
