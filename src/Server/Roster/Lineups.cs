namespace Server;

/// <summary>Who plays, with which deck, and the line-ups that are stored.</summary>
static class Lineups
{
    const int longestNote = 20;
    internal static readonly string[] Positions = ["C", "B1", "B2", "B3", "SS", "LF", "CF", "RF", "DH"];

    [Get("/roster")]
    public static object Show(Club club)
    {
        Lessons.Did(club, Lessons.Roster);
        return club.Roster;
    }

    /// <summary>Today's sales on changing skills and upgrading.</summary>
    [Get("/rosterEvents")]
    public static object Sales(Club club) => new
    {
        skillChangeSale = SpecialDays.Sale(club, SpecialDays.Skills), skillChangeAtSale = SpecialDays.Sale(club, SpecialDays.TeamSkills), upgradeSale = SpecialDays.Sale(club, SpecialDays.Upgrades),
    };

    [Post("/roster/@all")]
    public static object Change(Club club, string startings, string spIds, string rpIds, string cpIds)
    {
        Use(club, new()
        {
            Startings = Places(startings),
            Starters = Ids(spIds), Relievers = Ids(rpIds), Closers = Ids(cpIds), DeckYear = club.Lineup.DeckYear, DeckTeam = club.Lineup.DeckTeam, DeckGrade = club.Lineup.DeckGrade,
        });
        Lessons.Did(club, Lessons.Lineup);
        return club.Roster;
    }

    [Post("/roster/@deck")]
    public static object ChooseDeck(Club club, int deckYear = 0, string deckTeamCode = "", string deckGrade = "")
    {
        var lineup = club.Lineup;
        bool stays = (deckYear, deckTeamCode) == (lineup.DeckYear, lineup.DeckTeam);
        int monsters = club.Part<RosterLockers>().Proposed.Order().SequenceEqual(lineup.First.Order()) ? int.MaxValue : MostMonsters(club);       // a proposal has as many as its deck bears
        if (deckGrade != "" && !stays && Deck.Read(deckYear, deckTeamCode, deckGrade, Deck.FirstOf(lineup, club.World), monsters) is not { Available: true }) throw new Refusal("INVALID_ROSTER");
        (lineup.DeckYear, lineup.DeckTeam, lineup.DeckGrade) = deckGrade == "" ? (0, "", "") : (deckYear, deckTeamCode, deckGrade);
        Regrade(club, lineup);
        Lessons.Did(club, Lessons.Deck);
        return club.Roster;
    }

    /// <summary>A proposal; nothing changes before the client sends it back.</summary>
    [Get("/roster/@auto")]
    public static object Propose(Club club)
    {
        var proposal = LineupSearch.Propose(club);
        club.Part<RosterLockers>().Proposed = [.. proposal.First];
        return club.RosterOf(proposal);
    }

    [Post("/roster/@auto")]
    public static object TakeProposal(Club club)
    {
        Use(club, LineupSearch.Propose(club));
        return club.Roster;
    }

    // ---- stored line-ups

    [Get("/rosterStorages")]
    public static object Lockers(Club club) => Views(club);

    [Post("/rosterStorages/{no}/save")]
    public static object Store(Club club, int no, string memo = "")
    {
        if (memo.Length > longestNote) throw new Refusal("INVALID_ROSTER_STORAGE_MEMO_LENGTH");
        var lineup = club.Lineup;
        Locker(club, no).Content = new()
        {
            Startings = [.. lineup.Startings], Starters = [.. lineup.Starters], Relievers = [.. lineup.Relievers], Closers = [.. lineup.Closers],
            DeckYear = lineup.DeckYear, DeckTeam = lineup.DeckTeam, DeckGrade = lineup.DeckGrade,
        };
        Locker(club, no).Note = memo;
        club.Did("ROSTER_SAVE");
        return Views(club);
    }

    [Post("/rosterStorages/{no}/load")]
    public static object Load(Club club, int no)
    {
        var stored = Locker(club, no).Content ?? throw new Refusal("INVALID_ROSTER");
        if (Fault(club, stored) is not null) throw new Refusal("INVALID_ROSTER");           // cards may have gone since
        Use(club, Stored(club, stored));
        return new { roster = club.Roster };
    }

    // With the club's cards as they are now.
    static Lineup Stored(Club club, Lineup stored) => new()
    {
        Cards = club.Lineup.Cards, Equipment = club.Lineup.Equipment, Startings = [.. stored.Startings], Starters = [.. stored.Starters], Relievers = [.. stored.Relievers],
        Closers = [.. stored.Closers], DeckYear = stored.DeckYear, DeckTeam = stored.DeckTeam, DeckGrade = stored.DeckGrade,
    };

    [Post("/rosterStorages/{no}/extend")]
    public static object Buy(Club club, int no)
    {
        var lockers = Lockers(club, out var table);
        if (no != lockers.Count + 1 || lockers.Count >= table.lockers + table.prices.Length) throw new Refusal("INVALID_REQUEST");
        club.Charge(new Good(Good.Cash, table.prices[lockers.Count - table.lockers]));
        lockers.Add(new());
        return new { team = club.Team, slots = Views(club) };
    }

    static RosterLocker Locker(Club club, int no) => Lockers(club, out _).ElementAtOrDefault(no - 1) ?? throw new Refusal("INVALID_REQUEST");

    static List<RosterLocker> Lockers(Club club, out LockerTable table)
    {
        var lockers = club.Part<RosterLockers>().All;
        table = club.Tables.Read<LockerTable>("lineups");
        while (lockers.Count < table.lockers) lockers.Add(new());
        return lockers;
    }

