/*
 * Plays the friends feature through the server's commands, as a client would, and checks the JSON
 * that comes back or the code of a refusal. The tests start a host of their own, found clubs
 * through WithAccount and change the speaker through Be, because the host holds one token and the
 * last login decides whose club a command acts for. Where a state would take many commands to
 * reach, a test writes it straight into the club with host.Server.With. Time is moved with
 * host.Clock.Advance, so limits, answers and titles that hang on the day need no waiting.
 */
using Server;

namespace Tests;

/// <summary>Friends as the server keeps them: asking and answering, games between them, and what those bring.</summary>
public sealed class FriendTests
{
    const string ann = "4711471147114711", bob = "4712471247124712";

    /// <summary>A player's club with an account: friends are closed to guests.</summary>
    internal static async Task<int> WithAccount(ServerHost host, string guest)
    {
        // The order matters: the club is founded for the guest, then tied to the account "of " +
        // guest, and only then can Be log in by that account.
        await host.Found(guest);
        await host.Post("/auth/transit", ("guestUid", guest), ("did", ""), ("nexoUid", "of " + guest), ("teamNo", "0"));
        return await Be(host, guest);
    }

    internal static async Task<int> Be(ServerHost host, string guest)
    {
        var login = await host.Post("/auth", ("nexoUid", "of " + guest), ("sessionKey", "key"), ("did", ""));
        // Replaces the token of whoever spoke before, so later commands come from this player
        // until the next login.
        host.Token = (string)login["neokazToken"]!;
        return (int)login["team"]!["teamId"]!;
    }

    static async Task<JsonArray> Friends(ServerHost host) => (await host.Get("/friends"))["friends"]!.AsArray();

    [Fact]
    public async Task Two_players_become_friends_play_and_part()
    {
        await using var host = await ServerHost.Start();
        // Bob logs in last, so the request below goes from his club to Ann's.
        int one = await WithAccount(host, ann), two = await WithAccount(host, bob);
        await host.Send($"/friends/requests/{one}/send", []);
        Assert.Equal("DUPLICATE_FRIEND_REQUEST", (await host.Refused($"/friends/requests/{one}/send")).Code);
        await host.Crash();

        // Ann reads the request only after the crash, so it has to have outlived it.
        await Be(host, ann);
        Assert.Equal(two, (int)(await host.Get("/friends/requests/@recv"))["requests"]![0]!["team"]!["teamId"]!);
        Assert.Empty((await host.Post($"/friends/requests/{two}/accept"))["requests"]!.AsArray());
        var game = (await host.Post($"/friends/{two}/play"))["gameResult"]!;

        await Be(host, bob);
        var seen = Assert.Single(await Friends(host))!;
        // The challenger is the home side. Ann asked for the game, so Bob finds the away score as
        // his own and the home score as his friend's.
        Assert.Equal(((int)game["awayScore"]!, (int)game["homeScore"]!), ((int)seen["myScore"]!, (int)seen["friendScore"]!));
        // Days are counted by the calendar, not in spans of 24 hours: 28 hours are little more
        // than one day, yet two midnights have passed.
        host.Clock.Advance(TimeSpan.FromHours(28));             // from Monday evening to Wednesday
        Assert.Equal("2 days ago", (string)(await Friends(host))[0]!["lastMatchDateStr"]!);
        // Each reads the other's players in his own language.
        host.Server.With(one, c => c.Profile.Language = "KO");
        // Bob is still the speaker. Ann's club is now set to Korean, and he must get its players'
        // names without Hangul all the same.
        Assert.All((await host.Get($"/teams/{one}"))["teamRoster"]!["players"]!.AsArray(), p => Assert.DoesNotMatch(@"\p{IsHangulSyllables}", (string)p!["name"]!));
        // One side's removal ends the friendship for both: Bob removes Ann, and her list is empty,
        // too.
        Assert.Empty((await host.Post($"/friends/{one}/remove"))["friends"]!.AsArray());
        await Be(host, ann);
        Assert.Empty(await Friends(host));
        Assert.Equal("NOT_EXIST_FRIEND", (await host.Refused($"/friends/{two}/play")).Code);
    }

