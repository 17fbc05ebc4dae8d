namespace Server;

/// <summary>
/// Gives those who were chosen their places in a line-up. Whoever stays keeps his place in the batting order and on the staff.
/// </summary>
static class LineupOrder
{
    /// <summary>Takes the chosen by kind of place; the strength decides who of the new starters pitches first.</summary>
    public static void Arrange(Lineup lineup, List<Card>[] fielders, List<Card>[] pitchers, Func<Card, int> strength)
    {
        lineup.Startings = BattingOrder(lineup, Positions(lineup, fielders), [.. fielders.SelectMany(c => c)]);
        PutCloserLast(lineup, pitchers[1], pitchers[2]);
        lineup.Starters = Rotation(lineup, pitchers[0], strength);
        lineup.Relievers = Keep(lineup.Relievers, pitchers[1].Select(c => c.Id));
        lineup.Closers = Keep(lineup.Closers, pitchers[2].Select(c => c.Id));
    }

    // Where each card plays; in the outfield, whoever stays keeps his side.
    static Dictionary<int, string> Positions(Lineup lineup, List<Card>[] fielders)
    {
        var positions = new Dictionary<int, string>();
        foreach (var (slot, cards) in Slot.Field.Zip(fielders))
        {
            var free = slot.Pos == "OF" ? new List<string> { "CF", "LF", "RF" } : [slot.Pos];
            foreach (var card in cards)
                if (lineup.Startings.Find(s => s.Card == card.Id).Pos is { } pos && free.Remove(pos)) positions[card.Id] = pos;
            foreach (var card in cards.Where(c => !positions.ContainsKey(c.Id)).ToList())
            {
                positions[card.Id] = free[0];
                free.RemoveAt(0);
            }
        }
        return positions;
    }

    // A newcomer bats where he whom he replaces in the field did, unless his bat belongs to another group of the order: then he changes places with somebody there.
    static List<Place> BattingOrder(Lineup lineup, Dictionary<int, string> positions, List<Card> nine)
    {
        var before = lineup.Startings.ConvertAll(s => s.Card);
        var order = Keep(before, positions.Keys.OrderBy(id => lineup.Startings.FindIndex(s => s.Pos == positions[id])));
        var belongs = Club.Order([.. nine.Select(c => (positions[c.Id], c))]).Select(n => n.Card.Id).ToList();
        foreach (int id in order.Except(before).ToList())
        {
            int now = order.IndexOf(id), own = belongs.IndexOf(id);
            if (Group(now) != Group(own)) (order[now], order[own]) = (order[own], id);
        }
        return order.ConvertAll(id => new Place(positions[id], id));

        static int Group(int place) => place < 2 ? 0 : place < 5 ? 1 : 2;              // as in Club.Order
    }

    // Of all who close games, the best one does.
    static void PutCloserLast(Lineup lineup, List<Card> relievers, List<Card> closers)
    {
        var best = relievers.Concat(closers).Where(c => c.Season.Position == Position.CP).MaxBy(c => Growth.Overall(c, lineup.Find(c.Id)!));
        if (best is not null && relievers.IndexOf(best) is >= 0 and var no) (relievers[no], closers[0]) = (closers[0], best);
    }

    // New starters pitch before the first who is weaker, as short matches begin with the first of them.
    static List<int> Rotation(Lineup lineup, List<Card> starters, Func<Card, int> strength)
    {
        var rotation = lineup.Starters.Select(id => starters.Find(c => c.Id == id)).OfType<Card>().ToList();
        foreach (var starter in starters.Except(rotation).OrderByDescending(strength).ToList())
            rotation.Insert(rotation.FindIndex(c => strength(c) < strength(starter)) is >= 0 and var place ? place : rotation.Count, starter);
        return rotation.ConvertAll(c => c.Id);
    }

    // Those who come take the places of those who go.
    static List<int> Keep(List<int> before, IEnumerable<int> chosen)
    {
        var all = chosen.ToList();
        var coming = new Queue<int>(all.Except(before));
        return [.. before.Select(id => all.Contains(id) ? id : coming.Dequeue()), .. coming];
    }
}
