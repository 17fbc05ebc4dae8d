namespace Tests;

public class LoginTests
{
    const string guest = "4711471147114711";

    [Fact]
    public async Task A_guest_founds_a_club_and_finds_it_after_a_crash()
    {
        await using var host = await ServerHost.Start();
        var (code, none) = await host.Refused("/auth/@guest", ("guestUid", guest), ("language", "EN"));
        Assert.Equal("NOT_CREATE_TEAM", code);
        Assert.Equal(30, none!["realTeams"]!.AsArray().Count);

        var founded = await host.Found(guest, "NYY");
        var roster = founded["roster"]!;
        Assert.Equal(["B1", "B2", "B3", "C", "CF", "DH", "LF", "RF", "SS"], roster["startings"]!.AsArray().Select(s => (string)s!["pos"]!).Order());
        Assert.Equal([5, 4, 1], new[] { "spIds", "rpIds", "cpIds" }.Select(l => roster[l]!.AsArray().Count));
        var playing = roster["startings"]!.AsArray().Select(s => s!["playerId"]!).Concat(roster["spIds"]!.AsArray()).Select(id => (int)id!).ToList();
        Assert.All(roster["corePlayerIds"]!.AsArray(), id => Assert.Contains((int)id!, playing));

        var session = host.Token;
        await host.Crash();
        Assert.Equal((int)founded["team"]!["teamId"]!, (int)(await host.Get("/tokenInventory"))["teamId"]!);
        Assert.Equal(roster.ToJsonString(), (await host.LogIn(guest))["roster"]!.ToJsonString());
        Assert.NotEqual(session, host.Token);
    }

    [Fact]
    public async Task Sending_the_founding_twice_founds_one_club()
    {
        await using var host = await ServerHost.WithClub();
        var first = host.Club;
        await host.Found(guest, "BOS");
        Assert.Equal(first, host.Club);
    }

    [Fact]
    public async Task Every_club_can_be_built_on_good_players()
    {
        await using var host = await ServerHost.WithClub();
        foreach (var club in host.Server.World.Clubs.Values.Where(c => c.Code == c.Today))
        {
            var core = await host.Get($"/corePlayers/{club.Code}?language=EN");
            Assert.All([.. core["fielders"]!.AsArray(), .. core["pitchers"]!.AsArray()], p => Assert.InRange(host.Server.World.Find((int)p!["playerId"]!)!.Overall, 61, 80));
        }
    }

    [Theory]
    [InlineData("/tokenInventory", "INVALID_SESSION")]
    [InlineData("/auth/@guest?guestUid=12345", "INVALID_REQUEST")]
    [InlineData("/auth/@test?teamId=100001", "INVALID_REQUEST")]
    [InlineData("/auth/@kept?authType=NEXO_GUEST&guestUid=9999999999999999&teamId=100001", "INVALID_REQUEST")]
    [InlineData("/teams/@new?authType=NEXO_GUEST&guestUid=9999999999999999&teamCode=BAL&coreBatId=10011503&corePitId=1", "INVALID_REQUEST")]
    public async Task Strangers_stay_out(string command, string code)
    {
        await using var host = await ServerHost.WithClub();
        host.Token = "made up";
        var answer = await host.Send(command, command == "/tokenInventory" ? null : []);
        Assert.Equal(code, (string?)answer["resultCode"]);
    }

    [Fact]
    public async Task Only_the_developers_key_opens_other_clubs()
    {
        await using var host = await ServerHost.Start(test: true);
        await host.Found(guest);
        var club = ("teamId", $"{host.Club}");
        Assert.Equal("INVALID_SESSION", (await host.Refused("/auth/@test", club)).Code);
        Assert.Equal("INVALID_SESSION", (await host.Refused("/auth/@test", club, ("developerKey", "a guess"))).Code);
        Assert.Equal(host.Club, (int)(await host.Post("/auth/@test", club, ("developerKey", ServerHost.DeveloperKey)))["team"]!["teamId"]!);
    }

    [Fact]
    public async Task A_guests_club_moves_to_the_account_that_proves_its_key()
    {
        await using var host = await ServerHost.WithClub();
        var club = host.Club;
        int cash = host.Server.With(club, c => c.Count(Server.Good.Cash));
        JsonNode transit = await host.Post("/auth/transit", ("guestUid", guest), ("did", ""), ("nexoUid", "ann"), ("teamNo", "0"));
        Assert.Equal(Server.Login.LinkCash, (int)transit["userAuthCash"]!);
        JsonNode login = await host.Post("/auth", ("nexoUid", "ann"), ("sessionKey", "right"), ("did", ""));
        Assert.Equal((club, cash + Server.Login.LinkCash), ((int)login["team"]!["teamId"]!, (int)login["team"]!["cash"]!));
        Assert.Equal("INVALID_SESSION", (await host.Refused("/auth", ("nexoUid", "ann"), ("sessionKey", "wrong"), ("did", ""))).Code);
        Assert.Equal("NOT_CREATE_TEAM", (await host.Refused("/auth/@guest", ("guestUid", guest))).Code);
    }

