using System.Text.Json;
using System.Text.RegularExpressions;
using Server;

namespace Tests;

public class NewsTests
{
    static async Task<ServerHost> InSeason()
    {
        var host = await ServerHost.WithClub();
        await host.Get("/leagues/@current");
        await host.Post("/leagues/@current/proceed");
        return host;
    }

    [Fact]
    public async Task Old_news_know_the_club_by_its_new_name()
    {
        await using var host = await InSeason();
        host.Server.With(host.Club, club =>
        {
            for (int i = 0; i < 10; i++) News.Tell(club, Wordings.SayAgain(club, "win", 0));
            return club.Pay(new Good(Good.Ap, 100_000));
        });
        string before = host.Server.With(host.Club, club => club.Profile.Name);
        await host.Post("/teams/@me/teamName", ("teamName", "NightOwls"));
        string told = string.Join(" ", (await host.Get("/feeds"))["feeds"]!.AsArray().Select(f => (string?)f!["msg"]));
        Assert.Contains("NightOwls", told);
        Assert.DoesNotContain(before, told);
    }

    static async Task Play(ServerHost host)
    {
        host.Server.With(host.Club, club => club.Purse.Energy.Count = 20);
        await host.Post("/leagues/@current/play", ("playForce", "true"));
        await host.Get("/leagues/@current");
    }

    // What the records say after a game, by the player's card where it is about one.
    sealed record Records(LeagueClub Row, int Streak, int Wins, string Club, string Opponent, string Next, int Runs, int Against, Dictionary<int, GameLine> Lines)
    {
        public static Records Of(ServerHost host) => host.Server.With(host.Club, club =>
        {
            var season = club.Part<LeagueSeason>();
            string NameOf(Server.LeagueGame? game) => game is null ? "" : club.Server.Clubs.Get(game.Home == club.Id ? game.Away : game.Home).Name.English;
            var last = season.Games.LastOrDefault(g => g.IsOver);
            var (own, other) = last is null ? (0, 0) : last.Home == club.Id ? (last.HomeRuns, last.AwayRuns) : (last.AwayRuns, last.HomeRuns);
            var lines = GameLine.Copy(club.Part<LeagueLines>().Clubs.GetValueOrDefault(club.Id) ?? []);
            return new Records(season.Find(club.Id), LeagueStory.Streak(season, club.Id), club.Part<Deeds>().Counts.GetValueOrDefault("LEAGUE_WIN"), club.Profile.Name, NameOf(last), NameOf(season.Games.ElementAtOrDefault(season.Round - 1)), own, other, lines);
        });
    }