    [Fact]
    public async Task Recommended_managers_stay_until_others_are_wanted()
    {
        await using var host = await ServerHost.Start();
        int club = await WithAccount(host, ann);
        // Reads the club ids out of the named list and keeps their order, which the comparison
        // below relies on.
        async Task<int[]> Shown(string command, string list) => [.. (await host.Get(command))[list]!.AsArray().Select(t => (int)t!["teamId"]!)];
        var first = await Shown("/friends", "recommendTeams");
        await host.Send($"/friends/requests/{first[0]}/send", []);
        // Merely reading the page again draws nobody new: the one who was asked drops out and the
        // rest stay in their order.
        Assert.Equal(first[1..], await Shown("/friends", "recommendTeams"));
        Assert.Empty(first.Intersect(await Shown("/friends/recommends", "teams")));

        async Task<bool> HasOthers() => !(bool)(await host.Get("/friends"))["noOthers"]!;
        Assert.True(await HasOthers());
        // Makes friends of all managers but ten. After one more call for recommendations nobody is
        // left to offer, and noOthers must turn true.
        host.Server.With(club, c => c.Part<FriendTies>().Friends = Managers.Clubs(c.Server).Skip(10).Select(id => new FriendTies.Friend { Club = id }).ToList());
        await host.Get("/friends/recommends");
        Assert.False(await HasOthers());
    }

    [Fact]
    public async Task What_is_not_possible_is_refused()
    {
        await using var host = await ServerHost.WithClub();
        // The club is still a guest's here, so the refusal is about the account, and it carries
        // the cash offered for linking one.
        var (guest, offer) = await host.Refused("/friends/requests/901/send");
        Assert.Equal(("USER_AUTH_REQUIRED", Login.LinkCash), (guest, (int)offer!["userAuthCash"]!));
        // With an account the refusals below come from the commands' own checks and no longer from
        // the guest's status.
        int club = await WithAccount(host, bob);
        // The first case is the club asking itself. The command is compared along with the code so
        // that a failure tells which case it was.
        foreach (var (command, code) in new[]
        {
            ($"requests/{club}/send", "CANNOT_SEND_FRIEND_REQUEST"), ("requests/5/send", "CANNOT_SEND_FRIEND_REQUEST"), ($"requests/{host.Club - 1}/send", "CANNOT_SEND_FRIEND_REQUEST"),
            ("requests/901/accept", "NOT_EXIST_FRIEND_REQUEST"), ("requests/901/deny", "NOT_EXIST_FRIEND_REQUEST"), ("requests/901/cancel", "NOT_EXIST_FRIEND_REQUEST"), ("champPoint/rewards", "CANNOT_RECV_REWARD"),
        }) Assert.Equal((command, code), (command, (await host.Refused("/friends/" + command)).Code));

        host.Server.With(club, c =>
        {
            // Fifty entries fill the list: 901 + i % 39 runs from 901 to 939 and then repeats the
            // first eleven. Club 940 stays out, as it is the one who asks to be accepted.
            for (int i = 0; i < 50; i++) c.Part<FriendTies>().Friends.Add(new() { Club = 901 + i % 39 });
            c.Part<FriendTies>().Received.Add(new() { Club = 940, Time = host.Clock.Now });
            return 0;
        });
        var (full, values) = await host.Refused("/friends/requests/940/accept");
        Assert.Equal(("EXCEED_FRIEND_LIMIT", true), (full, (bool)values!["myLimit"]!));
        // By now 901 is a friend, and that answer goes before the missing request: the same cancel
        // was NOT_EXIST_FRIEND_REQUEST above.
        foreach (var late in new[] { "send", "cancel" }) Assert.Equal((late, "ALREADY_FRIEND"), (late, (await host.Refused($"/friends/requests/901/{late}")).Code));
        int Next() => host.Server.Look(host.Club, club => club.Lineup.NextStarter);
        int next = Next();
        var starters = new HashSet<int>();
        for (int i = 0; i < 5; i++)
        {
            // The friend's page has to be read before the game, because it names who pitches next:
            // nextSpNo is an index into spIds.
            var team = (await host.Get("/friends/901"))["teamRoster"]!;
            int starter = (int)(await host.Post("/friends/901/play"))["gameResult"]!["awayPitcherIds"]![0]!;
            Assert.Equal((int)team["spIds"]![(int)team["nextSpNo"]!]!, starter);
            // Add gives false for a pitcher already seen, so the five games need five different
            // starters.
            Assert.True(starters.Add(starter), "a friend's starter pitches twice in a row");
        }
        Assert.Equal(next, Next());                                     // the league's turn goes on with its own games
        // Five games with the same friend were the day's limit. The sixth is refused, and a day
        // later the command goes through again.
        Assert.Equal("EXCEED_FRIENDLY_LIMIT", (await host.Refused("/friends/901/play")).Code);
        host.Clock.Advance(TimeSpan.FromDays(1));
        await host.Post("/friends/901/play");
    }

