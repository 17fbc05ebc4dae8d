using Server;

namespace Tests;

public class PickTests
{
    // At noon all games of the evening are open; the next noon they are settled.
    static async Task<ServerHost> Noon()
    {
        var host = await ServerHost.WithClub();
        host.Clock.Set(new(2026, 5, 5, 12, 0, 0, TimeSpan.FromHours(9)));
        return host;
    }

    static void Next(ServerHost host) => host.Clock.Advance(TimeSpan.FromDays(1));

    /// <summary>The side that the records speak for: won games, tonight's starter and the own ground.</summary>
    static JsonNode Better(JsonNode game)
    {
        double Of(JsonNode side) => (double)side["teamRecord"]!["win"]! / 28 - .03 * double.Parse((string)side["sp"]!["totalRecord"]!["era"]!);
        return Of(game["home"]!) + .04 > Of(game["away"]!) ? game["home"]! : game["away"]!;
    }

    [Fact]
    public async Task Who_studies_the_records_beats_a_coin()
    {
        await using var host = await Noon();
        int games = 0, forecaster = 0, coin = 0;
        for (int evening = 0; evening < 3 * 28; evening++)
        {
            var open = (await host.Get("/live/wtp"))["schedules"]!.AsArray();
            Assert.All(open, g => Assert.Equal(0, (int)g!["homeScore"]! + (int)g["awayScore"]!));
            await host.Post("/live/wtp/bettings", ("bettingPairs", string.Join(',', open.Select(g => $"{g!["no"]}:{Better(g)["teamCode"]}"))));
            Next(host);
            foreach (var game in (await host.Get("/live/wtp"))["schedules"]!.AsArray())
            {
                bool isHome = (int)game!["homeScore"]! > (int)game["awayScore"]!, isPicked = (bool)game["home"]!["bet"]!;
                if ((int)game["homeScore"]! == (int)game["awayScore"]!) continue;
                games++;
                if (isHome == isPicked) forecaster++;
                if (isHome == ((evening + games) % 2 == 0)) coin++;
            }
            await host.Post("/live/wtp");
        }
        Assert.InRange(100.0 * forecaster / games, 57, 70);
        Assert.InRange(100.0 * coin / games, 43, 57);
    }

    [Fact]
    public async Task One_game_pays_with_the_streak_and_several_only_together()
    {
        await using var host = await Noon();
        int points = 0, streak = 0;
        var seen = new HashSet<(int, bool)>();
        for (int evening = 0; seen.Count < 4; evening++)
        {
            var games = (await host.Get("/live/wtp"))["schedules"]!.AsArray().Take(1 + evening % 2).ToList();
            if (games.Count == 1) await host.Get($"/live/wtp/bettings/{games[0]!["no"]}/{Better(games[0]!)["teamCode"]}");
            else await host.Post("/live/wtp/bettings", ("bettingPairs", string.Join(',', games.Select(g => $"{g!["no"]}:{Better(g)["teamCode"]}"))));
            Assert.Equal("DUPLICATE_BETTING", (await host.Refused("/live/wtp/bettings", ("bettingPairs", "1:BAL"))).Code);
            Assert.Equal("INVALID_LIVE_GAME_STATUS", (await host.Refused("/live/wtp")).Code);
            Next(host);
            if (evening < 2) await host.Crash();
            var info = await host.Get("/live/wtp");
            Assert.True((bool)info["existResult"]!);
            var picked = info["schedules"]!.AsArray().Where(g => (bool)g!["home"]!["bet"]! || (bool)g["away"]!["bet"]!).ToList();
            bool isRight = picked.All(g => (int)g!["homeScore"]! - (int)g["awayScore"]! is var by && ((bool)g["home"]!["bet"]! ? by > 0 : by < 0)), isDrawn = games.Count == 1 && (int)picked[0]!["homeScore"]! == (int)picked[0]!["awayScore"]!;
            int more = !isRight ? 50 : games.Count == 1 ? 100 + 20 * streak : 200;
            if (isRight && (int)info["date"]!["dayOfWeek"]! == 6) more = more * 3 / 2;
            streak = isRight ? streak + 1 : isDrawn ? streak : streak / 2;
            Assert.Equal(points += more, (int)(await host.Post("/live/wtp"))["lp"]!);
            Assert.Equal("NOT_EXIST_BETTING", (await host.Refused("/live/wtp")).Code);
            Assert.Equal(streak, (int)(await host.Get("/live/wtp"))["pointInfo"]!["point"]!);
            seen.Add((games.Count, isRight));
        }
    }

