using System.Text;
using Server;

namespace Tests;

/// <summary>Friend leagues as the server runs them, from the first member to the prize.</summary>
public sealed class FriendLeagueTests
{
    const string ann = "4711471147114711", bob = "4712471247124712";

    static void Advance(ServerHost host, double hours) => host.Clock.Advance(TimeSpan.FromHours(hours));
    static int Ap(ServerHost host, int club) => host.Server.With(club, c => c.Purse.Ap);

    static async Task<JsonNode> Found(ServerHost host, int club, string type = "CHALLENGE_1", string password = "", int overallType = 1)
    {
        host.Server.With(club, c => c.Pay(new Good(Good.Ap, 50000)));
        return await host.Post("/friendLeagues/@new", ("typeCode", type), ("title", "Owls"), ("pwd", password), ("deckTeamCode", ""), ("overallType", $"{overallType}"));
    }

    [Fact]
    public void Who_has_lost_less_stands_higher_with_as_many_wins()
    {
        var league = new Server.FriendLeague { Members = [new() { Club = 1, Home = [new() { Runs = 9 }, new() { Against = 1 }] }, new() { Club = 2 }, new() { Club = 3 }] };
        Assert.Equal([3, 1, 2], league.Table().Select(s => s.Club));
    }

    [Fact]
    public async Task A_league_is_played_to_its_prize_which_is_paid_once()
    {
        await using var host = await ServerHost.Start();
        int club = await FriendTests.WithAccount(host, ann);
        int before = Ap(host, club) + 50000;
        async Task<bool> IsWaiting() => (bool)(await host.Get("/main"))["friendLeagueWaits"]!;
        Assert.Equal("WAIT", (string?)(await Found(host, club))["dataType"]);
        Assert.Equal(before - 2000, Ap(host, club));
        Assert.False(await IsWaiting());
        Advance(host, 12);
        Assert.True(await IsWaiting());
        var main = (await host.Get("/friendLeagues"))["info"]!;
        Assert.Equal((10, 0, 3, 1), (main["teams"]!.AsArray().Count, (int)main["todayGameCnt"]!, (int)main["todayGameLimit"]!, (int)main["day"]!));

        for (int i = 0; i < 3; i++)
        {
            var roster = (await host.Get("/friendLeagues/roster"))["roster"]!;
            var offer = await host.Post("/friendLeagues/@current/play");
            var game = (await host.Post($"/friendLeagues/@current/tactics/{i}"))["gameResult"]!;
            Assert.Equal((int)roster["spIds"]![(int)roster["nextSpNo"]!]!, (int)game["homePitcherIds"]![0]!);
            Assert.Equal((int)offer["awayTeam"]!["teamId"]!, (int)game["awayTeam"]!["teamId"]!);
            // The answer may have been lost.
            Assert.Equal((string?)game["replayData"], (string?)(await host.Post("/friendLeagues/@current/tactics/0"))["gameResult"]!["replayData"]);
        }
        Assert.Equal("EXCEED_FRIEND_LEAGUE_GAME_LIMIT", (await host.Refused("/friendLeagues/@current/play")).Code);
        Assert.False(await IsWaiting());
        Assert.Equal("INVALID_FRIEND_LEAGUE_STATUS", (await host.Refused("/friendLeagues/@current/finish")).Code);
        await host.Crash();
        Advance(host, 72);
        var schedule = await host.Get("/friendLeagues/@current/schedule");
        foreach (var (games, own, other) in new[] { ("atkGames", "homeTeamId", "awayTeamId"), ("defGames", "awayTeamId", "homeTeamId") })
        {
            var all = schedule[games]!.AsArray();
            Assert.All(all, g => Assert.Equal((club, "FINISHED"), ((int)g![own]!, (string)g["status"]!)));
            Assert.Equal(9, all.Select(g => (int)g![other]!).Distinct().Count());
        }
        var table = (await host.Get("/friendLeagues"))["info"]!["teams"]!.AsArray();
        Assert.All(table, t => Assert.Equal(18, (int)t!["winCnt"]! + (int)t["drawCnt"]! + (int)t["loseCnt"]!));
        int rank = (int)table.First(t => (int)t!["teamId"]! == club)!["rank"]!;

        Assert.True(await IsWaiting());
        int ap = Ap(host, club);
        var result = await host.Post("/friendLeagues/@current/finish");
        int prize = rank > 5 ? 0 : new[] { 2800, 1900, 1200, 800, 500 }[rank - 1];
        Assert.Equal((prize, ap + prize), ((int)result["myPrize"]!, Ap(host, club)));
        Assert.Equal(prize, (int)(await host.Post("/friendLeagues/@current/finish"))["myPrize"]!);
        Assert.Equal(ap + prize, Ap(host, club));
        Assert.False(await IsWaiting());
        Assert.Equal("LIST", (string?)(await host.Get("/friendLeagues"))["dataType"]);
    }