    /// <summary>
    /// The keyword is plain text: quotes, % and _ have no meaning of their own and find nobody, nor
    /// do blanks. Capitals or a mere piece of a word still find a club.
    /// </summary>
    [Theory]
    [InlineData("'; DROP TABLE club; --", 0)]
    [InlineData("%", 0)]
    [InlineData("_", 0)]
    [InlineData("  ", 0)]
    [InlineData("PLUM", 1)]
    [InlineData("antern", 1)]
    public async Task A_search_takes_any_text(string keyword, int found)
    {
        await using var host = await ServerHost.Start();
        await WithAccount(host, ann);
        await WithAccount(host, bob);
        Assert.Equal(found, (await host.Post("/friends/search", ("keyword", keyword)))["teams"]!.AsArray().Count);
    }

    [Fact]
    public async Task Whom_the_club_has_asked_is_not_found_again()
    {
        await using var host = await ServerHost.Start();
        await WithAccount(host, ann);
        await host.Send("/friends/requests/901/send", []);
        // The search above finds one club by this word. Once 901 has been asked there is none, so
        // it is the open request that hides him.
        Assert.Empty((await host.Post("/friends/search", ("keyword", "Plum")))["teams"]!.AsArray());
    }

    [Fact]
    public async Task Managers_answer_as_they_are_and_ask_themselves()
    {
        await using var host = await ServerHost.Start();
        int club = await WithAccount(host, ann);
        // Thirty open requests, 901 to 930, are as many as a club may have, and the next one is
        // refused.
        for (int manager = 901; manager <= 930; manager++) await host.Send($"/friends/requests/{manager}/send", []);
        Assert.Equal("EXCEED_FRIEND_REQUEST_LIMIT", (await host.Refused("/friends/requests/931/send")).Code);
        host.Clock.Advance(TimeSpan.FromDays(5));
        var all = await host.Get("/friends");
        Assert.Empty(all["requestSend"]!["requests"]!.AsArray());
        // After five days none of the thirty requests is open. The upper bound of 29 means that at
        // least one manager declined, the lower that more than half accepted.
        Assert.InRange(all["friends"]!.AsArray().Count, 17, 29);
        Assert.NotEmpty(all["requestRecv"]!["requests"]!.AsArray());
        Assert.Contains(all["friends"]!.AsArray(), f => (string)f!["winStatus"]! != "");
        List<Mail> Letters(string link) => host.Server.With(club, c => c.Part<Post>().Mails.FindAll(m => m.Link == link));
        Assert.NotEmpty(Letters("FRIENDS"));
        Assert.NotEmpty(Letters("FRIEND_REQUESTS"));
        // The loop runs over the answer read earlier, so denying does not disturb it. With the
        // last request gone, its letter must be gone, too.
        foreach (var request in all["requestRecv"]!["requests"]!.AsArray()) await host.Post($"/friends/requests/{request!["team"]!["teamId"]}/deny");
        Assert.Empty(Letters("FRIEND_REQUESTS"));
    }

    [Fact]
    public async Task A_friend_is_a_champion_for_a_day_or_until_he_was_challenged_whoever_he_visits()
    {
        await using var host = await ServerHost.Start();
        int club = await WithAccount(host, ann);
        host.Server.With(club, c => c.Part<FriendTies>().Friends = [new() { Club = 901 }]);
        // An end of 0 means that he is no champion. The only friend is 901, so the first entry is
        // his.
        async Task<long> End() => (long)(await Friends(host))[0]!["champEndDate"]!;
        async Task<int> Champions() => (int)(await host.Get("/main"))["champBadgeNum"]!;
        // Goes on by half days, shorter than a title lasts, so that none is stepped over. The
        // counter rises once per 12 hours: 40 steps are 20 days.
        for (int days = 0; await End() == 0; days++)
        {
            Assert.InRange(days, 0, 40);
            Assert.Equal(0, await Champions());
            host.Clock.Advance(TimeSpan.FromHours(12));
        }
        Assert.InRange(await End() - host.Clock.Now, 1, 86_400_000);
        Assert.Equal(1, host.Server.With(club, c =>
        {
            var champion = c.Server.Clubs.Get(901);
            champion.Profile.Grade = LeagueGrades.Highest;
            return ComputerClubs.RunsOf(champion, c).Titles;          // his page counts the title, too
        }));
        host.Server.With(club, c =>
        {
            // Notes a game with 901 without a challenge from the club. That must not use up his
            // title, whereas the play command below ends it at once.
            Friendlies.Note(c, c.Server.Clubs.Get(901), 1, 2, c.Now);
            return 0;
        });
        Assert.Equal(1, await Champions());
        await host.Post("/friends/901/play");
        Assert.Equal((0, 0), (await End(), await Champions()));

        host.Clock.Advance(TimeSpan.FromMinutes(1));
        host.Server.With(club, c =>
        {
            var season = LeaguePlay.Of(c);
            // Puts 901 in the place of another club of the season and makes him its champion, so
            // that proceeding from the finished post-season gives him a new title of exactly one
            // day.
            season.Clubs.First(other => other.Id != c.Id).Id = season.Champion = 901;
            return season.Status = "POST_SEASON_END";
        });
        await host.Post("/leagues/@current/proceed");
        Assert.Equal(host.Clock.Now + 86_400_000, await End());          // he has won the club's own league
    }