    [Fact]
    public async Task Every_figure_in_a_seasons_news_is_that_of_its_record_and_none_of_its_sentences_comes_twice_in_a_week()
    {
        await using var host = await InSeason();
        var wordings = JsonNode.Parse(File.ReadAllText(Path.Combine(GameContent.Folder, "tables/news.json")))!.AsObject()
            .SelectMany(s => s.Value!.AsArray(), (s, w) => (Situation: s.Key, Pattern: new Regex("^" + Regex.Replace(Regex.Escape($"{w!["text"]!["en"]}"), @"\\\{(\w+)}", m => $"(?<{m.Groups[1]}>{(m.Groups[1].Value is "club" or "opponent" or "player" ? @"\D+?" : @"\d+")})") + "$"))).ToList();
        var told = new HashSet<int>();
        var texts = new Dictionary<string, int>();            // with the day
        var (cold, idle) = (new Dictionary<int, int>(), new Dictionary<int, int>());
        int figures = 0;
        for (int game = 0; game < 26; game++)
        {
            var before = Records.Of(host);
            await Play(host);
            if (game % 2 == 1) host.Clock.Advance(TimeSpan.FromDays(1));
            var feeds = (await host.Get("/feeds"))["feeds"]!.AsArray();
            var now = Records.Of(host);
            int Today(int card, Func<GameLine, int> of) => of(now.Lines[card]) - (before.Lines.TryGetValue(card, out var line) ? of(line) : 0);
            foreach (int card in host.Server.With(host.Club, club => club.Lineup.Cards.ConvertAll(c => c.Id)))
            {
                bool hasPlayed = now.Lines.ContainsKey(card) && Today(card, l => l.batG + l.pitG) > 0;
                idle[card] = hasPlayed ? 0 : idle.GetValueOrDefault(card) + 1;
                if (hasPlayed) cold[card] = Today(card, l => l.batHit) > 0 ? 0 : cold.GetValueOrDefault(card) + (Today(card, l => l.batAb) > 0 ? 1 : 0);
            }
            var compared = feeds[0]!["data"]!;
            var side = $"{compared["home"]!["teamName"]}" == now.Club ? compared["home"]! : compared["away"]!;
            Assert.Equal((now.Row.Wins, now.Row.Losses, now.Row.Rank), ((int)side["winCnt"]!, (int)side["loseCnt"]!, (int)side["rank"]!));
            foreach (var feed in feeds)
            {
                var text = Regex.Replace($"{feed!["msg"]}", @"\[.+?]", "");
                if (!told.Add((int)feed["feedNo"]!) && feed != feeds[0] || wordings.Find(w => w.Pattern.IsMatch(text)) is not { Situation: { } situation } wording) continue;
                var result = situation switch { "win" or "closeWin" or "rout" or "shutoutWin" => "WIN", "loss" or "closeLoss" or "routed" or "shutoutLoss" => "LOSE", _ => "" };
                Assert.Equal((text, result), (text, $"{feed["gameResult"]}"));
                if (feed != feeds[0])
                {
                    Assert.True(game / 2 - texts.GetValueOrDefault(text, -7) >= 7, text);
                    texts[text] = game / 2;
                }
                int card = (int?)feed["player"]?["playerId"] ?? 0;
                bool IsMark(int mark, Func<GameLine, int> of) => now.Lines.Keys.Any(c => (card == 0 || c == card) && of(now.Lines[c]) >= mark && of(now.Lines[c]) - Today(c, of) < mark);
                bool Has(int count, Func<GameLine, int> of) => now.Lines.Keys.Any(c => (card == 0 || c == card) && Today(c, of) == count);
                foreach (var place in wording.Pattern.Match(text).Groups.Values.Skip(1))
                {
                    figures++;
                    int.TryParse(place.Value, out int count);
                    Assert.True(place.Name switch
                    {
                        "club" => place.Value == now.Club,
                        "runs" => count == now.Runs,
                        "against" => count == now.Against,
                        "rank" => count == now.Row.Rank,
                        "round" => count == game + 2,
                        "opponent" => place.Value == now.Opponent || situation is "nextOpponent" or "strongOpponent" or "weakOpponent" && place.Value == now.Next || situation is "passedRival" or "passedByRival" or "rivalClose",
                        "count" => situation switch
                        {
                            "winStreak" or "recordStreak" => count == now.Streak,
                            "slump" => count == -now.Streak,
                            "streakEnded" => count == before.Streak,
                            "slumpEnded" => count == -before.Streak,
                            "milestoneClubWins" => count == now.Wins,
                            "homeRuns" => Has(count, l => l.batHr),
                            "strikeouts" => Has(count, l => l.pitK),
                            "milestoneHits" => IsMark(count, l => l.batHit),
                            "milestoneHomeRuns" => IsMark(count, l => l.batHr),
                            "milestonePitcherWins" => IsMark(count, l => l.pitW),
                            "coldBat" => cold.ContainsValue(count),
                            "benched" => idle.ContainsValue(count),
                            _ => false,
                        },
                        _ => true,
                    }, $"{situation}: {text} ({place.Name}) {now}");
                }
            }
        }
        Assert.True(figures > 60, $"{figures}");
    }

    [Fact]
    public async Task Each_title_of_a_busy_week_is_told()
    {
        await using var host = await InSeason();
        const int titles = 5;
        Assert.Equal(titles, host.Server.With(host.Club, club =>
        {
            int before = club.Part<NewsFeed>().Entries.Count;
            for (int i = 0; i < titles; i++) LeagueStory.Say(club, "champion");
            return club.Part<NewsFeed>().Entries.Count - before;
        }));
    }

    [Fact]
    public async Task Each_result_is_told_also_when_all_its_wordings_were_used()
    {
        await using var host = await InSeason();
        host.Server.With(host.Club, club =>
        {
            foreach (string how in new[] { "win", "closeWin", "rout", "shutoutWin", "loss", "closeLoss", "routed", "shutoutLoss" })
                for (int i = 0; i < 20; i++) Wordings.SayAgain(club, how, 0);
            return true;
        });
        for (int game = 0; game < 8; game++) await Play(host);
        var (decided, told) = host.Server.With(host.Club, club =>
        {
            var row = club.Part<LeagueSeason>().Find(club.Id);
            return (row.Wins + row.Losses, club.Part<NewsFeed>().Entries.Count(e => e.GameResult != ""));
        });
        Assert.Equal(decided, told);
    }

