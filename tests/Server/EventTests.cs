using Server;

namespace Tests;

public class EventTests
{
    const int Energy = 1, Tickets = 2, Challenge = 3, Report = 4;

    /// <summary>A club with the cards of this computer club.</summary>
    static async Task<ServerHost> Club(int like)
    {
        var host = await ServerHost.WithClub();
        host.PlayLike(like);
        host.Server.With(host.Club, club => (club.Purse.Energy.Count, club.Purse.Ticket.Count) = (500, 500));
        return host;
    }

    static async Task<string> Status(ServerHost host, int id) => (string)(await host.Get($"/specialChallenges/{id}"))["status"]!;

    static async Task Make(ServerHost host, int id)
    {
        await host.Post($"/specialChallenges/{id}/matches");
        Assert.Equal("CREATING", await Status(host, id));
        host.Clock.Advance(TimeSpan.FromSeconds(1));
    }

    /// <summary>One game to its end; true for a win, whose reward waits.</summary>
    static async Task<bool> Play(ServerHost host, int id, int match)
    {
        await host.Post($"/specialChallenges/{id}/matches/{match}");
        Assert.Equal("PLAYING", await Status(host, id));
        await host.Crash();
        host.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal("FINISHED", await Status(host, id));
        var events = (await host.Get("/liveEvent"))["liveEvents"]!.AsArray();
        Assert.False((bool)events.Single(e => (string)e!["key"]! == $"{id}")!["clear"]!);           // its result can still be opened
        var game = (await host.Get($"/specialChallenges/{id}/result"))["gameResult"]!;
        await host.Crash();
        bool isWin = (string)game["winStatus"]! == "WIN";
        Assert.Equal(isWin ? "REWARD" : "CREATED", await Status(host, id));
        return isWin;
    }

    [Fact]
    public async Task A_challenge_opens_match_by_match_and_pays_each_win_and_prize_once()
    {
        await using var host = await Club(like: 300);
        Assert.Equal("INVALID_SC_STATUS", (await host.Refused($"/specialChallenges/{Challenge}/matches/1")).Code);
        await Make(host, Challenge);
        var first = await host.Get($"/specialChallenges/{Challenge}/lobby");
        // The client finds in its own table what a prize is good for.
        var codes = first["completeRewards"]!.AsArray().SelectMany(r => r!["items"]!.AsArray()).Select(i => (string)i!["itemAttrCode"]!);
        Assert.All(codes, code => Assert.True(host.Server.With(host.Club, club => club.Tables.Item.ContainsKey(code))));
        Assert.Equal("INVALID_SC_MATCH", (await host.Refused($"/specialChallenges/{Challenge}/matches/2")).Code);

        // As strong as they come, so that the week is enough.
        host.Server.With(host.Club, club =>
        {
            foreach (var card in club.Lineup.Cards) card.Training = [40, 40, 40, 40, 40];
            return 0;
        });
        var prizes = new List<int>();
        for (int match = 1, games = 0; match <= 7;)
        {
            if (games++ % 3 == 0 && games > 1)
            {
                Assert.Equal("EXCEED_SC_PLAY_CNT", (await host.Refused($"/specialChallenges/{Challenge}/matches/{match}")).Code);
                Assert.True((bool)(await host.Get("/liveEvent"))["liveEvents"]!.AsArray().First(e => (string)e!["key"]! == $"{Challenge}")!["clear"]!);
                host.Clock.Advance(TimeSpan.FromDays(1));
            }
            int energy = host.Server.With(host.Club, c => c.Purse.Energy.Count);
            bool isWin = await Play(host, Challenge, match);
            Assert.Equal(energy - 1, host.Server.With(host.Club, c => c.Purse.Energy.Count));
            if (!isWin) continue;
            int Wins() => host.Server.With(host.Club, c => c.Seen("SC_GM_WIN"));
            Assert.Equal(match - 1, Wins());                    // it is still to be shown
            var lobby = await host.Get($"/specialChallenges/{Challenge}/lobby");
            Assert.Equal(match, Wins());
            Assert.True((bool)lobby["matches"]![match - 1]!["matchClear"]! && (match == 7 || (bool)lobby["matches"]![match]!["open"]!));
            var paid = await host.Post($"/specialChallenges/{Challenge}/reward");
            Assert.NotNull(paid["reward"]);
            if (paid["completeReward"] is not null) prizes.Add(match);
            Assert.Null((await host.Post($"/specialChallenges/{Challenge}/reward"))["reward"]);
            match++;
        }
        Assert.Equal([3, 5, 7], prizes);
        host.Clock.Advance(TimeSpan.FromDays(7));
        Assert.Equal("NO_MATCHES", await Status(host, Challenge));
        await Make(host, Challenge);
        Assert.NotEqual((int)first["matchDateId"]!, (int)(await host.Get($"/specialChallenges/{Challenge}/lobby"))["matchDateId"]!);
    }

