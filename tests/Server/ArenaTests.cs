using Server;

namespace Tests;

public class ArenaTests
{
    const int Hours = 96;

    /// <summary>A strong club when the next arena opens, whose rule is that of the number.</summary>
    static async Task<(ServerHost Host, int Arena)> Open(int kind, int like = 600)
    {
        var host = await ServerHost.WithClub();
        host.PlayLike(like);
        host.Server.With(host.Club, club => (club.Lineup.HighOverall, club.Purse.Energy.Count, club.Purse.Ticket.Count) = (1700, 1000, 1000));
        long length = Hours * 3_600_000L, next = host.Clock.Now / length + 1;
        while (next % 4 != kind) next++;
        host.Clock.Set(DateTimeOffset.FromUnixTimeMilliseconds(next * length));
        return (host, (int)next);
    }

    internal static async Task SetTeam(ServerHost host, int arena)
    {
        var roster = (await host.Get("/teams/@me"))["teamInfo"]!["teamRoster"]!;
        string Ids(string name) => string.Concat(roster[name]!.AsArray().Select(id => $"{id},"));
        await host.Post($"/arena/{arena}/roster", ("startings", string.Concat(roster["startings"]!.AsArray().Select(s => $"{s!["pos"]}:{s["playerId"]},"))),
            ("spIds", Ids("spIds")), ("rpIds", Ids("rpIds")), ("cpIds", Ids("cpIds")));
    }

    [Fact]
    public async Task A_run_ends_with_the_lives_or_the_last_round_and_each_win_pays_once()
    {
        var (host, arena) = await Open(kind: 0);
        await using var _ = host;
        Assert.Equal("CANNOT_JOIN_ARENA", (await host.Refused($"/arena/{arena}/join")).Code);
        host.Clock.Advance(TimeSpan.FromHours(6));
        Assert.Equal("INVALID_ROSTER", (await host.Refused($"/arena/{arena}/join")).Code);
        await SetTeam(host, arena);
        for (int sent = 0; sent < 2; sent++) await host.Post($"/arena/{arena}/join");           // the first answer may be lost
        // A bad day in the league is none here.
        int grown = host.Server.With(host.Club, club =>
        {
            foreach (var own in club.Lineup.Cards) (own.Feeling, own.Tiredness) = ("B2", 100);
            return club.Lineup.First.Sum(id => Growth.Overall(club.World.Find(id)!, club.Lineup.Find(id)!));
        });
        Assert.Equal(grown, (int)(await host.Get($"/arena/{arena}"))["myTeamNameCard"]!["overall"]!);
        Assert.Equal("CANNOT_PLAY_ARENA", (await host.Refused($"/arena/{arena}/play", ("refillableCode", "E"))).Code);
        host.Clock.Advance(TimeSpan.FromHours(18));

        int wins = 0, losses = 0;
        while (wins < 7 && losses < 3)
        {
            var before = await host.Get($"/arena/{arena}");
            Assert.Equal(3 - losses, (int)before["currLifeCnt"]!);
            var (other, starter) = ((int)before["otherTeamNameCard"]!["teamId"]!, (int)before["maches"]![0]!["spNo"]!);
            var promised = (await host.Get($"/arena/{arena}/roster/{other}"))["spIds"]![starter]!;
            Assert.Equal(starter, (int)(await host.Get($"/arena/{arena}/roster/{host.Club}"))["nextSpNo"]!);
            await host.Post($"/arena/{arena}/play", ("refillableCode", "T"), ("arenaCardCode", wins + losses == 0 ? "RALLY" : ""));
            await host.Crash();
            var game = (await host.Get($"/arena/{arena}/result"))["gameResult"]!;
            Assert.Equal((int)promised, (int)game["awayPitcherIds"]![0]!);
            if ((string)game["winStatus"]! == "LOSE")
            {
                losses++;
                continue;
            }
            wins++;
            Assert.NotEmpty((await host.Post($"/arena/{arena}/reward"))["reward"]!.AsObject());
            Assert.Equal("ALREADY_RECV_REWARD", (await host.Refused($"/arena/{arena}/reward")).Code);
            // The next round opens hours later.
            if (wins < 7 && wins * 8 > (await Played(host, arena)).TotalHours) Assert.Equal("CANNOT_PLAY_ARENA", (await host.Refused($"/arena/{arena}/play", ("refillableCode", "E"))).Code);
            host.Clock.Advance(TimeSpan.FromHours(8));
        }
        Assert.Equal("CANNOT_PLAY_ARENA", (await host.Refused($"/arena/{arena}/play", ("refillableCode", "E"))).Code);
    }

