namespace Server;

/// <summary>
/// Proposes the line-up with the highest overall: what the cards are worth today and what their best deck adds. For given worths
/// no line-up within the rules is better; of the decks, the most promising are tried.
/// </summary>
static class LineupSearch
{
    const int decksTried = 5, mostFromDeck = 15, little = 5, unit = 10000;         // a point of overall outweighs all that decides between equals

    /// <summary>A kind of place: how many there are and who can take one.</summary>
    public readonly record struct Slot(string Pos, int Count, Func<Card, bool> Fits);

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

    /// <summary>The present line-up where nothing is better.</summary>
    public static Lineup Propose(Club club)
    {
        var proposal = Improve(club, club.Lineup);
        if (proposal.DeckGrade == "" || (proposal.DeckYear, proposal.DeckTeam) == (club.Lineup.DeckYear, club.Lineup.DeckTeam)) return proposal;
        // Once a new deck is in use, it bears more monsters; but then it has to be one that can be chosen.
        var more = Improve(club, proposal);
        return Deck.Read(more.DeckYear, more.DeckTeam, more.DeckGrade, Deck.FirstOf(more, club.World), int.MaxValue) is { Available: true } ? more : proposal;
    }

    static Lineup Improve(Club club, Lineup lineup)
    {
        var world = club.World;
        var limits = KindLimit.Of(club).ToArray();
        int monsters = Lineups.MostMonsters(club);
        var invited = FreeAgents.Invited(club);                 // nobody can bring him in meanwhile
        var team = new TeamBonus(lineup);
        var worths = lineup.Cards.Where(c => c != invited || lineup.First.Contains(c.Id)).Select(c => (Card: world.Find(c.Id)!, Worth: Worth(club, club.Lineup.Starters.Contains(c.Id) ? Fresh(c) : c, team))).ToDictionary(c => c.Card, c => c.Worth);
        int Total(IReadOnlyList<Card> first) => first.Sum(c => worths[c]) + Adds(DeckOf(first));

        var now = Deck.FirstOf(lineup, world);
        List<Card>[]? field = null, staff = null;
        int present = now.Sum(c => worths[c]) + Deck.BonusOf(lineup, world).Values.Sum(), best = Math.Max(present, Total(now));
        foreach (var bonus in Decks(worths))
        {
            var carriers = worths.Where(c => bonus.ContainsKey(c.Key.Id)).Select(c => (c.Key, c.Value)).ToList();
            if (carriers.Count >= Lineup.Places) Bear(carriers);                       // the highest grade needs all of them
            Bear([.. worths.Select(c => (c.Key, c.Value + bonus.GetValueOrDefault(c.Key.Id)))]);
            // A grade may be worth several weaker players at once: so many of the deck's among the fielders, and so many among the pitchers.
            if (bonus.Count == 0) continue;
            var all = worths.Select(c => (c.Key, c.Value)).ToList();
            var (fields, staffs) = (Sides(Field), Sides(Staff));
            foreach (var sameGrade in fields.SelectMany(_ => staffs, (f, p) => (Fielders: f, Pitchers: p)).GroupBy(t => t.Fielders.Count + t.Pitchers.Count))
            {
                var (fielders, pitchers) = sameGrade.MaxBy(t => t.Fielders.Worth + t.Pitchers.Worth);
                Weigh(fielders.Cards, pitchers.Cards);
            }

            List<(List<Card>[] Cards, int Count, int Worth)> Sides(Slot[] slots) => Fills(all, slots, limits, Taste, bonus.ContainsKey)
                .ConvertAll(side => (side, side.Sum(s => s.Count(c => bonus.ContainsKey(c.Id))), side.Sum(s => s.Sum(c => worths[c]))));
        }

        if (now.Count == Lineup.Places)
        {
            // From the present line-up a single change may lead further than from what the search has found.
            var found = (field, staff, best);
            (field, staff, best) = (null, null, Math.Max(present, Total(now)));
            Polish();
            if (found.field is not null)
            {
                var near = (field, staff, best);
                (field, staff, best) = found;
                Polish();
                if (near.best >= best) (field, staff, best) = near;
            }
        }
        var proposal = new Lineup
        {
            Cards = lineup.Cards, NextStarter = lineup.NextStarter, Limit = lineup.Limit, Core = lineup.Core, HighOverall = lineup.HighOverall, Startings = [.. lineup.Startings],
            Starters = [.. lineup.Starters], Relievers = [.. lineup.Relievers], Closers = [.. lineup.Closers], Equipment = lineup.Equipment,
            DeckYear = lineup.DeckYear, DeckTeam = lineup.DeckTeam, DeckGrade = lineup.DeckGrade,
        };
        if (field is not null && staff is not null)
        {
            var bonus = DeckOf([.. field.Concat(staff).SelectMany(c => c)])?.Bonus;
            Arrange(proposal, Fill([.. field.SelectMany(c => c).Select(c => (c, 1))], Field, [], Defence) ?? field, staff, c => worths[c] + (bonus?.GetValueOrDefault(c.Id) ?? 0));
        }
        if (best > present)
        {
            var deck = DeckOf(Deck.FirstOf(proposal, world));
            (proposal.DeckYear, proposal.DeckTeam, proposal.DeckGrade) = (deck?.Year ?? 0, deck?.Team ?? "", deck?.Grade ?? "");
        }
        return proposal;

        static int Adds(Deck? deck) => deck?.Bonus.Values.Sum() ?? 0;

        // The deck in use stays with more monsters than one can be chosen with.
        Deck? DeckOf(IReadOnlyList<Card> first)
        {
            var chosen = Deck.Best(first, monsters);
            var kept = lineup.DeckGrade == "" ? null : Deck.Read(lineup.DeckYear, lineup.DeckTeam, lineup.DeckGrade, first, int.MaxValue);
            return kept is { Bonus.Count: > 1 } && Adds(kept) >= Adds(chosen) ? kept : chosen;
        }

        void Bear(List<(Card, int)> cards)
        {
            if (Consider(cards, limits) is not { } found || found.Count(c => c.Kind == CardKind.Monster) is var count && count <= monsters) return;
            // More monsters than a deck allows: is it worth more with fewer?
            int afield = found.Count(c => c.Kind == CardKind.Monster && !c.IsPitcher) * monsters / count;
            Consider(cards, [.. limits, new([CardKind.Monster], false, afield), new([CardKind.Monster], true, monsters - afield)]);
        }

        List<Card>? Consider(List<(Card, int)> cards, KindLimit[] limits)
        {
            if (Fill(cards, Field, limits, Taste) is not { } fielders || Fill(cards, Staff, limits, Taste) is not { } pitchers) return null;
            return Weigh(fielders, pitchers);
        }

        List<Card> Weigh(List<Card>[] fielders, List<Card>[] pitchers)
        {
            List<Card> first = [.. fielders.Concat(pitchers).SelectMany(c => c)];
            if (Total(first) is var total && total > best) (field, staff, best) = (fielders, pitchers, total);
            return first;
        }

        // What the few decks tried have missed: no card from the bench does better in anybody's place.
        void Polish()
        {
            field ??= [.. Field.Select(slot => lineup.Startings.Where(s => (s.Pos is "LF" or "CF" or "RF" ? "OF" : s.Pos) == slot.Pos).Select(s => world.Find(s.Card)!).ToList())];
            staff ??= [.. new[] { lineup.Starters, lineup.Relievers, lineup.Closers }.Select(ids => ids.Select(id => world.Find(id)!).ToList())];
            var places = Field.Zip(field).Concat(Staff.Zip(staff)).SelectMany(s => Enumerable.Range(0, s.Second.Count).Select(i => (Slot: s.First, Cards: s.Second, No: i))).ToList();
            for (int tried = 0, next = 0; tried < places.Count; tried++, next = (next + 1) % places.Count)
            {
                var (slot, cards, no) = places[next];
                foreach (var card in worths.Keys.Where(slot.Fits))
                {
                    var before = cards[no];
                    if (worths[card] + mostFromDeck <= worths[before]) continue;
                    cards[no] = card;
                    List<Card> first = [.. field.Concat(staff).SelectMany(c => c)];
                    if (first.DistinctBy(c => c.Season.Person).Count() == first.Count && limits.All(l => l.Count(first) <= Math.Max(l.Most, l.Count(now))) && Total(first) is var total && total > best) (best, tried) = (total, 0);
                    else cards[no] = before;
                }
            }
        }

        bool Stays(Card card, Slot slot) => lineup.Startings.Exists(s => s.Card == card.Id && (slot.Pos == "OF" ? s.Pos is "LF" or "CF" or "RF" : s.Pos == slot.Pos));
        static int Defends(Card card, Slot slot) => slot.Pos == "DH" ? 0 : card.Defence[(int)GameSide.PlaceOf(slot.Pos == "OF" ? "CF" : slot.Pos)!];

        // Those who are chosen change places where that clearly helps, most of all in the middle of the field.
        int Defence(Card card, Slot slot) => Defends(card, slot) * (slot.Pos is "SS" or "B2" ? 2 : 1) + (Stays(card, slot) ? little : 0);

        // Of equals, whoever stays; else who is best there.
        int Taste(Card card, Slot slot) => slot.Pos switch
        {
            "SP" or "DH" => 0,
            "RP" or "CP" => card.Season.Position.ToString() == slot.Pos ? 100 : 0,
            _ => Defends(card, slot) + (Stays(card, slot) ? 300 : 0),
        };
    }