    static IEnumerable<object> Views(Club club)
    {
        var lockers = Lockers(club, out var table);
        int next = lockers.Count - table.lockers;
        bool IsOver(RosterLocker locker) => locker.Content is { } content && Fault(club, content) is not null;
        return lockers.Select((l, i) => (object)new
        {
            no = i + 1, name = l.Note, deckYear = l.Content?.DeckYear ?? 0, deckTeamCode = l.Content?.DeckTeam ?? "", deckGrade = l.Content?.DeckGrade ?? "", status = l.Content is null ? "EMPTY" : "OK",
            isOver = IsOver(l), isInUse = l.Content is { } stored && IsInUse(club.Lineup, stored), overall = l.Content is null || IsOver(l) ? 0 : Stored(club, l.Content).Overall(club.Server),
        }).Concat(next < table.prices.Length ? [new { no = lockers.Count + 1, extendCash = table.prices[next], status = "EXTENDABLE" }] : []).ToArray();
    }

    // The deck's grade follows from who plays.
    static bool IsInUse(Lineup lineup, Lineup stored) => lineup.Startings.SequenceEqual(stored.Startings) && lineup.Starters.SequenceEqual(stored.Starters) && lineup.Relievers.SequenceEqual(stored.Relievers)
        && lineup.Closers.SequenceEqual(stored.Closers) && (lineup.DeckYear, lineup.DeckTeam) == (stored.DeckYear, stored.DeckTeam);

    // ---- rules

    /// <summary>Puts a line-up in force, if the club has its cards and it keeps the rules.</summary>
    static void Use(Club club, Lineup changed)
    {
        var lineup = club.Lineup;
        if (Fault(club, changed) is { } code) throw new Refusal(code);
        lineup.NextStarter = Turn(lineup, changed.Starters);
        (lineup.Startings, lineup.Starters, lineup.Relievers, lineup.Closers) = (changed.Startings, changed.Starters, changed.Relievers, changed.Closers);
        club.FillBench();
        (lineup.DeckYear, lineup.DeckTeam, lineup.DeckGrade) = (changed.DeckYear, changed.DeckTeam, changed.DeckGrade);
        Regrade(club, lineup);
    }

    // Where new starters have moved the others on, whose turn it was still pitches next. Who only changes places chooses himself.
    static int Turn(Lineup lineup, List<int> rotation)
    {
        int next = lineup.NextStarter % Math.Max(1, lineup.Starters.Count);
        bool areMoved = rotation.Except(lineup.Starters).Any() && rotation.Index().Any(now => lineup.Starters.IndexOf(now.Item) is >= 0 and var before && before != now.Index);
        return areMoved ? lineup.Starters.Skip(next).Concat(lineup.Starters).Select(card => rotation.IndexOf(card)).First(place => place >= 0) : next;
    }

    /// <summary>Which rule a line-up breaks, as the code of the refusal.</summary>
    static string? Fault(Club club, Lineup changed)
    {
        var all = changed.First.ToList();
        if (all.Exists(id => club.Lineup.Find(id) is null)) return "NOT_EXIST_TEAM_PLAYER";
        Card Card(int id) => club.World.Find(id)!;
        bool isComplete = changed.Startings.Select(s => s.Pos).Order().SequenceEqual(Positions.Order()) && changed.Starters.Count == 5 && changed.Relievers.Count == 4 && changed.Closers.Count == 1;
        bool areInPlace = changed.Startings.TrueForAll(s => !Card(s.Card).IsPitcher && (GameSide.PlaceOf(s.Pos) is not { } place || Card(s.Card).Defence[(int)place] > 0))
            && changed.Starters.Concat(changed.Relievers).Concat(changed.Closers).All(id => Card(id).IsPitcher);
        if (!isComplete || !areInPlace || all.DistinctBy(id => Card(id).Season.Person).Count() != all.Count) return "INVALID_ROSTER";
        if (FreeAgents.Invited(club) is { } invited && all.Contains(invited.Id) && !club.Lineup.First.Contains(invited.Id)) return "INVALID_ROSTER";          // he joins when he has signed
        // a line-up that exceeds a limit may stay, but not get further away from it
        foreach (var limit in KindLimit.Of(club))
            if (limit.Count(changed.First.Select(Card)) is var count && count > limit.Most && count > limit.Count(club.Lineup.First.Select(Card))) return "INVALID_ROSTER";
        return null;
    }

    /// <summary>The deck's grade is that which its players carry now. One that nobody carries is over.</summary>
    internal static void Regrade(Club club, Lineup lineup)
    {
        if (lineup.DeckGrade == "") return;
        var deck = Deck.Read(lineup.DeckYear, lineup.DeckTeam, lineup.DeckGrade, Deck.FirstOf(lineup, club.World), MostMonsters(club));
        if (deck is { Bonus.Count: > 1 }) lineup.DeckGrade = deck.Grade; else (lineup.DeckYear, lineup.DeckTeam, lineup.DeckGrade) = (0, "", "");
    }

    internal static int MostMonsters(Club club) => club.Constants.GetProperty("maxRosterMonsterPlayer").GetInt32();

    /// <summary>Written as "LF:1234,DH:5678,".</summary>
    internal static List<Place> Places(string text) => [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(s => s.Split(':') is [var pos, var id] ? new Place(pos, Number(id)) : throw new Refusal("INVALID_ROSTER"))];
    internal static List<int> Ids(string text) => [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(Number)];
    static int Number(string text) => int.TryParse(text, out int number) ? number : throw new Refusal("INVALID_ROSTER");
}
