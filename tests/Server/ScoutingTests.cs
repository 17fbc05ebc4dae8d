using Server;

namespace Tests;

public class ScoutingTests
{
    const int draws = 100_000;

    // Five standard deviations: with a fixed seed this never fails by chance, and a tenth of a percent too much is seen.
    static void Agree(string what, double percent, int count, int of)
    {
        double share = percent / 100, spread = Math.Sqrt(of * share * (1 - share));
        Assert.True(Math.Abs(count - of * share) <= 5 * spread + 1e-6 * of, $"{what}: {percent} % of {of} is not {count}");
    }

    static void Agree(string what, Dictionary<string, double> odds, IEnumerable<Card> cards)
    {
        var counts = cards.CountBy(c => $"{c.Letter}").ToDictionary();
        double all = odds.Values.Sum();
        foreach (var (letter, chance) in odds) Agree($"{what} {letter}", chance * 100 / all, counts.GetValueOrDefault(letter), counts.Values.Sum());
        Assert.Empty(counts.Keys.Except(odds.Keys));
    }

    [Fact]
    public async Task Packs_reports_drafts_and_auctions_hold_what_their_odds_say()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            foreach (var item in club.Tables.Item.Values.Where(i => i.Draw is not null))
            {
                var choice = item.Draw!.option switch { "" => "", "DIVISION_CODE" => "AL_E", _ => "BAL" };
                Agree(item.Code, item.Draw.odds, Enumerable.Range(0, draws).Select(_ => club.Draw(item.Draw, choice)));
            }
            var reports = club.Tables.Read<ReportTable>("reports");
            foreach (var (name, rule) in reports.Lists)
            {
                var (draw, sheet) = (rule.For(club.Profile.Grade), new ReportSheet());
                Agree(name, draw.odds, Enumerable.Range(0, draws / 4).SelectMany(_ =>
                {
                    sheet.Fill(club, draw, 4, 100);
                    Assert.Equal(4, sheet.Names.DistinctBy(n => n.Card).Count());
                    return sheet.Names.ConvertAll(n => club.World.Find(n.Card)!);
                }));
            }
            var draft = club.Tables.Read<Drafts.Table>("draft");
            foreach (var pack in draft.Packs)
                Agree(pack.PackCode, draft.Odds, Enumerable.Range(0, draws / 10).SelectMany(_ => Drafts.Draw(club, pack)).Select(c => club.World.Find(c)!));
            return true;
        });
    }

    [Theory, InlineData(70), InlineData(85), InlineData(100), InlineData(121)]
    public async Task A_bid_wins_as_often_as_rivals_think_less_of_the_player(int percent)
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            var rules = club.Tables.Read<Auctions.Table>("auctions").Rivals;
            var (low, usual, high) = (rules.OfContract[0], rules.OfContract[1], rules.OfContract[2]);
            // How likely one rival stays below the bid; both halves are even.
            double Below(int bid) => .5 * Math.Clamp((bid - low + 1) / (usual - low + 1.0), 0, 1) + .5 * Math.Clamp((bid - usual + 1) / (high - usual + 1.0), 0, 1);
            double expected = Enumerable.Range(rules.Clubs[0], rules.Clubs[1] - rules.Clubs[0] + 1).Average(n => Math.Pow(Below(percent), n));
            var card = club.World.Cards(CardKind.Monster)[0];
            int won = 0;
            for (int i = 0; i < draws; i++)
            {
                var lot = Auctions.NewLot(club, card, 1, 0, 1000);
                (lot.Mine, lot.Top, lot.Leader) = (lot.Contract * percent / 100, lot.Contract * percent / 100, 0);
                Auctions.Hammer(lot);
                if (Auctions.Won(lot)) won++;
            }
            Agree($"bid of {percent} %", expected * 100, won, draws);
            return true;
        });
    }
}
