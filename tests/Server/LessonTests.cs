using Server;

namespace Tests;

public class LessonTests
{
    [Fact]
    public async Task Lessons_follow_what_the_player_does_and_go_on_after_a_restart()
    {
        await using var host = await ServerHost.Start(teaches: true);
        await host.Found("4711471147114711");
        async Task<int> Step() => (int)(await host.Get("/tutorial/@current"))["tutorialStep"]!;

        await host.Get("/roster");                              // belongs to a later lesson
        Assert.False((bool)(await host.Post("/tutorial/finish"))["isFinished"]!);
        await host.Post("/tutorial/reset");                     // for developers only
        Assert.Equal(1, await Step());
        await host.Get("/feeds");
        await host.Get("/feeds");
        Assert.Equal(2, await Step());
        await host.Crash();
        await host.LogIn("4711471147114711");
        await host.Get("/leagues/@current");
        Assert.Equal(3, await Step());
        async Task<string> Play() => (await host.Post("/leagues/@current/play", ("playForce", "true")))["gameResult"]!["seed"]!.ToString();
        Assert.Equal(await Play(), await Play());               // the first answer was lost
        Assert.Equal(4, await Step());
        await host.Crash();                                     // before the game was seen: it is shown first, and no record tells of it
        Assert.Empty((await host.LogIn("4711471147114711"))["roster"]!["leagueRecords"]!.AsArray());
        Assert.Equal(3, await Step());
        Assert.NotNull((await host.Get("/leagues/@current"))["gameResult"]);
        Assert.Equal(4, await Step());
    }

    [Fact]
    public async Task News_that_were_read_do_not_stand_before_the_next_game_again()
    {
        await using var host = await ServerHost.Start(teaches: true);
        await host.Found("4711471147114711");
        void Set(string status) => host.Server.With(host.Club, club => LeaguePlay.Of(club).Status = status);
        async Task<string> Next() => (string)(await host.Get("/leagues/@current"))["league"]!["status"]!;

        Set("CREATED");
        Assert.Equal("FEED", (string?)(await host.Post("/leagues/@current/proceed"))["league"]!["status"]);
        Assert.Equal("READY", await Next());
        Set("FEED");                                            // a game whose end nobody has seen
        await host.Get("/feeds");
        Assert.Equal("READY", await Next());
    }

    [Fact]
    public async Task The_first_pack_brings_new_people_who_can_join_the_line_up()
    {
        await using var host = await ServerHost.Start(teaches: true);
        await host.Found("4711471147114711");
        foreach (var command in new[] { "/feeds", "/leagues/@current" }) await host.Get(command);
        await host.Post("/leagues/@current/play", ("playForce", "true"));
        var known = host.Server.With(host.Club, club =>
        {
            // nearly everybody plays here already, with another card
            var people = club.World.Cards(CardKind.Normal).GroupBy(c => c.Season.Person).Select(g => g.MinBy(c => c.Overall)!).Where(c => c.Season.Person.Id % 20 > 0).ToList();
            (club.Lineup.Cards, club.Lineup.Limit) = ([.. people.Select(c => new OwnCard { Id = c.Id })], 10000);
            return people.Select(c => c.Season.Person.Id).ToHashSet();
        });
        const int rookiePack = 3060;
        var got = (await host.Post($"/items/{rookiePack}/buy"))["result"]!["playerGets"]!.AsArray();
        Assert.Equal(3, got.Count);
        Assert.DoesNotContain(got, g => known.Contains((int)g!["player"]!["playerId"]! / 10000));
        Assert.Equal(0, (int)(await host.Get("/missions"))["rewardableMissions"]!);          // missions begin with the lessons' end
    }

    [Fact]
    public async Task Wins_of_the_season_that_the_assistant_plays_count_for_achievements_but_not_for_missions()
    {
        await using var host = await ServerHost.Start(teaches: true);
        await host.Found("4711471147114711");
        var missions = new NewsEntry { Kind = "MISSION", Missions = [new() { Task = 0 }, new() { Task = 1 }] };
        int wins = host.Server.With(host.Club, club =>
        {
            News.Tell(club, missions);
            LeaguePlay.Open(club);
            club.Part<Lessons.Progress>().Step = 15;
            Lessons.Did(club, Lessons.League);
            Assert.False(NewsChoices.Waits(club, missions));
            return LeaguePlay.Of(club).Find(club.Id).Wins;
        });
        foreach (var step in new[] { "reward", "proceed" }) await host.Post("/leagues/@current/" + step);
        Assert.True((bool)(await host.Post("/tutorial/finish"))["isFinished"]!);
        Assert.InRange(host.Server.With(host.Club, club => club.Done("LEAGUE_WIN")), Math.Max(1, wins), wins + 15);         // and those of the series
        Assert.Equal(0, host.Server.With(host.Club, club => club.Done("LEAGUE_WIN", MissionBook.Of(club).BeforeDay)));
    }

    [Fact]
    public async Task A_new_season_no_longer_speaks_of_the_last_ones_opponent()
    {
        await using var host = await ServerHost.WithClub();
        var said = host.Server.With(host.Club, club =>
        {
            var news = club.Part<NewsMemory>();
            var old = news.Next = new();
            LeaguePlay.Of(club).Status = "CREATED";
            LeaguePlay.Open(club);
            return news.Next == old ? null : news.Next;
        });
        Assert.NotEqual("", said?.Text.In("EN") ?? "");
    }
}
