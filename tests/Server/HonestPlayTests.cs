using Server;

namespace Tests;

/// <summary>What looks clever brings no more than playing does.</summary>
public class HonestPlayTests
{
    const string guest = "4711471147114711";
    const int strong = 680, weak = 1;           // computer clubs

    /// <summary>A machine whose clock the player sets.</summary>
    sealed class Machine : TimeProvider
    {
        public DateTimeOffset Time = new(2026, 5, 4, 3, 0, 0, TimeSpan.Zero);
        public override DateTimeOffset GetUtcNow() => Time;
    }

    public static TheoryData<string> Draws => ["challenge", "league", "tournament", "friend league"];

    [Theory, MemberData(nameof(Draws))]
    public async Task A_weak_line_up_draws_no_weaker_opponents(string what)
    {
        await using var host = await ServerHost.WithClub();
        host.PlayLike(strong);
        int best = host.Server.With(host.Club, club => club.Overall);
        host.PlayLike(weak);
        Assert.True(host.Server.With(host.Club, club => club.Overall) < best * 2 / 3);
        double Average(Club club, IEnumerable<int> clubs) => clubs.Where(id => id != 0 && id != club.Id).Average(id => club.Server.Clubs.Get(id).Overall);
        double drawn = host.Server.With(host.Club, club =>
        {
            switch (what)
            {
                case "challenge": return ComputerClubs.Near(club, 0).Overall;
                case "league":
                    LeaguePlay.Draw(club, club.Part<LeagueSeason>());
                    return Average(club, club.Part<LeagueSeason>().Clubs.Select(c => c.Id));
                case "friend league": return Average(club, FriendLeagueLife.All(club).First(l => l.Started > 0).Members.Select(m => m.Club));
                default:
                    var table = CupPlay.Table(club);
                    host.Clock.Set(DateTimeOffset.FromUnixTimeMilliseconds(table.Begins(table.At(club.Now) + 1)));
                    return Average(club, CupPlay.Of(club).Slots[0].Select(s => s.Club));
            }
        });
        Assert.InRange(drawn, best * .8, best * 1.2);
    }

    [Fact]
    public async Task A_league_that_a_weak_club_finds_is_no_easier_for_a_strong_one()
    {
        await using var host = await ServerHost.Start();
        int own = await FriendTests.WithAccount(host, guest);
        host.PlayLike(strong);
        int best = host.Server.With(own, club => club.Overall);
        await FriendTests.WithAccount(host, "4712471247124712");
        await host.Get("/friendLeagues");
        await FriendTests.Be(host, guest);
        host.Server.With(own, club => club.Pay(new Good(Good.Ap, 50_000)));
        var open = host.Server.Look(own, club => FriendLeagueLife.All(club).Find(l => l.Started == 0 && l.OverallType == 1 && l.Deck == "")!);
        await host.Post($"/friendLeagues/{open.Id}/join");
        host.Clock.Advance(TimeSpan.FromHours(13));
        await host.Get("/friendLeagues");
        Assert.InRange(host.Server.Look(own, club => FriendLeagues.Own(club).Members.Where(m => m.Club != own && m.Club != open.Creator).Average(m => club.Server.Clubs.Get(m.Club).Overall)), best * .95, best * 1.05);
    }

    [Fact]
    public async Task Weak_clubs_of_ones_own_bring_a_clan_no_weaker_rivals()
    {
        await using var host = await ServerHost.WithClub();
        host.PlayLike(strong);
        int own = host.Club, best = host.Server.With(own, club => club.Overall);
        List<int> clubs = [own];
        for (int i = 2; i < 5; i++)
        {
            await host.Found($"471{i}471147114711");
            clubs.Add(host.Club);
        }
        double rivals = host.Server.With(own, club =>
        {
            var clan = Clans.All(club.Server).First();
            clan.Members = clubs.ConvertAll(id => new ClanMember { Club = id });
            return Rivals.Find(club.Server, clan, _ => true, 1, club.Luck, club.Now).Members.Average(m => club.Server.Clubs.Get(m.Club).Overall);
        });
        Assert.InRange(rivals, best * .9, best * 1.1);
    }

