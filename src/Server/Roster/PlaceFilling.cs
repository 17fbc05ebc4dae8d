namespace Server;

/// <summary>A kind of place in a line-up: how many there are and who can take one.</summary>
readonly record struct Slot(string Pos, int Count, Func<Card, bool> Fits)
{
    public static readonly Slot[] Field =
    [
        Defender("C", Position.C, 1), Defender("B1", Position.B1, 1), Defender("B2", Position.B2, 1), Defender("B3", Position.B3, 1), Defender("SS", Position.SS, 1), Defender("OF", Position.OF, 3),
        new("DH", 1, c => !c.IsPitcher),
    ];
    public static readonly Slot[] Staff =
    [
        new("SP", 5, c => c.Season.Position == Position.SP), new("RP", 4, c => c.Season.Position is Position.RP or Position.CP), new("CP", 1, c => c.Season.Position is Position.RP or Position.CP),
    ];

    static Slot Defender(string pos, Position place, int count) => new(pos, count, c => !c.IsPitcher && c.Defence[(int)place] > 0);
}

/// <summary>
/// Fills the field or the staff with the highest sum of worths: one card for each person, and no more of a kind than its limit.
/// Person by person it keeps the best way to each state. That is a number whose figures tell how many places of each kind are taken,
/// how many cards fall under each limit and how many are counted, as those of a time tell hours, minutes and seconds.
/// </summary>
sealed class PlaceFilling
{
    const int unit = 10000;                                 // a point of overall outweighs all that decides between equals

    /// <summary>One more of its kind adds the step to the state; where it is full, none more fits in.</summary>
    readonly record struct Figure(int Step, bool[] IsFull);

    readonly record struct Choice(Card Card, int Slot, int Gain, int Step, bool[] IsTaken, bool[] IsOver);

    readonly Slot[] slots;
    readonly Figure[] figures;
    readonly Choice[][] people;
    readonly int[] best;                                    // by state: the highest gain, or -1 where no way leads
    readonly sbyte[][] ways;                                // by person and state: which of his choices led there, from 1; 0 for none

    PlaceFilling(IReadOnlyList<(Card Card, int Worth)> cards, Slot[] slots, KindLimit[] limits, Func<Card, Slot, int>? taste, Func<Card, bool> counts)
    {
        this.slots = slots;
        var side = cards.Select(c => c.Card).Where(c => c.IsPitcher == (slots == Slot.Staff)).ToList();
        var tight = limits.Where(l => l.Pitchers == (slots == Slot.Staff) && l.Count(side) > l.Most).ToArray();         // the others can't be exceeded
        int places = slots.Sum(s => s.Count);
        figures = Figures([.. slots.Select(s => s.Count), .. tight.Select(l => l.Most), Math.Min(places, side.Count(counts))], out int states);

        var none = new bool[states];
        var ranked = cards.OrderByDescending(c => c.Worth).Select(c => (c.Card, c.Worth, Limit: Array.FindIndex(tight, l => l.Kinds.Contains(c.Card.Kind)), Counts: counts(c.Card))).ToList();
        // Nobody below as many others as there are places is needed anywhere.
        IEnumerable<(Card Card, int Worth, int Limit, bool Counts)> Needed(Slot slot) =>
            ranked.Where(c => slot.Fits(c.Card)).GroupBy(c => (c.Limit, c.Counts)).SelectMany(alike => alike.DistinctBy(c => c.Card.Season.Person).Take(places));
        var choices = slots.SelectMany((slot, no) => Needed(slot).Select(c =>
        {
            var (place, limit) = (figures[no], c.Limit < 0 ? new(0, none) : figures[slots.Length + c.Limit]);
            return new Choice(c.Card, no, c.Worth * unit + (taste?.Invoke(c.Card, slot) ?? 0), place.Step + limit.Step + (c.Counts ? figures[^1].Step : 0), place.IsFull, limit.IsFull);
        }));
        people = [.. choices.GroupBy(c => c.Card.Season.Person).Select(p => p.ToArray())];

        best = new int[states];
        best.AsSpan(1).Fill(-1);
        ways = Array.ConvertAll(people, Place);
    }

    /// <summary>The best way; none when places stay empty.</summary>
    public static List<Card>[]? Best(IReadOnlyList<(Card Card, int Worth)> cards, Slot[] slots, KindLimit[] limits, Func<Card, Slot, int>? taste = null) =>
        BestOfEachCount(cards, slots, limits, taste, _ => false).FirstOrDefault();

    /// <summary>The best way with each number of cards that are counted.</summary>
    public static List<List<Card>[]> BestOfEachCount(IReadOnlyList<(Card Card, int Worth)> cards, Slot[] slots, KindLimit[] limits, Func<Card, Slot, int>? taste, Func<Card, bool> counts)
    {
        var filling = new PlaceFilling(cards, slots, limits, taste, counts);
        var (figures, best) = (filling.figures, filling.best);
        int round = figures[slots.Length].Step;             // the places are the first figures: in the last state of each round, all are taken
        var complete = Enumerable.Range(1, best.Length / round).Select(no => no * round - 1).Where(s => best[s] >= 0);
        return [.. complete.GroupBy(s => s / figures[^1].Step).Select(same => filling.Chosen(same.MaxBy(s => best[s])))];
    }

    static Figure[] Figures(int[] most, out int states)
    {
        var steps = new int[most.Length];
        states = 1;
        for (int i = 0; i < most.Length; i++) (steps[i], states) = (states, states * (most[i] + 1));
        int all = states;
        return [.. steps.Select((step, i) => new Figure(step, [.. Enumerable.Range(0, all).Select(state => state / step % (most[i] + 1) == most[i])]))];
    }

    // From every state that those before him have led to, he takes one of his places or none.
    sbyte[] Place(Choice[] choices)
    {
        var (before, way) = ((int[])best.Clone(), new sbyte[best.Length]);
        for (int no = 0; no < choices.Length; no++)
        {
            var (_, _, gain, step, isTaken, isOver) = choices[no];
            for (int state = 0; state < before.Length - step; state++)
            {
                if (before[state] < 0 || before[state] + gain <= best[state + step] || isTaken[state] || isOver[state]) continue;
                (best[state + step], way[state + step]) = (before[state] + gain, (sbyte)(no + 1));
            }
        }
        return way;
    }

    // Back from the last person to the first.
    List<Card>[] Chosen(int state)
    {
        var chosen = slots.Select(_ => new List<Card>()).ToArray();
        for (int p = people.Length - 1; p >= 0; p--)
        {
            if (ways[p][state] == 0) continue;
            var choice = people[p][ways[p][state] - 1];
            chosen[choice.Slot].Add(choice.Card);
            state -= choice.Step;
        }
        return chosen;
    }
}
