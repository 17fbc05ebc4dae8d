namespace Server;

// The automatic line-up.
public sealed partial class Club
{
    const int Certain = 1000, OwnPlace = 15, Bench = 5;

    static readonly (string Pos, Position Defence)[] field =
    [
        ("C", Position.C), ("SS", Position.SS), ("B2", Position.B2), ("B3", Position.B3), ("CF", Position.OF), ("B1", Position.B1), ("LF", Position.OF), ("RF", Position.OF),
    ];

    /// <summary>Puts the best cards in the field and on the mound. Core players always play.</summary>
    public void LineUp()
    {
        var cards = Lineup.Cards.Select(c => (Card: World.Find(c.Id)!, Overall: Growth.Overall(World.Find(c.Id)!, c) + (Lineup.Core.Contains(c.Id) ? Certain : 0)))
            .OrderByDescending(c => c.Overall).ThenBy(c => c.Card.Id).ToList();
        var people = new HashSet<Person>();
        List<int> Pitchers(int count, params Position[] positions)
        {
            var chosen = new List<int>();
            foreach (var position in positions)
                foreach (var (card, _) in cards)
                    if (chosen.Count < count && card.Season.Position == position && people.Add(card.Season.Person)) chosen.Add(card.Id);
            return chosen;
        }
        Lineup.Starters = Pitchers(5, Position.SP, Position.RP);
        Lineup.Closers = Pitchers(1, Position.CP, Position.RP);
        Lineup.Relievers = Pitchers(4, Position.RP, Position.CP, Position.SP);

        var nine = new List<(string Pos, Card Card)>();
        foreach (var (pos, place) in field)
        {
            // His own place first, then whoever can stand there. A core player waits for his own.
            var (card, _) = cards.Where(c => !c.Card.IsPitcher && c.Card.Defence[(int)place] > 0 && !people.Contains(c.Card.Season.Person))
                .OrderByDescending(c => c.Card.Season.Position == place ? c.Overall + OwnPlace : c.Overall >= Certain ? 0 : c.Overall).FirstOrDefault();
            if (card is null) continue;
            people.Add(card.Season.Person);
            nine.Add((pos, card));
        }
        if (cards.Find(c => !c.Card.IsPitcher && !people.Contains(c.Card.Season.Person)) is { Card: { } hitter })
        {
            people.Add(hitter.Season.Person);
            nine.Add(("DH", hitter));
        }
        Lineup.Startings = [.. Order(nine).Select(n => new Place(n.Pos, n.Card.Id))];
        FillBench();
    }

    /// <summary>The best of the other fielders wait for their turn at bat, but for the one in free agent talks. Only the games know this list: in the club's eyes they are free.</summary>
    internal void FillBench()
    {
        var invited = FreeAgents.Invited(this);
        var people = Lineup.First.Where(id => id != 0).Select(id => World.Find(id)!.Season.Person).ToHashSet();
        Lineup.Backups = [.. Lineup.Cards.Select(c => (Card: World.Find(c.Id)!, Own: c)).Where(c => !c.Card.IsPitcher && c.Own != invited).OrderByDescending(c => Growth.Overall(c.Card, c.Own)).ThenBy(c => c.Card.Id)
            .Where(c => people.Add(c.Card.Season.Person)).Take(Bench).Select(c => c.Card.Id)];
    }

    // Two who get on base, three who bring them home, then the rest.
    internal static IEnumerable<(string Pos, Card Card)> Order(List<(string Pos, Card Card)> nine)
    {
        var first = nine.OrderByDescending(n => n.Card.Ratings[0] + n.Card.Ratings[2] + 2 * n.Card.Ratings[3] - n.Card.Ratings[1]).Take(2).ToList();
        var middle = nine.Except(first).OrderByDescending(n => 2 * n.Card.Ratings[1] + n.Card.Ratings[0]).Take(3).ToList();
        return first.Concat(middle).Concat(nine.Except(first).Except(middle).OrderByDescending(n => n.Card.Overall));
    }
}
