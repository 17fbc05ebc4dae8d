/*
 * Plays through requests beside the usual screens: clans, classic series, daily matches,
 * invitations, card migration and a few other routes to rewards and lists. Each test starts a host
 * of its own and mixes requests with direct looks into the club through With. Typically a request
 * is refused first, then its condition is met, then it succeeds, and where it pays, a repetition
 * must not pay again. Crash in the middle of a story checks that the state was stored, and the
 * host's clock is moved on where the server needs time to find or play a match.
 */
using Server;

namespace Tests;

/// <summary>Requests that no screen sends today: each does what it says, once, and for those who may.</summary>
public sealed class SecondWayTests
{
    /// <summary>
    /// Takes host.Club anew at each call, so after a change of account it looks at the other club.
    /// </summary>
    static T With<T>(ServerHost host, Func<Club, T> look) => host.Server.With(host.Club, look);

    /// <summary>
    /// For requests that must fail: only the code of the refusal is of interest.
    /// </summary>
    static async Task<string> Code(ServerHost host, string command, params (string, string)[] form) => (await host.Refused(command, form)).Code;

    // Nobody wins against these.
    static int MakeStrong(ServerHost host) => With(host, club =>
    {
        // Set directly, as the tests need a certain win and not the way to it. With wants a
        // result, hence the 0.
        foreach (var card in club.Lineup.Cards) card.Training = [99, 99, 99, 99, 99];
        return 0;
    });

    /// <summary>
    /// The club goes from applicant to member to master, and each role opens requests that were
    /// refused before.
    /// </summary>
    [Fact]
    public async Task A_clan_is_introduced_looked_at_and_leads_a_match()
    {
        await using var host = await ServerHost.WithClub();
        var open = (await host.Get("/clans/recommends"))["recommends"]!.AsArray();
        // Only clans that don't take members at once keep an application waiting, so the others
        // are left out.
        foreach (var clan in open.Where(c => !(bool)c!["immediatelyJoinable"]!).Take(2)) await host.Post($"/clans/{clan!["clanId"]}/apply");
        Assert.Empty((await host.Post("/clans/@apply/cancelAll"))["waitInfos"]!.AsArray());
        // The empty answer above is the club's view. This looks through the clans themselves,
        // where a forgotten application could still be accepted.
        Assert.Equal(0, With(host, club => Clans.All(club.Server).Sum(c => c.Applicants.Count(a => a.Club == club.Id))));
        Assert.Equal("NOT_EXIST_CLAN_APPLICANT", await Code(host, "/clans/@apply/cancelAll"));
        Assert.Equal("NOT_EXIST_CLAN_TEAM", await Code(host, "/clan/game/play", ("playForce", "true")));

        await host.Post($"/clans/{open.First(c => (bool)c!["immediatelyJoinable"]!)!["clanId"]}/join");
        Assert.Equal("NOT_CLAN_MASTER", await Code(host, "/clan/intro", ("intro", "Owls at night")));
        // Promotes the member by hand, since only a master may change the intro.
        With(host, club => Clans.Own(club).Find(club.Id)!.Role = ClanMember.Master);
        Assert.Equal("INVALID_CLAN_INTRO_LENGTH", await Code(host, "/clan/intro", ("intro", new('a', 500))));
        await host.Post("/clan/intro", ("intro", "Owls at night"));
        var page = await host.Get("/clan");
        Assert.Equal("Owls at night", (string?)page["clan"]!["greeting"]);

        // Compared as text, so that the same content counts as equal although the nodes come from
        // two answers.
        Assert.Equal(page["activityInfo"]!.ToJsonString(), (await host.Get("/clan/activity")).ToJsonString());
        Assert.Equal(page["clanTeams"]!.AsArray().Count, (await host.Get("/clan/teamHistory"))["clanTeams"]!.AsArray().Count);
        Assert.False((bool)(await host.Get("/cvc/roster/info"))["teams"]!.AsArray().Single(t => (string?)t!["teamName"] == With(host, c => c.Profile.Name))!["existRoster"]!);
        Assert.Equal(page["clan"]!["clanName"]!.ToString(), (await host.Get("/clans/leaderboards"))["leaderboard"]!["myRank"]!["clanName"]!.ToString());

        // Adds up what the two matches should pay, 800 for a win and 300 for a loss: 1600, 1100 or
        // 600 in the end.
        int due = 0;
        for (int matches = 0; matches < 2; matches++)
        {
            Assert.Equal("MAIN", (string?)(await host.Get("/clan/game"))["type"]);
            await host.Post("/clan/game/play", ("playForce", "true"));
            // The opponent is found only after some time, so the clock has to move before the
            // match is read.
            host.Clock.Advance(TimeSpan.FromSeconds(3));
            var match = await host.Get("/clan/game");
            while (!(bool)match["finished"]!)
            {
                // The next game is that of the first own team without a result. Places count from
                // 1: if two teams have played, the index is 2 and the place 3.
                int place = 1 + match["myTeams"]!.AsArray().ToList().FindIndex(t => (string?)t!["winStatus"] == "");
                await host.Post($"/clan/game/teams/{place}");
                await host.Post("/clan/game/tactics/1");
                Assert.Equal("GAME_RESULT", (string?)(await host.Get("/clan/game"))["type"]);
                // The loop ends by this answer, so match must be replaced each time round.
                match = await host.Post("/clan/game/proceed");
            }
            // A finished match moves the points up or down. At 0 the line below would take it for
            // a loss.
            Assert.NotEqual(0, (int)match["pointDelta"]!);
            due += (int)match["pointDelta"]! > 0 ? 800 : 300;
            // One more step after the end leads back to the start, from where the second match can
            // begin.
            Assert.Equal("MAIN", (string?)(await host.Post("/clan/game/proceed"))["type"]);
        }
        Assert.Equal(due, (int)(await host.Get("/clanWar"))["pointReward"]!["reward"]!["ap"]!);
    }