    // Who starts is tired after each game, and has slept until it is his turn again.
    static OwnCard Fresh(OwnCard own)
    {
        var fresh = own.Copy();
        fresh.Tiredness = 0;
        return fresh;
    }

    /// <summary>What a card adds to the club's overall today, as the client reckons it.</summary>
    internal static int Worth(Club club, OwnCard own, TeamBonus team)
    {
        var card = club.World.Find(own.Id)!;
        return Math.Max(1, Growth.Overall(card, own, team) + club.Server.Fitness.Of(card, own, team));
    }

    // What each of the club's cards would get: without a deck, then from the decks that promise most.
    static IEnumerable<IReadOnlyDictionary<int, int>> Decks(Dictionary<Card, int> worths)
    {
        var cards = worths.Keys.ToList();
        int Promise(Deck deck) => new[] { (false, 9), (true, 10) }.Sum(side => cards.Where(c => c.IsPitcher == side.Item1).Select(c => worths[c] + deck.Bonus.GetValueOrDefault(c.Id)).OrderDescending().Take(side.Item2).Sum());
        return Deck.Every(cards, int.MaxValue).OrderByDescending(Promise).Take(decksTried).Select(d => (IReadOnlyDictionary<int, int>)d.Bonus).Prepend(new Dictionary<int, int>());
    }

