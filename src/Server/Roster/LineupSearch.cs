namespace Server;

/// <summary>
/// Proposes the line-up with the highest overall: what the cards are worth today and what their best deck adds. For given worths
/// no line-up within the rules is better; of the decks, the most promising are tried.
/// </summary>
sealed class LineupSearch
{
    const int decksTried = 5, mostFromDeck = 15, little = 5;

    /// <summary>Who would play, by kind of place: the field, then the staff.</summary>
    sealed record Team(List<Card>[] Places, int Overall)
    {
        public List<Card> First => [.. Places.SelectMany(c => c)];
    }

    readonly Lineup lineup;
    readonly World world;
    readonly KindLimit[] limits;
    readonly int monsters;
    readonly Dictionary<Card, int> worths;
    readonly List<Card> now;

    LineupSearch(Club club, Lineup lineup)
    {
        (this.lineup, world, limits, monsters) = (lineup, club.World, [.. KindLimit.Of(club)], Lineups.MostMonsters(club));
        var invited = FreeAgents.Invited(club);                 // nobody can bring him in meanwhile
        var team = new TeamBonus(lineup);
        worths = lineup.Cards.Where(c => c != invited || lineup.First.Contains(c.Id)).ToDictionary(c => world.Find(c.Id)!, c => Worth(club, club.Lineup.Starters.Contains(c.Id) ? Fresh(c) : c, team));
        now = Deck.FirstOf(lineup, world);
    }

    /// <summary>The present line-up where nothing is better.</summary>
    public static Lineup Propose(Club club)
    {
        var proposal = new LineupSearch(club, club.Lineup).Improve();
        if (proposal.DeckGrade == "" || (proposal.DeckYear, proposal.DeckTeam) == (club.Lineup.DeckYear, club.Lineup.DeckTeam)) return proposal;
        // Once a new deck is in use, it bears more monsters; but then it has to be one that can be chosen.
        var more = new LineupSearch(club, proposal).Improve();
        return Deck.Read(more.DeckYear, more.DeckTeam, more.DeckGrade, Deck.FirstOf(more, club.World), int.MaxValue) is { Available: true } ? more : proposal;
    }

    // ---- what cards are worth

    /// <summary>What a card adds to the club's overall today, as the client reckons it.</summary>
    internal static int Worth(Club club, OwnCard own, TeamBonus team)
    {
        var card = club.World.Find(own.Id)!;
        return Math.Max(1, Growth.Overall(card, own, team) + club.Server.Fitness.Of(card, own, team));
    }

    // Who starts is tired after each game, and has slept until it is his turn again.
    static OwnCard Fresh(OwnCard own)
    {
        var fresh = own.Copy();
        fresh.Tiredness = 0;
        return fresh;
    }

    int Overall(IReadOnlyList<Card> first) => first.Sum(c => worths[c]) + Adds(DeckOf(first));

    static int Adds(Deck? deck) => deck?.Bonus.Values.Sum() ?? 0;

    // The deck in use stays with more monsters than one can be chosen with.
    Deck? DeckOf(IReadOnlyList<Card> first)
    {
        var chosen = Deck.Best(first, monsters);
        var kept = lineup.DeckGrade == "" ? null : Deck.Read(lineup.DeckYear, lineup.DeckTeam, lineup.DeckGrade, first, int.MaxValue);
        return kept is { Bonus.Count: > 1 } && Adds(kept) >= Adds(chosen) ? kept : chosen;
    }

    // ---- the search

    Lineup Improve()
    {
        int present = now.Sum(c => worths[c]) + Deck.BonusOf(lineup, world).Values.Sum(), withBestDeck = Math.Max(present, Overall(now));
        var best = Decks().SelectMany(Teams).Where(t => t.Overall > withBestDeck).MaxBy(t => t.Overall);
        if (now.Count == Lineup.Places)
        {
            // From the present line-up a single change may lead further than from what the search has found.
            var near = Polish(Present(withBestDeck));
            best = best is null || Polish(best) is var far && near.Overall >= far.Overall ? near : far;
        }
        var proposal = new Lineup
        {
            Cards = lineup.Cards, NextStarter = lineup.NextStarter, Limit = lineup.Limit, Core = lineup.Core, HighOverall = lineup.HighOverall, Startings = [.. lineup.Startings],
            Starters = [.. lineup.Starters], Relievers = [.. lineup.Relievers], Closers = [.. lineup.Closers], Equipment = lineup.Equipment,
            DeckYear = lineup.DeckYear, DeckTeam = lineup.DeckTeam, DeckGrade = lineup.DeckGrade,
        };
        if (best is not null)
        {
            var bonus = DeckOf(best.First)?.Bonus;
            var (fielders, pitchers) = (best.Places[..Slot.Field.Length], best.Places[Slot.Field.Length..]);
            fielders = PlaceFilling.Best([.. fielders.SelectMany(c => c).Select(c => (c, 1))], Slot.Field, [], Defence) ?? fielders;
            LineupOrder.Arrange(proposal, fielders, pitchers, c => worths[c] + (bonus?.GetValueOrDefault(c.Id) ?? 0));
        }
        if ((best?.Overall ?? withBestDeck) > present)
        {
            var deck = DeckOf(Deck.FirstOf(proposal, world));
            (proposal.DeckYear, proposal.DeckTeam, proposal.DeckGrade) = (deck?.Year ?? 0, deck?.Team ?? "", deck?.Grade ?? "");
        }
        return proposal;
    }