    /// <summary>
    /// Stages open one after the other, a win pays once, and preparations are limited: two for
    /// stage 1 and one for stage 2 use them up.
    /// </summary>
    [Fact]
    public async Task A_classic_series_opens_stage_by_stage_and_pays_each_win_once()
    {
        await using var host = await ServerHost.WithClub();
        // Prepares a stage of series 1. With isRefill set to "true" it goes on past the limit, for
        // energy.
        async Task<JsonNode> Prepare(int stage, string isRefill = "false") => await host.Post($"/classic/stages/1/{stage}", ("isRefill", isRefill));
        var opponent = (await host.Get("/classic/stages/1"))["stages"]![0]!["otherTeam"]!;
        Assert.Equal((int)opponent["overall"]!, (int)(await host.Get("/classic/stages/1/1/roster"))["info"]!["overall"]!);
        Assert.Equal("NOT_AVAILABLE_CLASSIC", await Code(host, "/classic/stages/1/2", ("isRefill", "false")));
        Assert.Equal("NOT_AVAILABLE_CLASSIC", await Code(host, "/classic/play/1", ("useBufYN", "N")));

        Assert.Equal("READY", (string?)(await Prepare(1))["type"]);
        // Giving up leaves stage 1 open, but the preparation is spent, which counts further down.
        Assert.Equal("MAIN", (string?)(await host.Post("/classic/giveup"))["type"]);
        await Prepare(1);
        await host.Post("/classic/tactics/1");
        // The tactic is chosen before this restart and found again in the result below, so it must
        // have been stored with the prepared match.
        await host.Crash();
        // Has to come before the match is played, since the rest of the story needs a win.
        MakeStrong(host);
        int ap = With(host, club => club.Count(Good.Ap));
        Assert.Equal(1, (int)(await host.Post("/classic/play/2", ("useBufYN", "Y")))["spNo"]!);
        Assert.Equal(ap - 500, With(host, club => club.Count(Good.Ap)));
        // The result isn't fetched before the restart, so it must be kept until the reward is
        // taken.
        await host.Crash();
        var result = (await host.Get("/classic"))["gameResult"]!;
        Assert.Equal("WIN", (string?)result["winStatus"]);
        Assert.NotNull(result["homeTactic"]);
        Assert.Equal(1000, (int)(await host.Post("/classic/reward"))["reward"]!["ap"]!);
        Assert.Equal("CANNOT_RECV_REWARD", await Code(host, "/classic/reward"));
        // A stage that was won can't be prepared again, or its reward could be earned twice.
        Assert.Equal("NOT_AVAILABLE_CLASSIC", await Code(host, "/classic/stages/1/1", ("isRefill", "false")));

        await Prepare(2);
        await host.Post("/classic/giveup");
        // This would be the fourth preparation. The one below is the same request as a refill and
        // costs two energy.
        Assert.Equal("EXCEED_SC_PLAY_CNT", await Code(host, "/classic/stages/1/2", ("isRefill", "false")));
        int energy = With(host, club => club.Count(Good.Energy));
        await Prepare(2, "true");
        Assert.Equal(energy - 2, With(host, club => club.Count(Good.Energy)));
    }