    [Fact]
    public async Task Picks_close_when_their_game_begins()
    {
        await using var host = await Noon();
        host.Clock.Advance(TimeSpan.FromHours(9.6));
        var info = await host.Get("/live/wtp");
        Assert.Equal(["PLAYING", "READY"], info["schedules"]!.AsArray().Take(2).Select(g => (string)g!["status"]!));
        string Home(int no) => (string)info["schedules"]![no - 1]!["home"]!["teamCode"]!;
        Assert.Equal("BETTING_TIMEOUT", (await host.Refused("/live/wtp/bettings", ("bettingPairs", $"1:{Home(1)}"))).Code);
        Assert.Equal("INVALID_BET", (await host.Refused("/live/wtp/bettings", ("bettingPairs", $"2:{Home(1)}"))).Code);
        await host.Get($"/live/wtp/bettings/2/{Home(2)}");
    }

    [Fact]
    public async Task Both_picks_are_over_once_all_games_have_begun_without_one()
    {
        await using var host = await Noon();
        host.Clock.Advance(TimeSpan.FromHours(11));
        Assert.Equal(("NOT_PARTICIPATE", true), ((string)(await host.Get("/live/wtp"))["scheduleStatus"]!, (bool)(await host.Get("/live/prp"))["notParticipate"]!));
    }

    [Theory]
    [InlineData(24)]
    [InlineData(.2)]
    public void A_shorter_day_has_all_its_games_and_their_results(double hours)
    {
        var day = new PickTable.Times { Hours = hours, First = 21.5, Apart = .25, Lasts = 1, Counting = .25 };
        int today = day.Of(1_777_950_000_000);
        long[] times = [day.GameAt(today, 0), day.GameAt(today, 4), day.EndOf(today, 4), day.ResultAt(today, 5), day.GameAt(today + 1, 0)];
        Assert.Equal(times.Order(), times);
        Assert.Equal([today, today, today + 1], new[] { times[0], times[3], times[4] }.Select(day.Of));
        Assert.Equal(hours * 3_600_000, times[4] - times[0], 1.0);
    }