    [Fact]
    public async Task A_series_has_the_next_game_on_top_of_the_news()
    {
        await using var host = await InSeason();
        host.Server.With(host.Club, club =>
        {
            var season = club.Part<LeagueSeason>();
            while (season.Status != "TITLE_HOLDER") LeaguePlay.Play(club, season);
            var (own, third) = (season.Find(club.Id), season.Clubs.Find(c => c.Rank == 3)!);
            return (own.Rank, third.Rank) = (third.Rank, own.Rank);
        });
        for (int press = 0; press < 2; press++) await host.Post("/leagues/@current/proceed");
        foreach (bool isHome in new[] { true, false })
        {
            var next = (await host.Get("/feeds"))["feeds"]![0]!;
            Assert.Equal(("COMPARE", isHome), ($"{next["type"]}", $"{next["data"]!["home"]!["teamName"]}" == host.Server.With(host.Club, club => club.Profile.Name)));
            Assert.NotEqual("", $"{next["msg"]}");
            await Play(host);
        }
    }

    [Fact]
    public async Task A_draw_in_a_series_is_told_as_what_it_counts_for()
    {
        await using var host = await InSeason();
        string Told(bool isBetter) => host.Server.With(host.Club, club =>
        {
            var season = club.Part<LeagueSeason>();
            var other = club.Server.Clubs.Get(season.Clubs.First(c => c.Id != club.Id).Id);
            var (home, away) = isBetter ? (club, other) : (other, club);
            (season.Mode, season.Series) = ("SP", new() { ["SP"] = [new() { Round = 1, Home = home.Id, Away = away.Id }] });
            new LeagueStory(club, season).Tell(new(club), new(other), isBetter);
            return club.Part<NewsFeed>().Entries.Where(e => e.GameResult != "").MaxBy(e => e.No)!.GameResult;
        });
        Assert.Equal(("WIN", "LOSE"), (Told(true), Told(false)));
    }

    [Fact]
    public async Task What_is_asked_after_a_game_stands_above_its_result()
    {
        await using var host = await InSeason();
        for (int game = 0; game < 3; game++) await Play(host);
        var feeds = (await host.Get("/feeds"))["feeds"]!.AsArray().ToList();
        Assert.InRange(feeds.FindIndex(e => $"{e!["data"]?["type"]}" == "KEY_PLAYER"), 0, feeds.FindIndex(e => $"{e!["gameResult"]}" != "") - 1);
    }

    [Fact]
    public async Task Who_asks_again_for_a_contract_or_a_rest_takes_his_first_question_back()
    {
        await using var host = await InSeason();
        List<int> Asked() => host.Server.With(host.Club, club => club.Part<NewsFeed>().Entries.Where(e => e.Replies.Exists(r => r.Does == "STAY")).Select(e => e.Player).ToList());
        host.Server.With(host.Club, club =>
        {
            var star = club.World.Cards(CardKind.Monster).First(c => c.Season.Position == club.World.Find(club.Lineup.Startings[0].Card)!.Season.Position);
            club.Receive(star);
            club.Lineup.Startings[0] = club.Lineup.Startings[0] with { Card = star.Id };
            foreach (int id in club.Lineup.First) News.Tell(club, new() { Creator = "PLAYER", Player = id, Answers = [LocalText.Same("Stay.")], Replies = [new() { Does = "STAY" }] });
            // A contract speeds up learning, so only the star asks: the second learns, too, but his kind takes no boosters.
            foreach (int id in club.Lineup.First.Skip(2)) club.Lineup.Find(id)!.Lv = club.World.Find(id)!.MaxLv;
            return true;
        });
        var before = Asked();
        for (int game = 0; game < 15 && before.SequenceEqual(Asked()); game++) await Play(host);
        Assert.NotEqual(before, Asked());
        Assert.Equal(before.Order(), Asked().Order());
        Assert.Equal(before[^1], Asked()[0]);
        var rests = host.Server.With(host.Club, club =>
        {
            int tired = club.Lineup.First.First();
            foreach (var words in new[] { "My legs!", "My arms!" }) News.Tell(club, new() { Creator = "PLAYER", Player = tired, Text = LocalText.Same(words), Answers = [LocalText.Same("Rest.")], Replies = [new() { Does = "REST" }] });
            return club.Part<NewsFeed>().Entries.Where(e => e.Player == tired && e.Replies.Exists(r => r.Does == "REST")).Select(e => e.Text.In("EN")).ToList();
        });
        Assert.Equal(["My arms!"], rests);
    }