    /// <summary>
    /// The type in the path decides what the match brings, and each row names the good to be
    /// counted.
    /// </summary>
    [Theory]
    [InlineData("ENERGY", "ENERGY_10")]
    [InlineData("TICKET", "TICKET_3")]
    public async Task The_match_of_the_day_is_found_by_what_it_brings(string type, string brings)
    {
        await using var host = await ServerHost.WithClub();
        MakeStrong(host);
        Assert.Equal("CREATING", (string?)(await host.Post($"/dailyCharge/{type}/@new", ("chargingType", type)))["status"]);
        // The match is still being created, and a second later the lobby lists exactly one.
        // Playing takes a second likewise.
        host.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.Single((await host.Get($"/dailyCharge/{type}/lobby"))["matches"]!.AsArray());
        await host.Post($"/dailyCharge/{type}/play", ("chargingType", type));
        host.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal("WIN", (string?)(await host.Get($"/dailyCharge/{type}/result"))["gameResult"]!["winStatus"]);
        Assert.Equal("REWARD", (string?)(await host.Get($"/dailyCharge/{type}/@current"))["status"]);
        int before = With(host, club => club.Count(brings));
        // The second request is answered without an error but must bring nothing, so the count
        // rises by one and not by two.
        for (int i = 0; i < 2; i++) await host.Post($"/dailyCharge/{type}/reward", ("chargingType", type));
        Assert.Equal(before + 1, With(host, club => club.Count(brings)));
        // Send is used because the code is read from the plain answer. CASH is no type of match
        // here.
        Assert.Equal("INVALID_REQUEST", (string?)(await host.Send("/dailyCharge/CASH/@current", null))["resultCode"]);
    }

    /// <summary>
    /// Two accounts share one host, and WithAccount and Be decide for whom the next requests speak.
    /// </summary>
    [Fact]
    public async Task A_new_club_tells_once_who_has_invited_it()
    {
        const string ann = "4711471147114711", bob = "4712471247124712";
        await using var host = await ServerHost.Start();
        int one = await FriendTests.WithAccount(host, ann);
        var code = (string)(await host.Get("/friends/invite"))["friendInvite"]!["inviteCode"]!;
        // Nobody can invite himself.
        Assert.Equal("INVALID_INVITE_CODE", await Code(host, "/friends/inviteCode", ("inviteCode", code)));
        Assert.Equal("CANNOT_RECV_REWARD", await Code(host, "/friends/rewards/1"));

        await FriendTests.WithAccount(host, bob);
        // A code short of its last character must not find the club by its beginning.
        Assert.Equal("INVALID_INVITE_CODE", await Code(host, "/friends/inviteCode", ("inviteCode", code[..^1])));
        await host.Post("/friends/inviteCode", ("inviteCode", code));
        Assert.Equal(one, (int)(await host.Get("/friends/facebookInvite"))["friends"]!.AsArray().Single()!["team"]!["teamId"]!);
        // Two ids parted by a comma count as two invitations.
        await host.Post("/friends/facebookInvite/log", ("inviteFbIds", "17,18"));
        Assert.Equal(2, (int)(await host.Get("/friends/facebookInvite"))["inviteCnt"]!);
        await host.Post($"/friends/{one}/remove");
        // The friend is gone, but the code stays used. Otherwise removing and entering him again
        // would earn the inviter further rewards.
        Assert.Equal("INVALID_INVITE_CODE", await Code(host, "/friends/inviteCode", ("inviteCode", code)));

        await FriendTests.Be(host, ann);
        Assert.True((bool)(await host.Get("/friends/invite"))["rewards"]![0]!["available"]!);
        Assert.Equal(20, (int)(await host.Post("/friends/rewards/1"))["cash"]!);
        Assert.Equal("CANNOT_RECV_REWARD", await Code(host, "/friends/rewards/1"));
    }

