using System.Text.Json.Nodes;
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

    static async Task Play(ServerHost host)
    {
        host.Server.With(host.Club, club => club.Purse.Energy.Count = 20);
        await host.Post("/leagues/@current/play", ("playForce", "true"));
        await host.Get("/leagues/@current");
    }

    [Fact]
    public async Task A_season_is_told_without_a_sentence_twice_and_with_the_figures_of_its_table()
    {
        await using var host = await InSeason();
        var texts = new Dictionary<int, string>();
        for (int game = 0; game < 26; game++)
        {
            await Play(host);
            var feeds = (await host.Get("/feeds"))["feeds"]!.AsArray();
            var (row, streak) = host.Server.With(host.Club, club => (club.Part<LeagueSeason>().Find(club.Id), LeagueStory.Streak(club.Part<LeagueSeason>(), club.Id)));
            var compared = feeds[0]!["data"]!;
            var own = compared["home"]!["teamName"]!.ToString() == "Lanterns" ? compared["home"]! : compared["away"]!;
            Assert.Equal((row.Wins, row.Losses, row.Rank), ((int)own["winCnt"]!, (int)own["loseCnt"]!, (int)own["rank"]!));
            foreach (var feed in feeds.Skip(1))
            {
                if (!texts.TryAdd((int)feed!["feedNo"]!, $"{feed["msg"]}")) continue;
                if ($"{feed["msg"]}".Contains(" in a row") && Math.Abs(streak) > 2) Assert.Contains($"{Math.Abs(streak)}", $"{feed["msg"]}");
            }
        }
        Assert.True(texts.Count > 26 * 2);
        Assert.Equal(texts.Count, texts.Values.Distinct().Count());
        Assert.DoesNotContain(texts.Values, t => t.Contains('{') || t == "");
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
    }

    [Fact]
    public async Task Strategy_is_felt_in_the_games()
    {
        await using var host = await ServerHost.WithClub();
        (int Homers, int Hits, int Steals, int Runs) Season(int step) => host.Server.With(host.Club, club =>
        {
            foreach (var own in club.Lineup.Cards) own.Strategy = [step, 3, step, 3, 3, 3];
            var lines = Enumerable.Range(0, 300).Select(i => new BallGame(club, club.Server.Clubs.Get(100), (uint)i * 7919)).SelectMany(g => g.Home.Fielders).Select(p => p.Line).ToList();
            return (lines.Sum(l => l.batHr), lines.Sum(l => l.batHit), lines.Sum(l => l.batSb), lines.Sum(l => l.batR));
        });
        var (careful, bold) = (Season(1), Season(5));
        Assert.True(bold.Homers > careful.Homers * 1.2, $"{careful} {bold}");
        Assert.True(careful.Hits > bold.Hits * 1.05, $"{careful} {bold}");
        Assert.InRange((double)bold.Runs / careful.Runs, .85, 1.2);
        Assert.True(bold.Steals > careful.Steals * 1.3, $"{careful} {bold}");
    }

    [Theory]
    [InlineData("   ", "INVALID_TEAM_NAME_LENGTH")]
    [InlineData("\u3164\u3164\u3164", "FORBIDDEN_WORD")]
    [InlineData("\U0001F989\U0001F989", "FORBIDDEN_WORD")]
    public async Task A_name_that_nobody_can_read_costs_nothing(string name, string code)
    {
        await using var host = await ServerHost.WithClub();
        Assert.Equal(code, (await host.Refused("/teams/@me/teamName", ("teamName", name))).Code);
        Assert.Equal("INVALID_TEAM_NAME_LENGTH", (await host.Refused("/teams/@me/teamName", ("teamName", new('A', 500)))).Code);
        Assert.Equal((70, "Lanterns"), host.Server.With(host.Club, club => (club.Count(Good.Cash), club.Profile.Name)));
    }
}