    [Fact]
    public async Task The_mark_counts_what_the_player_has_not_seen()
    {
        await using var host = await ServerHost.WithClub();
        await host.Post("/leagues/@current/proceed");
        async Task<int> Mark() => (int)(await host.Get("/leagues/@current"))["feedCnt"]!;
        Assert.True(await Mark() > 0);
        await host.Get("/feeds");
        Assert.Equal(0, await Mark());
        host.Server.With(host.Club, club =>
        {
            News.Tell(club, new() { Kind = "KEY_PLAYER", Keys = KeyPlayers.Offer(club) });
            return true;
        });
        Assert.Equal(1, await Mark());

        // Who has left no longer asks for a day off, nor does anybody else in his words.
        host.Server.With(host.Club, club =>
        {
            News.Tell(club, new() { Creator = "PLAYER", Player = club.World.Cards(CardKind.Monster)[0].Id, Text = LocalText.Same("My legs hurt."), Answers = [LocalText.Same("Rest.")] });
            return true;
        });
        Assert.Equal(1, await Mark());
        Assert.DoesNotContain((await host.Get("/feeds"))["feeds"]!.AsArray(), e => $"{e!["msg"]}" == "My legs hurt.");
    }

    [Fact]
    public async Task What_no_longer_waits_elsewhere_is_no_news()
    {
        await using var host = await InSeason();
        async Task<bool> Leads(string link) => (await host.Get("/feeds"))["feeds"]!.AsArray().Any(f => $"{f!["data"]?["linkLoc"]}" == link);
        // all else was told already, so it's the energy's turn
        foreach (var told in (string[])["linkScouting 0", "linkScouting 1", "linkLadder 0"]) host.Server.With(host.Club, club => club.Part<NewsMemory>().Told[told] = club.Now);
        Assert.True(await Leads("LEAGUE"));
        await host.Post("/leagues/@current/play", ("playForce", "true"));
        Assert.False(await Leads("LEAGUE"));
    }

    [Fact]
    public async Task What_is_no_longer_true_is_no_news()
    {
        await using var host = await InSeason();
        void Change(Action<Club> change) => host.Server.With(host.Club, club =>
        {
            change(club);
            return true;
        });
        async Task<bool> Tells(string text) => (await host.Get("/feeds"))["feeds"]!.AsArray().Any(f => $"{f!["msg"]}" == text);
        static OwnCard First(Club club) => club.Lineup.Find(club.Lineup.Startings[0].Card)!;
        Change(club =>
        {
            First(club).Injury = 3;
            News.Tell(club, new() { Text = LocalText.Same("He plays though he is hurt."), Injured = First(club).Id });
            News.Tell(club, new() { Text = LocalText.Same("It's his birthday."), Until = ServerClock.Midnight(club.Now) });
        });
        Assert.True(await Tells("He plays though he is hurt.") && await Tells("It's his birthday."));
        Change(club => First(club).Injury = 0);
        Assert.False(await Tells("He plays though he is hurt."));
        host.Clock.Advance(TimeSpan.FromDays(1));
        Assert.False(await Tells("It's his birthday."));
    }