    [Fact]
    public async Task A_daily_charge_is_won_once_a_day_and_its_reward_outlives_the_day()
    {
        await using var host = await Club(like: 300);
        await Make(host, Energy);
        while (!await Play(host, Energy, 1)) { }
        host.Clock.Advance(TimeSpan.FromDays(1));
        Assert.True((long)(await host.Get("/liveEvent"))["liveEvents"]![0]!["endDate"]! > host.Clock.Now);          // its game is still to be seen
        int before = host.Server.With(host.Club, c => c.Count("ENERGY_10"));
        await host.Post($"/specialChallenges/{Energy}/reward");
        Assert.Equal(before + 1, host.Server.With(host.Club, c => c.Count("ENERGY_10")));
        Assert.Equal("NO_MATCHES", await Status(host, Energy));
        await Make(host, Energy);
        while (!await Play(host, Energy, 1)) { }
        await host.Post($"/specialChallenges/{Energy}/reward");
        Assert.Equal("INVALID_SC_MATCH", (await host.Refused($"/specialChallenges/{Energy}/matches/1")).Code);
        Assert.True((bool)(await host.Get("/liveEvent"))["liveEvents"]![0]!["clear"]!);
    }

    [Fact]
    public async Task A_game_that_is_lost_while_the_day_ends_can_still_be_watched()
    {
        await using var host = await Club(like: 1);
        await Make(host, Energy);
        host.Server.With(host.Club, club => club.Part<EventBook>().Runs[Energy].Others[0] = 890);
        await host.Post($"/specialChallenges/{Energy}/matches/1");
        host.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal("NO_MATCHES", await Status(host, Energy));
        Assert.NotNull((await host.Get($"/specialChallenges/{Energy}/result"))["gameResult"]);
    }

    [Fact]
    public async Task A_game_that_was_left_before_its_end_comes_with_the_next_visit_once()
    {
        await using var host = await Club(like: 1);
        await Make(host, Energy);
        await host.Post($"/specialChallenges/{Energy}/matches/1");
        host.Clock.Advance(TimeSpan.FromSeconds(2));
        var game = (await host.Get($"/specialChallenges/{Energy}/result"))["gameResult"]!;
        Assert.Equal(game.ToJsonString(), (await host.Get($"/specialChallenges/{Energy}/lobby"))["gameResult"]!.ToJsonString());
        Assert.Null((await host.Get($"/specialChallenges/{Energy}/lobby"))["gameResult"]);
    }

    [Fact]
    public async Task A_lost_game_that_was_cut_off_is_shown_before_its_pay_until_it_was_seen()
    {
        const string guest = "4711471147114711";
        await using var host = await Club(like: 1);
        host.Clock.Advance(TimeSpan.FromDays(5));
        foreach (int id in new[] { Energy, Report })
        {
            await Make(host, id);
            host.Server.With(host.Club, club => club.Part<EventBook>().Runs[id].Others[0] = 890);
            int before = Points(await host.LogIn(guest));
            Assert.False(await Play(host, id, 1));
            Assert.Equal(before, Points(await host.LogIn(guest)));
            if (id == Energy) host.Clock.Advance(TimeSpan.FromDays(1));
            for (int visit = 0; visit < 2; visit++)                     // it is left once more
            {
                await host.LogIn(guest);
                Assert.True(await IsLeft(id));
                var lobby = await host.Get($"/specialChallenges/{id}/lobby");
                Assert.NotNull(lobby["gameResult"]);
                Assert.Equal(before + (id == Report ? 500 : 0), Points(lobby));
            }
            Assert.Equal(id == Energy ? "NO_MATCHES" : "CREATED", await Status(host, id));
        }
        await host.Get($"/specialChallenges/{Report}/lobby");           // he comes from its result
        Assert.False(await IsLeft(Report));

        static int Points(JsonNode answer) => (int)answer["team"]!["ap"]!;
        async Task<bool> IsLeft(int id) => (bool)(await host.Get("/liveEvent"))["liveEvents"]!.AsArray().Single(e => (string)e!["key"]! == $"{id}")!["unseen"]!;
    }