    [Fact]
    public async Task A_club_waits_in_one_league_only_and_no_two_have_the_same_name()
    {
        await using var host = await ServerHost.Start();
        await FriendTests.WithAccount(host, ann);
        await host.Get("/friendLeagues");
        for (int hours = 0; hours < 50; hours += 5)
        {
            Advance(host, 5);
            var leagues = (await host.Get("/friendLeagues"))["leagues"]!.AsArray();
            Assert.Distinct(leagues.Select(l => (string?)l!["title"]));
            Assert.Distinct(leagues.Select(l => (int)l!["creator"]!["teamId"]!));
            var members = new List<int>();
            foreach (var league in leagues.Where(l => !(bool)l!["started"]!))
                members.AddRange((await host.Post($"/friendLeagues/{league!["friendLeagueId"]}"))["teams"]!.AsArray().Select(t => (int)t!["teamId"]!));
            Assert.Distinct(members);
        }
    }

    [Fact]
    public async Task A_password_opens_the_league_and_is_written_nowhere()
    {
        const string password = "鳥'%龍";
        await using var host = await ServerHost.Start();
        int club = await FriendTests.WithAccount(host, ann);
        var info = (await Found(host, club, password: password))["info"]!;
        Assert.Equal(password, (string)info["password"]!);
        Assert.Equal("", (string)(await host.Get("/friendLeagues"))["info"]!["password"]!);

        int other = await FriendTests.WithAccount(host, bob);
        host.Server.With(other, c => c.Pay(new Good(Good.Ap, 5000)));
        int id = (int)info["league"]!["friendLeagueId"]!;
        foreach (var wrong in new[] { "", "1234", "' OR 1=1" })
            foreach (var command in new[] { "", "/join" }) Assert.Equal("INVALID_FRIEND_LEAGUE_PASSWORD", (await host.Refused($"/friendLeagues/{id}{command}", ("pwd", wrong))).Code);
        Assert.False((bool)(await host.Post($"/friendLeagues/{id}", ("pwd", password)))["joined"]!);
        Assert.True((bool)(await host.Post($"/friendLeagues/{id}/join", ("pwd", password)))["info"]!["joined"]!);

        foreach (var file in Directory.GetFiles(host.Folder))
        {
            using var open = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            var bytes = new byte[open.Length];
            open.ReadExactly(bytes);
            Assert.Equal(-1, bytes.AsSpan().IndexOf(Encoding.UTF8.GetBytes("鳥")));
        }
    }