    [Fact]
    public async Task A_clock_set_back_and_forth_brings_no_more_than_waiting()
    {
        const int turns = 10, away = 14;
        var machine = new Machine();
        await using var host = await ServerHost.Start(machine: machine);
        await host.Found(guest);
        int presents = 0, days = 0;
        for (int turn = 0; turn < 2 * turns; turn++)
        {
            machine.Time += TimeSpan.FromDays(turn % 2 == 0 ? away : -away);
            await host.Server.DisposeAsync();
            await host.Reopen();
            if ((await host.LogIn(guest))["returnReward"] is not null) presents++;
            await host.Post("/attendance/reward/ru");
            if ((await host.Post("/attendance/reward"))["result"] is not null) days++;
        }
        Assert.Equal(1, presents);
        Assert.InRange(days, 1, 1 + turns);

        // Set right again, days go on, and in time both clocks agree.
        const int after = 200;
        for (int day = 0; day < after; day++)
        {
            machine.Time += TimeSpan.FromDays(1);
            await host.LogIn(guest);
            if ((await host.Post("/attendance/reward"))["result"] is not null) days++;
        }
        Assert.Equal(machine.Time.ToUnixTimeMilliseconds(), host.Server.Clock.Now);
        Assert.InRange(days, after - away, after + 1);
    }

    [Theory]
    [InlineData(1970)]                          // it was never set
    [InlineData(2018)]
    [InlineData(2100)]
    public async Task Whatever_year_the_clock_shows_one_can_play(int year)
    {
        await using var host = await ServerHost.Start(machine: new Machine { Time = new(year, 1, 1, 0, 0, 0, TimeSpan.Zero) });
        await host.Found(guest);
        foreach (var command in (string[])["/tournament/winners", "/live/wtp", "/ladders/@current"]) await host.Get(command);
    }

    [Fact]
    public async Task A_clock_set_back_over_midnight_brings_no_second_day()
    {
        var machine = new Machine { Time = new(2026, 5, 4, 23, 59, 40, TimeSpan.FromHours(9)) };
        await using var host = await ServerHost.Start(machine: machine);
        await host.Found(guest);
        int days = 0;
        long before = 0;
        foreach (int seconds in (int[])[0, 15, -5, 20, -20, 30])
        {
            machine.Time += TimeSpan.FromSeconds(seconds);
            if ((await host.Post("/attendance/reward"))["result"] is not null) days++;
            Assert.InRange(before, 0, before = host.Server.Clock.Now);
        }
        Assert.Equal(2, days);
    }

    // The favourite of one game, those of several, and the four best batters of a club.
    [Fact]
    public async Task Who_knows_whom_to_pick_earns_a_little_and_one_game_is_worth_it()
    {
        const int evenings = 56;
        await using var host = await ServerHost.WithClub();
        host.Clock.Set(new(2026, 5, 5, 12, 0, 0, TimeSpan.FromHours(9)));
        var table = host.Server.Tables.Read<PickTable>("daily-pick");
        var (won, stars, streak) = (new double[1 + table.Games], 0.0, 0);
        for (int no = 0; no < evenings; no++)
        {
            var favourites = (await host.Get("/live/wtp"))["schedules"]!.AsArray().Select(game =>
            {
                double Of(string side) => (double)game![side]!["teamRecord"]!["win"]! / 28 - .03 * double.Parse((string)game[side]!["sp"]!["totalRecord"]!["era"]!);
                double lead = Of("home") + .04 - Of("away");
                return (No: (int)game!["no"]!, Team: (string)game[lead > 0 ? "home" : "away"]!["teamCode"]!, Lead: Math.Abs(lead));
            }).OrderByDescending(f => f.Lead).ToList();
            var batters = (await host.Get($"/live/prp/players/{favourites[0].No}/{favourites[0].Team}"))["players"]!.AsArray().OrderByDescending(p => (int)p!["totalRecord"]!["hit"]!).Take(4).ToList();
            await host.Post($"/live/prp/bettings/{favourites[0].No}/{favourites[0].Team}", ("bettings", string.Join(',', batters.Select(p => $"{p!["personId"]}|HIT"))));
            var evening = host.Server.Look(host.Club, Evening.Today);
            host.Clock.Advance(TimeSpan.FromDays(1));
            int right = favourites.TakeWhile(f => evening.Find(f.No).Winner == f.Team).Count();
            won[1] += right > 0 ? (100 + 20 * streak) * evening.Bonus / 100.0 : table.Failure;
            streak = right > 0 ? streak + 1 : streak / 2;
            for (int count = 2; count < won.Length; count++) won[count] += right >= count ? table.DefaultLp * table.LpMultiflyTable[count] * evening.Bonus / 100.0 : table.Failure;
            stars += (double)(await host.Get("/live/prp"))["reward"]!["lp"]!;
            await host.Post("/live/prp/bettings");
        }
        var points = table.Shop[0];
        Assert.InRange((won.Max() + stars) / evenings / points.Lp * points.Goods.Count, 1200, 1900);
        // over some weeks luck still decides what five games at once bring
        Assert.True(won[1] > won.Max() * .85, string.Join(", ", won.Select(w => w / evenings)));
    }