    [Fact]
    public async Task Missions_with_a_reward_are_found_however_much_has_happened_and_what_is_left_of_them_comes_by_post()
    {
        await using var host = await InSeason();
        await Play(host);
        host.Server.With(host.Club, club =>
        {
            foreach (var mission in club.Part<NewsFeed>().Entries.Find(e => e.Kind == "MISSION")!.Missions) mission.From = -9;
            for (int i = 0; i < 200; i++) News.Tell(club, new() { Text = LocalText.Same("The sun shines.") });
            return true;
        });
        var missions = (await host.Get("/feeds"))["feeds"]![3]!;
        Assert.Equal("MISSION", $"{missions["data"]?["type"]}");
        await host.Post($"/feeds/{missions["feedNo"]}/reply/1");

        host.Clock.Advance(TimeSpan.FromDays(1));
        async Task<JsonArray> Today() => (await host.Get("/feeds"))["feeds"]!.AsArray().Single(f => $"{f!["data"]?["type"]}" == "MISSION")!["data"]!["missions"]!.AsArray();
        Assert.All(await Today(), m => Assert.Equal(0, (int)m!["currCnt"]!));
        Assert.Equal([3], host.Server.With(host.Club, club => club.Part<Post>().Gifts.Where(g => g.Title.English == "Mission rewards").Select(g => g.Goods.Count).ToList()));

        // what is done before the first look at the news is done today, not yesterday
        host.Clock.Advance(TimeSpan.FromDays(1));
        host.Server.With(host.Club, club =>
        {
            foreach (var action in new[] { "LEAGUE_PLAY", "LEAGUE_WIN", "SCOUT_REPORT_USE", "CARDPACK_BUY", "SCOUT" }) club.Did(action, 3);
            return true;
        });
        Assert.All(await Today(), m => Assert.True((bool)m!["clear"]!));
        Assert.Single(host.Server.With(host.Club, club => club.Part<Post>().Gifts.FindAll(g => g.Title.English == "Mission rewards")));
    }

    [Fact]
    public async Task Who_may_get_a_task_shows_that_he_is_tired_or_injured()
    {
        await using var host = await ServerHost.WithClub();
        string? State(int tiredness, int injury) => host.Server.With(host.Club, club =>
        {
            var own = club.Lineup.Find(club.Lineup.Core[0])!;
            (own.Tiredness, own.Injury) = (tiredness, injury);
            return (string?)JsonSerializer.SerializeToNode(club.ViewShort(own.Id), Json.Answers)!["state"];
        });
        Assert.Equal((null, "TIRED", "INJURY"), (State(59, 0), State(60, 0), State(60, 1)));
    }

    [Fact]
    public async Task The_task_of_a_fielder_who_has_lost_his_place_is_for_another_one_who_plays()
    {
        await using var host = await ServerHost.WithClub();
        var (no, starter) = host.Server.With(host.Club, club =>
        {
            int benched = club.Lineup.Cards.First(c => !club.IsProtected(c) && !club.World.Find(c.Id)!.IsPitcher).Id, starter = club.Lineup.Startings[0].Card;
            var entry = new NewsEntry { Kind = "KEY_PLAYER", Keys = [new(benched, 0), new(starter, 1)] };
            News.Tell(club, entry);
            club.Release(benched);
            return (entry.No, starter);
        });
        await host.Post($"/feeds/{no}/reply/1");
        var chosen = host.Server.With(host.Club, club => (Key: club.Part<NewsMemory>().Key!, Plays: club.Lineup.Startings.Exists(p => p.Card == club.Part<NewsMemory>().Key!.Player)));
        Assert.Equal((true, 0), (chosen.Plays, chosen.Key.Task));
        Assert.NotEqual(starter, chosen.Key.Player);
    }

    [Fact]
    public async Task The_task_on_the_mound_is_for_who_starts_next_also_some_games_later()
    {
        await using var host = await ServerHost.WithClub();
        var (no, starter) = host.Server.With(host.Club, club =>
        {
            var entry = new NewsEntry { Kind = "KEY_PLAYER", Keys = KeyPlayers.Offer(club) };
            News.Tell(club, entry);
            club.Lineup.NextStarter += 2;
            return (entry.No, club.Lineup.Starters[club.Lineup.NextStarter % 5]);
        });
        await host.Post($"/feeds/{no}/reply/3");
        Assert.Equal(starter, host.Server.With(host.Club, club => club.Part<NewsMemory>().Key!.Player));
    }