    [Fact]
    public async Task Who_leaves_is_paid_back_and_a_founder_stays_with_the_others()
    {
        await using var host = await ServerHost.Start();
        int club = await FriendTests.WithAccount(host, ann);
        await Found(host, club, "SPONSOR_1");
        int ap = Ap(host, club);
        Assert.Equal(6500, (int)(await host.Post("/friendLeagues/@current/leave"))["returnAp"]!);
        Assert.Equal(ap + 6500, Ap(host, club));

        await Found(host, club);
        ap = Ap(host, club);
        Assert.Equal("WAIT", (string?)(await Found(host, club))["dataType"]);        // the first answer was lost
        Assert.Equal(ap + 50000, Ap(host, club));
        Advance(host, 6);
        var (code, values) = await host.Refused("/friendLeagues/@current/leave");
        Assert.Equal(("CANNOT_LEAVE_FRIEND_LEAGUE", true), (code, (bool)values!["creator"]!));
    }

    [Fact]
    public async Task A_club_that_its_account_gives_up_holds_no_league_any_more()
    {
        const string player = "4715471547154715";
        await using var host = await ServerHost.Start();
        int old = await FriendTests.WithAccount(host, ann);
        await Found(host, old, password: "1234");
        await host.Found(player);
        await host.Post("/auth/transit", ("guestUid", player), ("nexoUid", "of " + ann), ("teamNo", "1"));
        Assert.NotEqual(old, await FriendTests.Be(host, ann));
        Assert.DoesNotContain((await host.Get("/friendLeagues"))["leagues"]!.AsArray(), l => (int)l!["creator"]!["teamId"]! == old);
    }

    [Fact]
    public async Task A_team_must_meet_the_conditions_also_when_the_league_begins()
    {
        await using var host = await ServerHost.Start();
        int club = await FriendTests.WithAccount(host, ann);
        foreach (var (title, deck, type, code) in new[]
        {
            ("O", "", "1", "INVALID_FRIEND_LEAGUE_TITLE_LENGTH"), ("Owls", "BOS", "1", "INVALID_FRIEND_LEAGUE_OPTION"), ("Owls", "", "9", "INVALID_FRIEND_LEAGUE_OPTION"), ("Ow\nls", "", "1", "FORBIDDEN_WORD"),
        }) Assert.Equal(code, (await host.Refused("/friendLeagues/@new", ("typeCode", "BASIC_1"), ("title", title), ("deckTeamCode", deck), ("overallType", type))).Code);

        await Found(host, club, overallType: 2);
        host.Server.With(club, c =>
        {
            foreach (var card in c.Lineup.Cards) for (int i = 0; i < card.Training.Length; i++) card.Training[i] += 30;
            return 0;
        });
        int ap = Ap(host, club);
        Advance(host, 13);
        var list = await host.Get("/friendLeagues");
        Assert.Equal(("LIST", 2000), ((string)list["dataType"]!, (int)list["leaveResult"]!["returnAp"]!));
        Assert.Equal(ap + 2000, Ap(host, club));
        Assert.Null((await host.Get("/friendLeagues"))["leaveResult"]);
        var (refused, values) = await host.Refused("/friendLeagues/@new", ("typeCode", "BASIC_1"), ("title", "Owls"), ("overallType", "2"));
        Assert.Equal(("UNSUITABLE_OVERALL", 1200), (refused, (int)values!["overall"]!));
        var offer = await host.Get("/friendLeagues/@new");              // tells beforehand what would be refused
        Assert.Equal((2, true), ((int)offer["unfitOverallTypes"]![0]!, offer["unfitDecks"]!.AsArray().Any(d => (string?)d == "BOS")));
    }