    /// <summary>
    /// Level and instruction go from the lesser card to the greater one of the same season, and the
    /// lesser card is used up.
    /// </summary>
    [Fact]
    public async Task What_a_player_has_learned_goes_over_to_his_greater_card()
    {
        await using var host = await ServerHost.WithClub();
        var (low, high, other) = With(host, club =>
        {
            // The club must own neither card, as Receive would otherwise raise the one it has and
            // not bring a new one.
            var monster = club.World.Cards(CardKind.Monster).First(c => c.Season.Has(CardKind.Special) && club.Lineup.Find(Card.IdOf(c.Season, CardKind.Special)) is null && club.Lineup.Find(c.Id) is null);
            int special = club.Receive(club.World.Find(Card.IdOf(monster.Season, CardKind.Special))!).Card.Id;
            (club.Own(special).Lv, club.Own(special).Instructed) = (12, [4, 3, 2, 1, 0]);
            return (special, club.Receive(monster).Card.Id, club.Lineup.Startings[0].Card);
        });
        Task<string> Refused(int to, int from) => Code(host, "/trade/migration", ("dstPlayerId", $"{to}"), ("srcPlayerId", $"{from}"));
        // Refused are the way down from the greater card, a card onto itself and a card of another
        // player.
        foreach (var (to, from) in new[] { (low, high), (high, high), (high, other) }) Assert.Equal("INVALID_REQUEST", await Refused(to, from));
        // A locked card can't be given away. It is unlocked again, as the real migration needs it.
        With(host, club => club.Own(low).Locked = true);
        Assert.Equal("PROTECTED_TEAM_PLAYER", await Refused(high, low));
        With(host, club => club.Own(low).Locked = false);
        Assert.Equal("MIGRATION", (string?)(await host.Post("/trade/migration", ("dstPlayerId", $"{high}"), ("srcPlayerId", $"{low}")))["playerGet"]!["type"]);
        await host.Crash();
        // After the restart the old card is gone and the new one has level 12. The instruction is
        // checked by its sum, 4 + 3 + 2 + 1 + 0 = 10.
        Assert.Equal((null, 12, 10), With(host, club => (club.Lineup.Find(low), club.Own(high).Lv, club.Own(high).Instructed.Sum())));
    }

    [Fact]
    public async Task Rewards_records_and_books_have_a_second_way()
    {
        await using var host = await ServerHost.WithClub();
        // The mission for clearing all others is passed over, since it can't be met by a single
        // action.
        var mission = With(host, club => MissionTable.Of(club).Newbie.First(m => !m.AllClear));
        Assert.Equal("CANNOT_RECV_REWARD", await Code(host, $"/missions/nuReward/{mission.MissionId}"));
        // Reports the action as often as the first level asks for, so that just this level can be
        // claimed.
        With(host, club => { club.Did(mission.Action, mission.Levels[0].Goal); return 0; });
        Assert.NotNull((await host.Post($"/missions/nuReward/{mission.MissionId}"))["reward"]!["reward"]);
        Assert.Equal(1, With(host, club => MissionBook.Of(club).NewbieTaken[mission.MissionId]));

        With(host, club => club.Pay(new Good("TRAIT_TH_HR_3", 3)));
        // An unknown direction is refused, and the three traits must still be there for the
        // upgrade below.
        Assert.Equal("INVALID_TRAIT_EXCHANGE", await Code(host, "/trait/exchange/sideways", ("itemAttrCodes", "TRAIT_TH_HR_3")));
        Assert.NotNull((await host.Post("/trait/exchange/upgrade", ("itemAttrCodes", "TRAIT_TH_HR_3,TRAIT_TH_HR_3,TRAIT_TH_HR_3")))["result"]);

        var month = await host.Get("/totalRank/months/@current?page=2");
        // Page 2 starts with rank 51, so a page holds 50 teams.
        Assert.Equal((2026, 5, 51), ((int)month["year"]!, (int)month["month"]!, (int)month["teams"]![0]!["rank"]!));
        // Without a year the album is that of the current season, 2026 by the host's clock.
        Assert.Equal((await host.Get("/previewScout/album/2026/SEA")).ToJsonString(), (await host.Get("/previewScout/album/SEA")).ToJsonString());
    }
}