    [Fact]
    public async Task An_answer_does_once_what_it_promised_and_at_its_price()
    {
        await using var host = await ServerHost.WithClub();
        var (no, player, price) = host.Server.With(host.Club, club =>
        {
            int star = club.Lineup.Core[0];
            NewsEntry? entry;
            do entry = Wordings.Say(club, "contract", star); while (entry is { Answers.Count: 0 });
            News.Tell(club, entry!);
            return (entry!.No, star, entry.Replies[0].Ap);
        });
        int ap = (int)(await host.Get("/teams/@me"))["teamInfo"]!["team"]!["ap"]!;
        var answer = await host.Post($"/feeds/{no}/reply/1");
        Assert.True(price > 0);
        Assert.Equal(ap - price, (int)answer["team"]!["ap"]!);
        Assert.Equal("G2", host.Server.With(host.Club, club => club.Lineup.Find(player)!.Feeling));
        Assert.Equal("ALREADY_REPLY", (await host.Refused($"/feeds/{no}/reply/1")).Code);
        Assert.Equal(ap - price, (int)(await host.Get("/teams/@me"))["teamInfo"]!["team"]!["ap"]!);

        // Nobody pays for a player who has left since he asked.
        int gone = host.Server.With(host.Club, club =>
        {
            var entry = new NewsEntry { Player = club.World.Cards(CardKind.Monster)[0].Id, Answers = [LocalText.Same("Stay!")], Replies = [new() { Does = "STAY", Ap = price }] };
            News.Tell(club, entry);
            return entry.No;
        });
        Assert.Equal(ap - price, (int)(await host.Post($"/feeds/{gone}/reply/1"))["team"]!["ap"]!);
    }

    [Fact]
    public async Task Strategy_is_felt_in_the_games()
    {
        await using var host = await ServerHost.WithClub();
        // own batting, own pitching and what the others stole, over 300 games with these steps
        (GameLine Bat, GameLine Pitch, int Stolen) Season(params int[] strategy) => host.Server.With(host.Club, club =>
        {
            foreach (var own in club.Lineup.Cards) own.Strategy = strategy;
            var (bat, pitch, stolen) = (new GameLine(), new GameLine(), 0);
            foreach (var game in Enumerable.Range(0, 300).Select(i => new BallGame(club, club.Server.Clubs.Get(100), (uint)i * 7919)))
            {
                foreach (var player in game.Home.Fielders) bat.Add(player.Line);
                foreach (var player in game.Home.Pitchers) pitch.Add(player.Line);
                stolen += game.Away.Fielders.Sum(p => p.Line.batSb);
            }
            return (bat, pitch, stolen);
        });
        void Grows(string what, double careful, double bold, double by) => Assert.True(bold > careful * by, $"{what}: {careful} to {bold}");

        var (careful, bold) = (Season(1, 1, 1, 3, 3, 3), Season(5, 5, 5, 3, 3, 3));
        Grows("home runs", careful.Bat.batHr, bold.Bat.batHr, 1.2);
        Grows("hits given up for them", bold.Bat.batHit, careful.Bat.batHit, 1.05);
        Grows("bunts", careful.Bat.batSh, bold.Bat.batSh, 1.5);
        Grows("stolen bases", careful.Bat.batSb, bold.Bat.batSb, 1.3);
        Assert.InRange((double)bold.Bat.batR / careful.Bat.batR, .85, 1.2);
        var (soft, hard) = (Season(3, 3, 3, 1, 3, 1), Season(3, 3, 3, 5, 3, 5));
        Grows("strikeouts", soft.Pitch.pitK, hard.Pitch.pitK, 1.03);
        Grows("home runs off the fastball", soft.Pitch.pitHr, hard.Pitch.pitHr, 1.1);
        Grows("runners who stay without pick-offs", hard.Stolen, soft.Stolen, 1.1);
        Grows("walks off the edges of the zone", Season(3, 3, 3, 3, 5, 3).Pitch.pitBb, Season(3, 3, 3, 3, 1, 3).Pitch.pitBb, 1.05);
    }

    [Theory]
    [InlineData("   ", "INVALID_TEAM_NAME_LENGTH")]
    [InlineData("\u3164\u3164\u3164", "FORBIDDEN_WORD")]
    [InlineData("\U0001F989\U0001F989", "FORBIDDEN_WORD")]
    [InlineData("[FF0000]Owls", "FORBIDDEN_WORD")]
    [InlineData("N|ght@Owls", "FORBIDDEN_WORD")]
    [InlineData("null", "FORBIDDEN_WORD")]
    public async Task A_name_that_nobody_can_read_costs_nothing(string name, string code)
    {
        await using var host = await ServerHost.WithClub();
        Assert.Equal(code, (await host.Refused("/teams/@me/teamName", ("teamName", name))).Code);
        Assert.Equal("INVALID_TEAM_NAME_LENGTH", (await host.Refused("/teams/@me/teamName", ("teamName", new('A', 500)))).Code);
        Assert.Equal((70, "Lanterns"), host.Server.With(host.Club, club => (club.Count(Good.Cash), club.Profile.Name)));
    }
}