    /// <summary>
    /// Fills all places with the highest sum of worths: one card for each person, and no more of a kind than its limit. Person by
    /// person it keeps the best way to each state, that is how many places of each kind are taken. None when places stay empty.
    /// </summary>
    public static List<Card>[]? Fill(IReadOnlyList<(Card Card, int Worth)> cards, Slot[] slots, KindLimit[] limits, Func<Card, Slot, int>? taste = null) =>
        Fills(cards, slots, limits, taste).FirstOrDefault();

    /// <summary>The best way for each number of cards that are counted; without a count there is only one.</summary>
    static List<List<Card>[]> Fills(IReadOnlyList<(Card Card, int Worth)> cards, Slot[] slots, KindLimit[] limits, Func<Card, Slot, int>? taste, Func<int, bool>? counts = null)
    {
        // A limit that the club's cards can't exceed needs no states of its own.
        var own = cards.Select(c => c.Card).Where(c => c.IsPitcher == (slots == Staff)).ToList();
        var most = limits.Where(l => l.Pitchers == (slots == Staff) && l.Count(own) > l.Most).ToArray();
        int places = slots.Sum(s => s.Count), states = 1;
        int[] sizes = [.. slots.Select(s => s.Count + 1), .. most.Select(m => m.Most + 1), counts is null ? 1 : Math.Min(places, own.Count(c => counts(c.Id))) + 1], strides = new int[sizes.Length];
        for (int i = 0; i < sizes.Length; i++) (strides[i], states) = (states, states * sizes[i]);

        // Nobody below as many others as there are places is needed anywhere.
        var ranked = cards.OrderByDescending(c => c.Worth).Select(c => (c.Card, c.Worth, Limit: Array.FindIndex(most, m => m.Kinds.Contains(c.Card.Kind)), Counts: counts?.Invoke(c.Card.Id) == true)).ToList();
        var people = slots.SelectMany((slot, s) => ranked.Where(c => slot.Fits(c.Card)).GroupBy(c => (c.Limit, c.Counts)).SelectMany(kind => kind.DistinctBy(c => c.Card.Season.Person).Take(places)).Select(c =>
            (c.Card, Slot: s, Limit: c.Limit < 0 ? -1 : slots.Length + c.Limit, c.Counts, Gain: c.Worth * unit + (taste?.Invoke(c.Card, slot) ?? 0)))).GroupBy(c => c.Card.Season.Person).Select(p => p.ToArray()).ToArray();

        // for each kind of place or card, the states that take no more of it
        var full = sizes.Select((size, i) => Enumerable.Range(0, states).Select(s => s / strides[i] % size == size - 1).ToArray()).ToArray();
        var none = new bool[states];

        var best = new int[states];
        Array.Fill(best, -1);
        best[0] = 0;
        var ways = new sbyte[people.Length][];
        for (int p = 0; p < people.Length; p++)
        {
            var (before, way) = (best, ways[p] = new sbyte[states]);
            best = (int[])before.Clone();
            for (int o = 0; o < people[p].Length; o++)
            {
                var (_, slot, limit, isCounted, gain) = people[p][o];
                int step = strides[slot] + (limit < 0 ? 0 : strides[limit]) + (isCounted ? strides[^1] : 0);
                bool[] isTaken = full[slot], isOver = limit < 0 ? none : full[limit];
                for (int state = 0; state < states - step; state++)
                {
                    if (before[state] < 0 || before[state] + gain <= best[state + step] || isTaken[state] || isOver[state]) continue;
                    (best[state + step], way[state + step]) = (before[state] + gain, (sbyte)(o + 1));
                }
            }
        }

        int complete = slots.Select((s, i) => s.Count * strides[i]).Sum();
        var found = new List<List<Card>[]>();
        for (int count = 0; count < sizes[^1]; count++)
        {
            int end = -1;
            for (int state = complete + count * strides[^1]; state < (count + 1) * strides[^1]; state += strides[slots.Length - 1] * sizes[slots.Length - 1])
                if (best[state] >= 0 && (end < 0 || best[state] > best[end])) end = state;
            if (end >= 0) found.Add(Chosen(end));
        }
        return found;

        List<Card>[] Chosen(int state)
        {
            var chosen = slots.Select(_ => new List<Card>()).ToArray();
            for (int p = people.Length - 1; p >= 0; p--)
            {
                if (ways[p][state] == 0) continue;
                var (card, slot, limit, isCounted, _) = people[p][ways[p][state] - 1];
                chosen[slot].Add(card);
                state -= strides[slot] + (limit < 0 ? 0 : strides[limit]) + (isCounted ? strides[^1] : 0);
            }
            return chosen;
        }
    }