    [Fact]
    public async Task Nobody_is_a_champion_two_days_running()
    {
        await using var host = await ServerHost.Start();
        int club = await WithAccount(host, ann);
        // With all managers as friends there should be a champion on each of the seven days, and
        // none of them may be among those of the day before.
        host.Server.With(club, c => c.Part<FriendTies>().Friends = Managers.Clubs(c.Server).Select(id => new FriendTies.Friend { Club = id }).ToList());
        var before = new HashSet<int>();
        for (int day = 0; day < 7; day++)
        {
            var champions = (await Friends(host)).Where(f => (long)f!["champEndDate"]! > 0).Select(f => (int)f!["team"]!["teamId"]!).ToHashSet();
            Assert.NotEmpty(champions);
            Assert.Empty(champions.Intersect(before));
            before = champions;
            host.Clock.Advance(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public async Task Champion_points_pay_each_step_once_then_a_bonus_and_the_rest_by_mail()
    {
        await using var host = await ServerHost.Start();
        int club = await WithAccount(host, ann);
        void Reach(int points) => host.Server.With(club, c => c.Part<FriendTies>().Points = points);
        await host.Get("/friends");
        // Reach sets the points and does not add to them. At 240 three steps are due, together
        // 8000 AP, and a fourth claim is refused.
        Reach(240);
        int ap = host.Server.With(club, c => c.Purse.Ap);
        for (int i = 0; i < 3; i++) await host.Post("/friends/champPoint/rewards");
        Assert.Equal(ap + 8000, host.Server.With(club, c => c.Purse.Ap));
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/friends/champPoint/rewards")).Code);

        // Of the 110 points past 240 the page shows 80, which is a full bonus. Collecting it takes
        // 80 off, and 30 remain towards the next.
        Reach(240 + 80 + 30);
        var info = (await host.Get("/friends"))["champPointInfo"]!;
        Assert.Equal((true, 80), ((bool)info["bonus"]!, (int)info["bonusTeamPoint"]!));
        Assert.Equal(5000, (int)(await host.Post("/friends/champPoint/rewards"))["reward"]!["ap"]!);
        Assert.Equal(30, (int)(await host.Get("/friends"))["champPointInfo"]!["bonusTeamPoint"]!);

        // 160 past 240 make two bonuses, of which one is already paid. The second is left
        // uncollected, so after 28 days the points are back at 0 and its 5000 AP lie in the mail.
        Reach(240 + 160);
        host.Clock.Advance(TimeSpan.FromDays(28));
        Assert.Equal(0, (int)(await host.Get("/friends"))["champPointInfo"]!["teamPoint"]!);
        Assert.Contains(host.Server.With(club, c => c.Part<Post>().Gifts.ToList()), g => g.Goods.SequenceEqual([new Good(Good.Ap, 5000)]));
    }

    [Fact]
    public async Task Whoever_founds_a_club_by_a_link_counts_for_its_sender()
    {
        await using var host = await ServerHost.Start();
        await WithAccount(host, ann);
        var link = (string)(await host.Get("/friends/zundInvite/fid"))["fid"]!;
        // The good link is used twice by the same guest, then come a damaged one and mere
        // nonsense. Only the first founding may count, hence a count of 1 in the missions.
        foreach (var token in new[] { link, link, link[..^1] + "!", "nonsense" })
        {
            var core = await host.Get("/corePlayers/BAL?language=EN");
            // The wrong tokens get guests of their own, numbered by the token's length: "nonsense"
            // has 8 letters and gives 5000000000000008.
            string guest = token == link ? bob : $"{5000000000000000 + token.Length}";
            await host.Post("/teams/@new", ("authType", "NEXO_GUEST"), ("guestUid", guest), ("did", ""), ("teamCode", "BAL"), ("language", "EN"), ("hostTeamFid", token),
                ("coreBatId", $"{core["fielders"]![0]!["playerId"]}"), ("corePitId", $"{core["pitchers"]![0]!["playerId"]}"));
        }
        await Be(host, ann);
        Assert.Equal([1, 1, 1], (await host.Get("/friends/zundInvite/missions")).AsArray().Select(m => (int)m!["currCnt"]!));
        Assert.Equal(20, (int)(await host.Post("/friends/zundInvite/missions/1", ("option", "")))["cash"]!);
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/friends/zundInvite/missions/1", ("option", ""))).Code);
    }
}
