using Server;

namespace Tests;

public sealed class TradeOddsTests : SceneTest
{
    static TeamPlayer Card(char letter, int cost) => new() { playerType = KivUtils.GetPlayerType($"{letter}"), cost = cost };

    // The cards as letter and cost; the rows as letter, least and highest overall, and percent.
    [Theory]
    [InlineData("N4 N4", "", "N60-64 30, N65-69 69, S60-64 1")]
    [InlineData("N4 N4", "ap", "N60-64 25, N65-69 69, S60-64 6")]
    [InlineData("N4 N4", "cash", "N60-64 17, N65-69 69, S60-64 14")]
    [InlineData("N4 N4", "ap cash", "N60-64 12, N65-69 69, S60-64 19")]
    [InlineData("N6 N6 N6 N6", "", "N75-79 30, N80-89 69, S75-79 1")]
    [InlineData("N9 N9 N9 N9", "", "N80-89 31, S80-89 69")]
    [InlineData("S5 N4", "", "N60-64 24, S60-64 5, S65-69 71")]
    [InlineData("S5 N4", "ap cash", "S65-69 100")]
    [InlineData("S8 S8", "", "N80-89 10, S80-89 80, M70-89 10")]
    [InlineData("S8 S8", "cash", "N80-89 2, S80-89 80, M70-89 18")]
    [InlineData("M8 N4", "", "S80-89 50, M70-89 50")]
    [InlineData("M8 N4", "ap", "S80-89 50, M70-89 50")]
    [InlineData("M8 N4", "cash", "S80-89 30, M70-89 70")]
    [InlineData("M8 M8", "", "M70-89 100")]
    [InlineData("N1 N5", "ap", "N60-64 23, N65-69 57, S60-64 20")]
    [InlineData("N8 S9", "cash", "N80-89 2, S80-89 78, M70-89 20")]
    [InlineData("J2 J2 J2 J2", "", "J50-54 100")]
    [InlineData("C2 C2 A2 A2", "", "C70-74 55, A50-54 45")]
    [InlineData("J2 J2 J2 N4", "", "")]
    [InlineData("U8 N4 N4", "", "")]
    [InlineData("N4", "", "")]
    public void The_client_tells_what_a_trade_may_bring(string cards, string boosts, string rows)
    {
        var offered = cards.Split(' ').Select(c => Card(c[0], c[1] - '0')).ToList();
        var told = TradeScriptEngine.Instance.getProb(offered, boosts.Contains("ap"), boosts.Contains("cash"), false);
        var letters = "NJSMPAALFCUV";
        Assert.Equal(rows, string.Join(", ", told.Select(r => $"{letters[(int)r.type]}{r.minOverall}-{r.maxOverall} {r.prob}")));
    }

    [Fact]
    public void A_million_trades_bring_what_the_client_tells()
    {
        const int trades = 1_000_000;
        var host = Finish(Task.Run(() => ServerHost.WithClub()));
        host.Server.With(host.Club, club =>
        {
            Card Any(CardKind kind, int cost) => club.World.Cards(kind).First(c => cost == 0 || c.Cost == cost);
            Card[][] offers =
            [
                [Any(CardKind.Normal, 4), Any(CardKind.Normal, 5)], [Any(CardKind.Normal, 8), Any(CardKind.Normal, 8), Any(CardKind.Normal, 7)], [Any(CardKind.Special, 5), Any(CardKind.Normal, 4)],
                [Any(CardKind.Special, 8), Any(CardKind.Special, 9)], [Any(CardKind.Monster, 8), Any(CardKind.Normal, 4)], [.. Enumerable.Repeat(Any(CardKind.Season, 0), 4)],
                [Any(CardKind.Classic, 0), Any(CardKind.Franchise, 0), Any(CardKind.Franchise, 0), Any(CardKind.Franchise, 0)], [.. Enumerable.Repeat(Any(CardKind.Ultimate, 0), 4)],
            ];
            var clubs = club.World.Clubs.Keys.ToHashSet();
            foreach (var (offered, useBoosts) in offers.SelectMany(o => new[] { (o, false), (o, true) }))
            {
                int draws = trades / offers.Length / 2;
                var forecast = Trading.Forecast(offered, useBoosts, useBoosts);
                var told = TradeScriptEngine.Instance.getProb([.. offered.Select(c => Card(c.Letter, c.Cost))], useBoosts, useBoosts, false);
                var drawn = Enumerable.Range(0, draws).Select(_ => Trading.Draw(club, forecast, offered, clubs)).CountBy(c => (c.Letter, c.Overall)).ToList();
                foreach (var kind in told.GroupBy(r => r.type))
                {
                    var own = drawn.Where(d => KivUtils.GetPlayerType($"{d.Key.Letter}") == kind.Key).ToList();
                    ScoutingTests.Agree($"{offered.Length} cards, {kind.Key}", kind.Sum(r => r.prob), own.Sum(d => d.Value), draws);
                    if (kind.Key == PlayerType.NORMAL) foreach (var row in kind)
                        ScoutingTests.Agree($"{kind.Key} {row.minOverall}", row.prob, own.Where(d => d.Key.Overall >= row.minOverall && d.Key.Overall <= row.maxOverall).Sum(d => d.Value), draws);
                    Assert.All(own, d => Assert.True(d.Key.Overall >= kind.Min(r => r.minOverall)));
                }
            }
            return true;
        });
        Finish(Task.Run(() => host.DisposeAsync().AsTask()));
    }
}
