using Server;

namespace Tests;

public class LobbyTests
{
    // What the client sends from its first scene to the main screen.
    [Fact]
    public async Task Everything_up_to_the_main_screen_is_answered()
    {
        await using var host = await ServerHost.Start();
        var list = await host.Get("/resources/IPHONE_RETINA/0?marketCode=GOOGLE&version=5.0.0&osName=AOS&language=EN");
        Assert.NotNull(list["resList"]!["version"]);
        Assert.StartsWith("http://127.0.0.1:", (string?)list["clientResUrl"]);
        foreach (var command in new[] { "/zund/login", "/startup?marketCode=GOOGLE&version=5.0.0" }) await host.Get(command);
        await host.Found("4711471147114711");
        await host.Post("/guideMission/attend");
        foreach (var command in new[]
        {
            "/arena", "/guideMission", "/friends/zundInvite/missions", "/missions/nu", "/missions/nu/state", "/tokenInventory", "/periodItems", "/specialAttendances", "/main",
            "/recommendProducts/NPU", "/mailBox", "/attendance", "/teams/@me", "/teams/31", "/teams/@me/refill/energy", "/teams/@me/refill/ticket", "/teams/@me/inventory", "/teams/@me/cash",
        }) await host.Get(command);
    }

    [Fact]
    public async Task The_main_screen_hears_of_what_is_new()
    {
        await using var host = await ServerHost.WithClub();
        async Task<string[]> Marks() => [.. (await host.Get("/main")).AsObject().Where(m => m.Value is JsonValue v && v.TryGetValue(out bool on) && on || m.Key == "livePostSeason" && m.Value is not null).Select(m => m.Key)];
        string[] marks = ["newMission", "firstJoinRewardAvailable", "specialProductEnabled", "livePostSeason", "clanRewardExist"];
        host.Clock.Set(new(2026, 5, 12, 12, 0, 0, TimeSpan.Zero));
        Assert.Equal(marks[..3].Order(), (await Marks()).Intersect(marks).Order());
        await host.Get("/missions");
        host.Server.With(host.Club, club => club.Part<ClanTies>().HadPresent = true);
        Assert.Equal(marks[2..3], (await Marks()).Intersect(marks));
        host.Clock.Set(new(2026, 5, 23, 12, 0, 0, TimeSpan.Zero));
        Assert.Contains("livePostSeason", await Marks());
        var game = (await host.Get("/live/wtp"))["schedules"]![0]!["home"]!;
        Assert.InRange((int)game["postSeason"]!["win"]! + (int)game["postSeason"]!["lose"]!, 0, 1);          // of the one evening before
    }

    [Fact]
    public async Task A_question_in_the_news_is_answered_once()
    {
        await using var host = await ServerHost.WithClub();
        var question = (await host.Get("/feeds"))["feeds"]!.AsArray().First(f => (string?)f!["data"]?["type"] == "SELECT")!;
        int Open() => host.Server.With(host.Club, club => News.Questions(club, 0));
        int before = Open();
        var answer = await host.Post($"/feeds/{question["feedNo"]}/reply/3");
        Assert.Equal(before - 1, Open());
        Assert.Equal(2000, (int)answer["result"]!["reward"]!["ap"]!);
        var (code, now) = await host.Refused($"/feeds/{question["feedNo"]}/reply/3");
        Assert.Equal(("ALREADY_REPLY", answer["feeds"]!.ToJsonString()), (code, now!["feeds"]!.ToJsonString()));
    }

    [Fact]
    public async Task A_club_changes_who_stands_for_it()
    {
        await using var host = await ServerHost.WithClub();
        foreach (var (category, isPitcher) in new[] { (1, false), (2, true) })
        {
            int free = host.Server.With(host.Club, club => club.Lineup.Cards.First(c => !club.Lineup.Core.Contains(c.Id) && club.World.Find(c.Id)!.IsPitcher == isPitcher).Id);
            Assert.Equal(free, (int)(await host.Post("/teams/@me/corePlayer", ("category", $"{category}"), ("playerId", $"{free}")))["corePlayerIds"]![category - 1]!);
            Assert.Equal("INVALID_REQUEST", (await host.Refused("/teams/@me/corePlayer", ("category", $"{3 - category}"), ("playerId", $"{free}"))).Code);
        }
    }

    [Fact]
    public async Task A_club_changes_its_name_at_a_price()
    {
        await using var host = await ServerHost.WithClub();
        int ap = host.Server.With(host.Club, club => club.Purse.Ap += 50000);
        Assert.Equal("INVALID_TEAM_NAME_LENGTH", (await host.Refused("/teams/@me/teamName", ("teamName", "X"))).Code);
        var team = await host.Post("/teams/@me/teamName", ("teamName", "Night Owls"));
        Assert.Equal(("Night Owls", ap - 50000), ((string)team["teamName"]!, (int)team["ap"]!));
        await host.Found("1234567812345678");
        Assert.Equal("DUPLICATE_TEAM_NAME", (await host.Refused("/teams/@me/teamName", ("teamName", "night owls"))).Code);
    }

    [Fact]
    public async Task The_first_greeting_follows_the_language_and_ones_own_stays()
    {
        await using var host = await ServerHost.WithClub();
        async Task<string> Greeting(string language)
        {
            host.Server.With(host.Club, club => club.Profile.Language = language);
            return (string)(await host.Get("/teams/@me"))["teamInfo"]!["greeting"]!;
        }
        Assert.Equal(host.Server.Look(host.Club, club => ComputerClubs.Greeting(club).Korean), await Greeting("KO"));
        await host.Post("/teams/@me/greeting", ("greeting", "Come on in"));
        Assert.Equal("Come on in", await Greeting("KO"));
    }
}