    [Fact]
    public async Task Four_stars_pay_for_what_they_did()
    {
        await using var host = await Noon();
        host.Clock.Advance(TimeSpan.FromDays(4));               // to the day on which points count more
        var values = new HashSet<int>();
        while (values.Count < 3)
        {
            var team = (string)(await host.Get("/live/prp"))["schedules"]![0]!["home"]!["teamCode"]!;
            var players = (await host.Get($"/live/prp/players/1/{team}"))["players"]!.AsArray();
            Assert.All(players, p => Assert.NotEqual(0, (int)p!["totalRecord"]!["game"]!));
            var stars = players.Where(p => (int)p!["totalRecord"]!["ab"]! > 60).OrderByDescending(p => (int)p!["totalRecord"]!["hit"]!).Take(4).ToList();
            string Picks(string last) => string.Join(',', stars.Select((s, i) => $"{s!["personId"]}|{(i < 3 ? "HIT" : last)}"));
            Assert.Equal("INVALID_BET", (await host.Refused($"/live/prp/bettings/1/{team}", ("bettings", $"{stars[0]!["personId"]}|HIT,{Picks("HIT")}"))).Code);
            await host.Post($"/live/prp/bettings/1/{team}", ("bettings", Picks("BB")));
            Assert.Equal("SCHEDULE", (string)(await host.Post("/live/prp/bettings/cancel"))["info"]!["type"]!);
            await host.Post($"/live/prp/bettings/1/{team}", ("bettings", Picks("HIT")));
            host.Clock.Advance(TimeSpan.FromHours(9.6));
            var running = await host.Get("/live/prp");
            Assert.Equal("PLAY", (string)running["type"]!);
            Assert.Equal(54 * 60_000, (long)running["refreshDate"]! - host.Clock.Now, 1000.0);         // with the end of this game the counting begins
            Assert.Equal("INVALID_LIVE_GAME_STATUS", (await host.Refused("/live/prp/bettings/cancel")).Code);
            await host.Crash();
            host.Clock.Advance(TimeSpan.FromHours(14.4));
            var result = await host.Get("/live/prp");
            Assert.Equal("RESULT", (string)result["type"]!);
            Assert.True((bool)(await host.Get("/main"))["liveAvailableReward"]!);
            var right = result["slots"]!.AsArray().Where(s => (bool)s!["success"]!).ToList();
            int sum = right.Sum(s => (int)s!["player"]!["recordValue"]!["hit"]!), won = sum * new[] { 0, 1, 2, 4, 8 }[right.Count];
            int before = (int)(await host.Get("/live"))["lp"]!;
            Assert.Equal((sum, won), ((int)result["reward"]!["originalLp"]!, (int)result["reward"]!["lp"]!));
            Assert.Equal(before + won, (int)(await host.Post("/live/prp/bettings"))["lp"]!);
            values.Add(right.Count);
        }
    }

    [Fact]
    public async Task A_result_that_was_being_told_when_the_program_ended_is_told_again_and_paid_once()
    {
        await using var host = await Noon();
        var game = (await host.Get("/live/wtp"))["schedules"]![0]!;
        var team = game["home"]!["teamCode"];
        var players = (await host.Get($"/live/prp/players/1/{team}"))["players"]!.AsArray();
        await host.Get($"/live/wtp/bettings/1/{team}");
        await host.Post($"/live/prp/bettings/1/{team}", ("bettings", string.Join(',', players.Take(4).Select(p => $"{p!["personId"]}|HIT"))));
        Next(host);
        async Task<string> Results() => (await host.Get("/live/wtp")).ToJsonString() + await host.Get("/live/prp");
        async Task<int> Settle()
        {
            await host.Post("/live/wtp");
            return (int)(await host.Post("/live/prp/bettings"))["lp"]!;
        }
        var told = await Results();
        int points = await Settle();
        await host.LogIn("4711471147114711");
        Assert.Equal((told, points), (await Results(), await Settle()));
        await host.Get("/live");                                // the player has read it
        await host.LogIn("4711471147114711");
        Assert.Equal(("NOT_EXIST_BETTING", "NOT_EXIST_BETTING"), ((await host.Refused("/live/wtp")).Code, (await host.Refused("/live/prp/bettings")).Code));
    }

    [Fact]
    public async Task Whoever_leads_a_board_for_days_pushes_nobody_down_each_day()
    {
        await using var host = await Noon();
        host.Clock.Advance(TimeSpan.FromDays(9));
        async Task<Dictionary<int, int>> Moves() => (await host.Get("/live/leaderboards/W"))["board"]!["ranks"]!.AsArray().ToDictionary(r => (int)r!["teamId"]!, r => (int)r!["rankDiff"]!);
        var without = await Moves();
        host.Server.With(host.Club, club => Server.Picks.Of(club).Scores["W"] = new() { Right = 90, All = 90, Best = 90 });
        var with = await Moves();
        Assert.Equal(0, with[host.Club]);
        Assert.All(with.Where(r => r.Key != host.Club), r => Assert.Equal(without[r.Key], r.Value));
    }