    [Fact]
    public async Task Nobody_loses_a_club_to_one_that_a_stranger_promised()
    {
        const string stranger = "4712471247124712";
        await using var host = await ServerHost.Start();
        int own = await FriendTests.WithAccount(host, guest);
        var session = host.Token;
        await host.Found(stranger);
        await host.Post("/auth/transit", ("guestUid", stranger), ("nexoUid", "of " + guest), ("teamNo", "1"));
        var strangers = host.Token;
        host.Token = session;
        Assert.Equal(own, await FriendTests.Be(host, guest));
        // Whoever plays both chooses between them.
        host.Token = strangers;
        Assert.NotEqual(own, await FriendTests.Be(host, guest));
    }

    [Theory, InlineData(1), InlineData(2)]
    public async Task The_club_that_isnt_chosen_leaves_its_clan(int choice)
    {
        const string player = "4712471247124712";
        await using var host = await ServerHost.Start();
        int accounts = await FriendTests.WithAccount(host, guest);
        async Task Join() => await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]}/join");
        await Join();
        await host.Found(player);
        int guests = host.Club;
        await Join();
        await host.Post("/auth/transit", ("guestUid", player), ("nexoUid", "of " + guest), ("teamNo", $"{choice}"));
        Assert.Equal(choice == 1 ? guests : accounts, await FriendTests.Be(host, guest));
        foreach (int club in new[] { accounts, guests })
            Assert.Equal(club == (choice == 1 ? guests : accounts), host.Server.Look(club, c => Server.Clans.All(c.Server).Any(clan => clan.Find(club) is not null)));
    }

    [Fact]
    public async Task An_accounts_club_that_isnt_chosen_is_nobodys_friend_any_more()
    {
        const string friend = "4712471247124712", asked = "4713471347134713", player = "4714471447144714";
        await using var host = await ServerHost.Start();
        int one = await FriendTests.WithAccount(host, friend), two = await FriendTests.WithAccount(host, asked), old = await FriendTests.WithAccount(host, guest);
        foreach (int club in new[] { one, two }) await host.Send($"/friends/requests/{club}/send", []);
        await FriendTests.Be(host, friend);
        await host.Post($"/friends/requests/{old}/accept");
        await host.Found(player);
        await host.Post("/auth/transit", ("guestUid", player), ("nexoUid", "of " + guest), ("teamNo", "1"));
        Assert.NotEqual(old, await FriendTests.Be(host, guest));
        await FriendTests.Be(host, friend);
        Assert.Empty((await host.Get("/friends"))["friends"]!.AsArray());
        await FriendTests.Be(host, asked);
        Assert.Empty((await host.Get("/friends/requests/@recv"))["requests"]!.AsArray());
    }

    [Fact]
    public async Task The_first_answer_knows_what_happened_meanwhile()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club => club.Part<Server.PackageBook>().Bought["season_ticket"] = new() { Count = 1, Since = club.Now });
        host.Clock.Advance(TimeSpan.FromDays(3));
        int waiting = (int)(await host.LogIn(guest))["mainInfo"]!["giftBadgeNum"]!;
        Assert.Equal((4, waiting), (host.Server.Look(host.Club, club => club.Part<Server.PackageBook>().Bought["season_ticket"].Days), (int)(await host.Get("/main"))["giftBadgeNum"]!));
    }

    [Fact]
    public async Task The_session_goes_on_with_its_token_and_a_long_absence_is_rewarded()
    {
        await using var host = await ServerHost.WithClub();
        var refreshed = await host.Post("/auth/refresh", ("language", "KO"));
        Assert.Equal(host.Token, (string?)refreshed["neokazToken"]);
        Assert.Null(refreshed["returnReward"]);
        host.Clock.Advance(TimeSpan.FromDays(15));
        var back = await host.Post("/auth/refresh", ("language", "KO"));
        Assert.Equal((int)refreshed["team"]!["ap"]! + (int)back["returnReward"]!["ap"]!, (int)back["team"]!["ap"]!);
        Assert.True((bool)back["attendanceRuAvailable"]!);
        // The program ended before he saw it.
        var again = await host.LogIn(guest);
        Assert.Equal((back["returnReward"]!.ToString(), (int)back["team"]!["ap"]!), (again["returnReward"]!.ToString(), (int)again["team"]!["ap"]!));
        await host.Post("/attendance/reward/ru");
        Assert.Null((await host.LogIn(guest))["returnReward"]);
        // A program that stays open for weeks, and is played.
        host.Clock.Advance(TimeSpan.FromDays(10));
        await host.Post("/attendance/reward");
        host.Clock.Advance(TimeSpan.FromDays(10));
        Assert.Null((await host.LogIn(guest))["returnReward"]);
    }
}