    [Fact]
    public async Task A_lost_game_of_the_scouts_is_worth_something_too()
    {
        await using var host = await Club(like: 1);
        host.Clock.Advance(TimeSpan.FromDays(5));
        await Make(host, Report);
        host.Server.With(host.Club, club => club.Part<EventBook>().Runs[Report].Others[0] = 890);
        int before = host.Server.With(host.Club, c => c.Purse.Ap);
        Assert.False(await Play(host, Report, 1));
        Assert.Equal(before + 500, host.Server.With(host.Club, c => c.Purse.Ap));
    }

    [Fact]
    public async Task The_scouts_promise_for_another_win_what_it_brings()
    {
        await using var host = await Club(like: 300);
        host.Clock.Advance(TimeSpan.FromDays(5));
        await Make(host, Report);
        host.Server.With(host.Club, club =>
        {
            foreach (var card in club.Lineup.Cards) card.Training = [40, 40, 40, 40, 40];
            return club.Part<EventBook>().Runs[Report].Others[0] = 1;
        });
        Assert.Equal(1000, await Win());
        host.Server.With(host.Club, club => club.Part<EventBook>().Runs[Report].Won = [1, 2, 3]);
        Assert.Equal(500, await Win());

        async Task<int> Win()
        {
            int promised = await Promised();
            while (!await Play(host, Report, 1)) { }
            Assert.Equal(promised, await Promised());           // it is still to be seen while the reward waits
            int before = host.Server.With(host.Club, c => c.Purse.Ap);
            await host.Post($"/specialChallenges/{Report}/reward");
            int paid = host.Server.With(host.Club, c => c.Purse.Ap) - before;
            Assert.Equal(paid, promised);
            return paid;
        }

        async Task<int> Promised() =>
            (int)(await host.Get($"/specialChallenges/{Report}/lobby"))["matches"]![0]!["rewards"]!.AsArray().First(r => (string)r!["rewardType"]! == "FIRST_CLEAR")!["items"]!.AsArray()[^1]!["amount"]!;
    }

    [Theory]
    [InlineData("2026-05-04", "SC_DC_ENERGY SC_DC_TICKET SPECIAL_CHALLENGE", 7)]
    [InlineData("2026-05-09", "SC_DC_ENERGY SC_DC_TICKET SPECIAL_CHALLENGE SCOUT_REPORT", 2)]
    [InlineData("2026-05-22", "EZONE SC_DC_ENERGY SC_DC_TICKET SPECIAL_CHALLENGE PS_CHALLENGE", 7)]
    [InlineData("2026-05-28", "SC_DC_ENERGY SC_DC_TICKET SPECIAL_CHALLENGE PS_CHALLENGE", 1)]
    public async Task Each_event_has_its_days(string date, string on, int daysOfLast)
    {
        await using var host = await ServerHost.WithClub();
        host.Clock.Set(DateTimeOffset.Parse(date + "T00:00:00+09:00"));
        var events = (await host.Get("/liveEvent"))["liveEvents"]!.AsArray();
        Assert.Equal(on, string.Join(' ', events.Select(e => (string)e!["typeCode"]!)));
        Assert.Equal(daysOfLast, ((long)events[^1]!["endDate"]! - host.Clock.Now) / 86_400_000.0);
    }

    [Fact]
    public async Task No_club_is_met_in_two_events_at_once()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post($"/specialChallenges/{Energy}/matches");
        for (int i = 0; i < 50; i++)                // they are drawn
        {
            await host.Post($"/specialChallenges/{Tickets}/matches");
            Assert.True(host.Server.With(host.Club, club =>
            {
                var runs = club.Part<EventBook>().Runs;
                return runs.Remove(Tickets, out var run) && !run.Others.Intersect(runs[Energy].Others).Any();
            }));
        }
    }

    [Fact]
    public async Task A_new_days_game_is_against_another_club()
    {
        await using var host = await ServerHost.WithClub();
        for (int day = 0, last = 0; day < 30; day++)            // they are drawn
        {
            await host.Post($"/specialChallenges/{Tickets}/matches");
            int other = host.Server.With(host.Club, club => club.Part<EventBook>().Runs[Tickets].Others[0]);
            Assert.NotEqual(last, other);
            last = other;
            host.Clock.Advance(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public async Task The_lucky_machine_is_an_event_without_matches()
    {
        await using var host = await ServerHost.WithClub();
        host.Clock.Set(DateTimeOffset.Parse("2026-05-22T00:00:00+09:00"));
        var machine = (await host.Get("/liveEvent"))["liveEvents"]!.AsArray().Single(e => (string)e!["typeCode"]! == "EZONE")!;
        Assert.Equal("INVALID_REQUEST", (await host.Refused($"/specialChallenges/{machine["key"]}/matches")).Code);
    }
}