    // What each of the club's cards would get: without a deck, then from the decks that promise most.
    IEnumerable<Dictionary<int, int>> Decks()
    {
        var cards = worths.Keys.ToList();
        int Best(int count, bool arePitchers, Deck deck) => cards.Where(c => c.IsPitcher == arePitchers).Select(c => worths[c] + deck.Bonus.GetValueOrDefault(c.Id)).OrderDescending().Take(count).Sum();
        return Deck.Every(cards, int.MaxValue).OrderByDescending(d => Best(9, false, d) + Best(10, true, d)).Take(decksTried).Select(d => d.Bonus).Prepend([]);
    }

    // The best teams for a deck.
    IEnumerable<Team> Teams(Dictionary<int, int> bonus)
    {
        var carriers = worths.Where(c => bonus.ContainsKey(c.Key.Id)).Select(c => (c.Key, c.Value)).ToList();
        var all = worths.Select(c => (c.Key, c.Value + bonus.GetValueOrDefault(c.Key.Id))).ToList();
        var teams = carriers.Count >= Lineup.Places ? BestOf(carriers).Concat(BestOf(all)) : BestOf(all);               // the highest grade needs all of them
        return bonus.Count == 0 ? teams : teams.Concat(BestOfEachGrade(bonus));
    }

    // Where it has more monsters than a deck allows: is it worth more with fewer?
    IEnumerable<Team> BestOf(List<(Card, int)> cards)
    {
        if (Fill(cards, limits) is not { } team) yield break;
        yield return team;
        var found = team.First.Where(c => c.Kind == CardKind.Monster).ToList();
        if (found.Count <= monsters) yield break;
        int afield = found.Count(c => !c.IsPitcher) * monsters / found.Count;
        if (Fill(cards, [.. limits, new([CardKind.Monster], false, afield), new([CardKind.Monster], true, monsters - afield)]) is { } allowed) yield return allowed;
    }

    Team? Fill(List<(Card, int)> cards, KindLimit[] limits) =>
        PlaceFilling.Best(cards, Slot.Field, limits, Taste) is { } fielders && PlaceFilling.Best(cards, Slot.Staff, limits, Taste) is { } pitchers ? TeamOf([.. fielders, .. pitchers]) : null;

    Team TeamOf(List<Card>[] places) => new(places, Overall([.. places.SelectMany(c => c)]));

    // A grade may be worth several weaker players at once: so many of the deck's among the fielders, and so many among the pitchers.
    IEnumerable<Team> BestOfEachGrade(Dictionary<int, int> bonus)
    {
        var cards = worths.Select(c => (c.Key, c.Value)).ToList();
        var (fields, staffs) = (Sides(Slot.Field), Sides(Slot.Staff));
        return fields.SelectMany(_ => staffs, (f, p) => (Fielders: f, Pitchers: p)).GroupBy(t => t.Fielders.Count + t.Pitchers.Count)
            .Select(sameGrade => sameGrade.MaxBy(t => t.Fielders.Worth + t.Pitchers.Worth)).Select(t => TeamOf([.. t.Fielders.Cards, .. t.Pitchers.Cards]));

        List<(List<Card>[] Cards, int Count, int Worth)> Sides(Slot[] slots) => PlaceFilling.BestOfEachCount(cards, slots, limits, Taste, c => bonus.ContainsKey(c.Id))
            .ConvertAll(side => (side, side.Sum(s => s.Count(c => bonus.ContainsKey(c.Id))), side.Sum(s => s.Sum(c => worths[c]))));
    }

    Team Present(int overall)
    {
        var fielders = Slot.Field.Select(slot => lineup.Startings.Where(s => KindOf(s.Pos) == slot.Pos).Select(s => s.Card));
        return new([.. fielders.Concat([lineup.Starters, lineup.Relievers, lineup.Closers]).Select(ids => ids.Select(id => world.Find(id)!).ToList())], overall);
    }

    // What the few decks tried have missed: no card from the bench does better in anybody's place.
    Team Polish(Team team)
    {
        int best = team.Overall;
        var places = Slot.Field.Concat(Slot.Staff).Zip(team.Places).SelectMany(s => s.Second.Select((_, no) => (Slot: s.First, Cards: s.Second, No: no))).ToList();
        for (int tried = 0, next = 0; tried < places.Count; tried++, next = (next + 1) % places.Count)
        {
            var (slot, cards, no) = places[next];
            foreach (var card in worths.Keys.Where(slot.Fits))
            {
                var before = cards[no];
                if (worths[card] + mostFromDeck <= worths[before]) continue;
                cards[no] = card;
                if (team.First is var first && MayPlay(first) && Overall(first) is var overall && overall > best) (best, tried) = (overall, 0);
                else cards[no] = before;
            }
        }
        return team with { Overall = best };
    }

    bool MayPlay(List<Card> first) => first.DistinctBy(c => c.Season.Person).Count() == first.Count && limits.All(l => l.Count(first) <= Math.Max(l.Most, l.Count(now)));

    // ---- between equals

    static string KindOf(string pos) => pos is "LF" or "CF" or "RF" ? "OF" : pos;
    bool Stays(Card card, Slot slot) => lineup.Startings.Exists(s => s.Card == card.Id && KindOf(s.Pos) == slot.Pos);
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