    // Whoever stays keeps his place in the batting order and on the staff. A newcomer bats where he whom he replaces in the field did, unless his bat
    // belongs to another group of the order: then he changes places with somebody there.
    // New starters pitch before the first who is weaker, as short matches begin with the first of them.
    static void Arrange(Lineup lineup, List<Card>[] field, List<Card>[] staff, Func<Card, int> strength)
    {
        var places = new Dictionary<int, string>();
        foreach (var (slot, cards) in Field.Zip(field))
        {
            var free = slot.Pos == "OF" ? new List<string> { "CF", "LF", "RF" } : [slot.Pos];
            foreach (var card in cards)
                if (lineup.Startings.Find(s => s.Card == card.Id).Pos is { } pos && free.Remove(pos)) places[card.Id] = pos;
            foreach (var card in cards.Where(c => !places.ContainsKey(c.Id)).ToList())
            {
                places[card.Id] = free[0];
                free.RemoveAt(0);
            }
        }
        // Of all who close games, the best one does.
        if (staff[1].Concat(staff[2]).Where(c => c.Season.Position == Position.CP).MaxBy(c => Growth.Overall(c, lineup.Find(c.Id)!)) is { } closer && staff[1].IndexOf(closer) is >= 0 and var no)
            (staff[1][no], staff[2][0]) = (staff[2][0], closer);
        var order = Keep([.. lineup.Startings.Select(s => s.Card)], places.Keys.OrderBy(id => lineup.Startings.FindIndex(s => s.Pos == places[id])));
        var belongs = Club.Order([.. field.SelectMany(c => c).Select(c => (places[c.Id], c))]).Select(n => n.Card.Id).ToList();
        foreach (int id in order.Except(lineup.Startings.Select(s => s.Card)).ToList())
        {
            int now = order.IndexOf(id), own = belongs.IndexOf(id);
            if (Group(now) == Group(own)) continue;
            (order[now], order[own]) = (order[own], id);
        }
        lineup.Startings = [.. order.Select(id => new Place(places[id], id))];
        var rotation = lineup.Starters.Select(id => staff[0].Find(c => c.Id == id)).OfType<Card>().ToList();
        foreach (var starter in staff[0].Except(rotation).OrderByDescending(strength).ToList())
            rotation.Insert(rotation.FindIndex(c => strength(c) < strength(starter)) is >= 0 and var place ? place : rotation.Count, starter);
        lineup.Starters = [.. rotation.Select(c => c.Id)];
        lineup.Relievers = Keep(lineup.Relievers, staff[1].Select(c => c.Id));
        lineup.Closers = Keep(lineup.Closers, staff[2].Select(c => c.Id));

        static int Group(int place) => place < 2 ? 0 : place < 5 ? 1 : 2;              // as in Club.Order

        static List<int> Keep(List<int> before, IEnumerable<int> chosen)
        {
            var all = chosen.ToList();
            var coming = new Queue<int>(all.Except(before));
            return [.. before.Select(id => all.Contains(id) ? id : coming.Dequeue()), .. coming];
        }
    }
}