    [Fact]
    public async Task The_last_evening_counts_for_its_own_season_when_its_result_is_seen_in_the_next()
    {
        await using var host = await Noon();
        host.Clock.Advance(TimeSpan.FromMilliseconds(ServerClock.SeasonEnd(host.Clock.Now) - host.Clock.Now - 12 * ServerClock.OneHour));
        var game = (await host.Get("/live/wtp"))["schedules"]![0]!;
        await host.Get($"/live/wtp/bettings/1/{game["home"]!["teamCode"]}");
        Next(host);
        Assert.True((bool)(await host.Get("/live"))["existReward"]!);
        await host.Post("/live/wtp");
        Assert.Null((await host.Get("/live/leaderboards/W"))["board"]!["rank"]);
    }

    [Fact]
    public async Task The_shop_keeps_its_limits_and_a_season_pays_its_place()
    {
        await using var host = await Noon();
        Assert.Equal("CANNOT_BUY_LIVE_SHOP_ITEM", (await host.Refused("/live/shop/buy/1")).Code);
        host.Server.With(host.Club, club => Server.Picks.Of(club).Points = 10_000);
        await host.Post("/live/shop/buy/9");
        await host.Post("/live/shop/buy/9");
        Assert.Equal("NOT_EXIST_LIVE_SHOP_ITEM", (await host.Refused("/live/shop/buy/9")).Code);
        Assert.Equal((10_000 - 2400, 2), ((int)(await host.Get("/live/shop"))["lp"]!, (int)(await host.Get("/live/shop"))["items"]![8]!["buyCnt"]!));

        Assert.Null((await host.Get("/live/leaderboards"))["board"]!["rank"]);
        host.Server.With(host.Club, club => Server.Picks.Of(club).Streak = 9);                  // from the last season
        var game = (await host.Get("/live/wtp"))["schedules"]![0]!;
        await host.Get($"/live/wtp/bettings/1/{game["home"]!["teamCode"]}");
        Next(host);
        await host.Post("/live/wtp");
        var board = (await host.Get("/live/leaderboards"))["board"]!;
        var own = board["rank"]!;
        Assert.Equal(50, board["ranks"]!.AsArray().Count);
        Assert.True((int)own["rank"]! > 1 && (int)own["rankPer"]! > 1);
        Assert.InRange((int)own["maxPoint"]!, 0, (int)own["successCnt"]!);
        Assert.InRange((int)own["point"]!, 0, (int)own["maxPoint"]!);
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/live/leaderboards/W/reward")).Code);
        host.Clock.Advance(TimeSpan.FromDays(28));
        Assert.True((bool)(await host.Get("/live"))["existReward"]!);
        Assert.Equal(0, (int)(await host.Get("/live/shop"))["items"]![8]!["buyCnt"]!);
        int ap = host.Server.With(host.Club, c => c.Purse.Ap);
        var paid = await host.Post("/live/leaderboards/W/reward");
        Assert.Equal(board["season"]!["no"]!.ToString(), paid["season"]!["no"]!.ToString());
        Assert.InRange((int)paid["rank"]!, 2, 261);
        Assert.Equal(ap + 3000, host.Server.With(host.Club, c => c.Purse.Ap));
        Assert.False((bool)(await host.Get("/live"))["existReward"]!);
    }

    [Fact]
    public async Task A_reward_that_waits_until_the_next_season_is_over_comes_by_post()
    {
        await using var host = await Noon();
        for (int season = 0; season < 2; season++)
        {
            host.Server.With(host.Club, club => Server.Picks.Of(club).Scores["W"] = new() { Right = 1, All = 2, Best = 1 });
            host.Clock.Advance(TimeSpan.FromDays(28));
            Assert.True((bool)(await host.Get("/live"))["existReward"]!);
        }
        Assert.Equal([new Good(Good.Ap, 3000)], host.Server.With(host.Club, club => club.Part<Post>().Gifts.Single(g => g.Title.English == "Daily pick rewards").Goods));
    }
}