    static async Task<TimeSpan> Played(ServerHost host, int arena) =>
        TimeSpan.FromMilliseconds(host.Clock.Now - (long)(await host.Get($"/arena/{arena}"))["arena"]!["startTime"]!) - TimeSpan.FromHours(24);

    [Fact]
    public async Task Its_team_keeps_to_the_rules_and_stays_with_the_club()
    {
        var (host, arena) = await Open(kind: 2, like: 240);
        await using var _ = host;
        host.Clock.Advance(TimeSpan.FromHours(6));
        var rule = (await host.Get($"/arena/{arena}"))["deckConditions"]![0]!;
        Assert.Equal(("M", "LE", 3), ((string)rule["playerCondition"]!["playerType"]!, (string)rule["compOperator"]!, (int)rule["cnt"]!));
        await SetTeam(host, arena);
        Assert.Empty((await host.Get("/arena"))["protectedPlayers"]!.AsArray());               // who only looks at his team isn't in yet
        await host.Post($"/arena/{arena}/join");
        int held = (int)(await host.Get("/arena"))["protectedPlayers"]![0]!["playerIds"]![0]!;
        host.Server.With(host.Club, club =>
        {
            // He plays nowhere else now.
            club.Lineup.Startings.RemoveAll(s => s.Card == held);
            club.Lineup.Core = [0, 0];
            Assert.Throws<Refusal>(() => club.Release(held));
            return 0;
        });
        host.Clock.Advance(TimeSpan.FromHours(78));         // the games are over, the arena isn't
        host.Server.With(host.Club, club =>
        {
            club.Release(held);
            return 0;
        });
        Assert.Contains((await host.Get($"/arena/{arena}/roster/{host.Club}"))["players"]!.AsArray(), p => (int)p!["playerId"]! == held);
        host.Clock.Advance(TimeSpan.FromHours(12));
        Assert.Empty((await host.Get("/arena"))["protectedPlayers"]!.AsArray());
    }

    [Theory, InlineData("AL", "", 15), InlineData("", "M", 3)]
    public async Task An_opponent_keeps_to_the_rules_too(string league, string type, int count)
    {
        const int other = 571;              // most of its cards are monsters
        var (host, arena) = await Open(kind: 0);
        await using var _ = host;
        await host.Get($"/arena/{arena}");
        host.Server.With(host.Club, club => club.Part<ArenaRun>().Rules = [new() { League = league, PlayerType = type, Count = count, IsLimit = type != "" }]);
        var roster = await host.Get($"/arena/{arena}/roster/{other}");
        var first = roster["startings"]!.AsArray().Select(s => (int)s!["playerId"]!).Concat(new[] { "spIds", "rpIds", "cpIds" }.SelectMany(name => roster[name]!.AsArray().Select(id => (int)id!)));
        var cards = host.Server.With(host.Club, club => first.Select(id => club.World.Find(id)!).ToList());
        Assert.Equal(Lineup.Places, cards.DistinctBy(c => c.Season.Person).Count());
        Assert.Equal(count, cards.Count(c => type == "" ? c.Season.Club.League == league : c.Kind == CardKind.Monster));
    }
}