    [Fact]
    public async Task An_account_brings_its_present_once_for_each_club()
    {
        await using var host = await ServerHost.WithClub();
        int Cash() => host.Server.Look(host.Club, c => c.Count(Good.Cash));
        int before = Cash();
        foreach (var account in new[] { "ann", "bob" })
        {
            await host.Post("/auth/transit", ("guestUid", guest), ("did", ""), ("nexoUid", account), ("teamNo", "0"));
            await host.Post("/auth", ("nexoUid", account), ("sessionKey", "key"), ("did", ""));
            Assert.Equal(before + Login.LinkCash, Cash());
            // as after losing the client's files
            host.Server.With(host.Club, club =>
            {
                club.Server.Clubs.Set(club, "login", Login.GuestLogin(guest));
                return 0;
            });
            await host.LogIn(guest);
        }
    }

    [Fact]
    public async Task A_retired_player_never_comes_back_for_the_ticket_that_he_left()
    {
        await using var host = await ServerHost.WithClub();
        int card = host.Server.With(host.Club, club => club.Receive(club.World.Cards(CardKind.Franchise).First(c => c.IsRetired)).Card.Id);
        await host.Post($"/roster/{card}/release");
        foreach (var way in new[] { "scout", "rescout" }) Assert.Equal("CANNOT_RESCOUT_PLAYER", (await host.Refused($"/playerAlbum/{card}/{way}", ("wish", "false"))).Code);
        int other = host.Server.World.Cards(CardKind.Franchise).First(c => !c.IsRetired).Id;
        await host.Post($"/playerAlbum/{other}/scout", ("wish", "false"));
    }

    [Fact]
    public async Task Giving_up_one_season_after_the_other_costs_points()
    {
        await using var host = await ServerHost.WithClub();
        int Ap() => host.Server.Look(host.Club, c => c.Purse.Ap);
        async Task<int> Price()
        {
            await host.Get("/leagues/@current");
            await host.Post("/leagues/@current/proceed");
            return (int?)(await host.Get("/leagues/@current/schedule"))["giveupItem"]?["ap"] ?? 0;
        }
        Assert.Equal(0, await Price());
        await host.Post("/leagues/@current/giveup");
        int price = await Price(), before = Ap();
        Assert.True(price > 0);
        await host.Post("/leagues/@current/giveup");
        Assert.Equal(before - price, Ap());
        Assert.Equal(price, await Price());
        host.Server.With(host.Club, club => club.Purse.Ap = price - 1);
        Assert.Equal("NOT_ENOUGH_AP", (await host.Refused("/leagues/@current/giveup")).Code);

        // A season that was played to its end is forgiven.
        host.Server.With(host.Club, club =>
        {
            LeaguePlay.Complete(club);
            return 0;
        });
        await host.Post("/leagues/@current/reward");
        Assert.Equal(0, await Price());
    }
}