    [Fact]
    public async Task Who_waits_with_a_club_also_plays_with_it()
    {
        await using var host = await ServerHost.Start();
        int club = await FriendTests.WithAccount(host, ann);
        int id = (int)(await host.Get("/friendLeagues"))["leagues"]!.AsArray().First(l => !(bool)l!["started"]! && (string?)l["deckTeamCode"] == "")!["friendLeagueId"]!;
        static HashSet<int> Teams(JsonNode info) => [.. info["teams"]!.AsArray().Select(t => (int)t!["teamId"]!)];
        void Grow() => host.Server.With(club, c =>
        {
            foreach (var card in c.Lineup.Cards) for (int i = 0; i < card.Training.Length; i++) card.Training[i] += 15;
            return 0;
        });
        host.Server.With(club, c => c.Pay(new Good(Good.Ap, 50000)));
        Grow();
        List<int> Waiting() => host.Server.Look(club, c => c.Server.Shared.Find<Server.FriendLeague>(id)!.Members.ConvertAll(m => m.Club));
        var before = Waiting();
        var seen = Teams(await host.Post($"/friendLeagues/{id}"));
        Assert.Equal(before, Waiting());                    // who only looks changes nothing for others
        var joined = Teams((await host.Post($"/friendLeagues/{id}/join"))["info"]!);
        Assert.Equal([.. seen, club], joined);
        Grow();
        Advance(host, 13);
        Assert.Superset(joined, Teams((await host.Get("/friendLeagues"))["info"]!));
    }

    [Fact]
    public async Task Who_grows_beyond_the_limit_after_the_start_plays_on_as_strong_as_allowed()
    {
        await using var host = await ServerHost.Start();
        int club = await FriendTests.WithAccount(host, ann);
        await Found(host, club, overallType: 2);
        Advance(host, 13);
        await host.Get("/friendLeagues");
        int Held() => host.Server.With(club, c => FriendLeagueLife.HeldBack(FriendLeagues.Own(c), c));
        Assert.Equal(0, Held());
        host.Server.With(club, c =>
        {
            foreach (var card in c.Lineup.Cards) for (int i = 0; i < card.Training.Length; i++) card.Training[i] += 30;
            return 0;
        });
        Assert.InRange(Held(), -60, -10);
        Assert.Equal("TACTIC", (string?)(await host.Post("/friendLeagues/@current/play"))["state"]);
        Assert.NotNull((await host.Post("/friendLeagues/@current/tactics/1"))["gameResult"]);
    }

    [Fact]
    public async Task Ten_clubs_with_the_deck_come_also_to_a_league_for_weak_ones()
    {
        await using var host = await ServerHost.Start();
        int club = await FriendTests.WithAccount(host, ann);
        host.Server.With(club, c =>
        {
            var deck = c.Profile.Team;
            int founder = Enumerable.Range(1, 900).First(id => c.Server.Clubs.Get(id).Profile.Team == deck);
            var league = FriendLeagueLife.Add(c.Server, new() { Title = LocalText.Same("Owls"), Type = "BASIC_1", Deck = deck, OverallType = 2, Creator = founder, Founded = c.Now, Strength = c.HighOverall });
            league.Members.Add(new() { Club = founder });
            FriendLeagueLife.Start(c.Server, league, c.Now);
            Assert.Equal(10, league.Members.Select(m => m.Club).Distinct().Count());
            Assert.All(league.Members, m => Assert.Equal(deck, c.Server.Clubs.Get(m.Club).Profile.Team));
            return 0;
        });
    }

    [Fact]
    public async Task A_sponsor_who_is_left_out_has_still_paid_for_the_others_prizes()
    {
        await using var host = await ServerHost.Start();
        int sponsor = await FriendTests.WithAccount(host, ann);
        int id = (int)(await Found(host, sponsor, "SPONSOR_1"))["info"]!["league"]!["friendLeagueId"]!;
        await FriendTests.WithAccount(host, bob);
        await host.Post($"/friendLeagues/{id}/join");
        host.Server.With(sponsor, c =>
        {
            FriendLeagues.Own(c).OverallType = 2;
            foreach (var card in c.Lineup.Cards) for (int i = 0; i < card.Training.Length; i++) card.Training[i] += 30;
            return 0;
        });
        Advance(host, 13);
        await FriendTests.Be(host, ann);
        var result = (await host.Get("/friendLeagues"))["leaveResult"]!;
        Assert.Equal((1500, 5000), ((int)result["returnAp"]!, (int)result["sponsorAp"]!));
    }
}
