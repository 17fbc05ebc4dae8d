namespace Server;

/// <summary>
/// A deck over first players: who counts for it, which grade that gives, and what each of them gets. It is kept as a year, a
/// club or group and a grade, which also tell its kind.
/// </summary>
sealed class Deck
{
    const int Full = Lineup.Places;
    const int century = 20000, twoSeasons = 10000;
    static readonly string[] grades = ["S", "A", "B", "C"];

    readonly IReadOnlyList<Card> first, jokers;

    Deck(int year, string team, IReadOnlyList<Card> first)
    {
        (Year, Team, this.first) = (year, team, first);
        jokers = [.. first.Where(c => c.Kind is CardKind.Season or CardKind.Fa or CardKind.UltimateFa or CardKind.Preview or CardKind.Classic)];
    }

    public int Year { get; }
    public string Team { get; }
    public string Grade { get; private set; } = "";
    /// <summary>Enough players carry it, and not too many of them are monsters.</summary>
    public bool Available { get; private set; }
    public Dictionary<int, int> Bonus { get; } = [];

    /// <summary>What each first player gets from the deck in use.</summary>
    public static IReadOnlyDictionary<int, int> BonusOf(Lineup lineup, World world) =>
        lineup.DeckGrade == "" ? [] : Read(lineup.DeckYear, lineup.DeckTeam, lineup.DeckGrade, FirstOf(lineup, world), int.MaxValue)?.Bonus ?? [];

    public static List<Card> FirstOf(Lineup lineup, World world) => [.. lineup.First.Where(id => id != 0).Select(id => world.Find(id)!)];

    /// <summary>Counts a deck's players; none when there is no such deck. Where far too few are left, the grade stays that at which it was chosen.</summary>
    public static Deck? Read(int year, string team, string grade, IReadOnlyList<Card> first, int mostMonsters)
    {
        var deck = new Deck(year, team, first);
        if (!deck.Count(grade)) return null;
        if (!team.Contains('+') && year is < twoSeasons or >= century && first.Count(c => c.Kind == CardKind.Monster) > mostMonsters) deck.Available = false;
        return deck;
    }

    /// <summary>The deck that adds most to these players, if they carry any.</summary>
    public static Deck? Best(IReadOnlyList<Card> first, int mostMonsters) => Every(first, mostMonsters).MaxBy(d => d.Bonus.Values.Sum());

    /// <summary>All decks that these players carry, also those of two clubs or two seasons.</summary>
    public static List<Deck> Every(IReadOnlyList<Card> first, int mostMonsters)
    {
        var decks = All(first, mostMonsters);
        // Their halves may have any number of monsters.
        var halves = decks.Count > 0 ? decks : All(first, int.MaxValue);
        var clubs = halves.Where(d => d is { Year: 0 }).ToList();
        var seasons = halves.Where(d => d.Year is > 0 and < twoSeasons && d.Team.Length is 2 or 3).ToList();
        decks.AddRange(Carried(clubs.SelectMany(_ => clubs, (a, b) => (a, b)).Where(d => d.a != d.b).Select(d => (0, $"{d.a.Team}+{d.b.Team}")), first, mostMonsters));
        decks.AddRange(Carried(seasons.SelectMany(a => seasons.Where(b => b.Team == a.Team && b.Year != a.Year), (a, b) => (twoSeasons + a.Year % 100 * 100 + b.Year % 100, a.Team)), first, mostMonsters));
        return decks;
    }

    /// <summary>The decks of one club, season or league that these players carry.</summary>
    public static List<Deck> All(IReadOnlyList<Card> first, int mostMonsters)
    {
        var names = new HashSet<(int Year, string Team)>();
        foreach (var season in first.Where(c => c.Kind is CardKind.Normal or CardKind.Special or CardKind.Monster or CardKind.Live or CardKind.Ultimate).Select(c => c.Season))
        {
            names.UnionWith([(season.Year, season.Club.Today), (0, season.Club.Today), (season.Year, ""), (season.Year, season.Club.Division), (season.Year, season.Club.League + "ASG")]);
            if (CenturyOf(season.Year) == 20) names.Add((century + 20, season.Club.League));
        }
        return Carried(names, first, mostMonsters);
    }

    static List<Deck> Carried(IEnumerable<(int Year, string Team)> names, IReadOnlyList<Card> first, int mostMonsters) =>
        [.. names.Select(n => Read(n.Year, n.Team, "C", first, mostMonsters)).OfType<Deck>().Where(d => d.Available)];

    // Cards of the deck's own club, season or league. Franchise players and aces count whatever their season.
    List<Card> Basic(Func<Card, bool> rule) => [.. first.Where(c => c.Kind is CardKind.Normal or CardKind.Special or CardKind.Monster or CardKind.Ultimate && rule(c))];
    List<Card> Aces(Func<Card, bool> rule) => [.. first.Where(c => c.Kind is CardKind.Franchise or CardKind.Ace && rule(c))];

    bool Count(string chosen)
    {
        bool Of(Card card, string club) => card.Season.Club.Today == club;
        if (Team.Split('+') is [var one, var other])
        {
            List<Card> main = Basic(c => Of(c, one)), mainAces = Aces(c => Of(c, one)), sub = Basic(c => Of(c, other)), subAces = Aces(c => Of(c, other));
            int mains = main.Count + mainAces.Count(c => c.Season.Club.Code == one), subs = sub.Count + subAces.Count(c => c.Season.Club.Code == other);
            Available = subs >= 4 && mains >= Math.Max(subs, 6) && mains + jokers.Count + Math.Min(subs, 9) >= Full;
            Give([.. main, .. mainAces, .. jokers], 12);
            Give([.. sub, .. subAces], 10);
            Grade = "S";
            return true;
        }
        if (Year >= century) return Group(Full, 11, c => CenturyOf(c.Season.Year) == Year - century && c.Season.Club.League == Team, c => c.Season.Club.League == Team);
        if (Year >= twoSeasons)
        {
            int mainYear = Season(Year / 100 % 100), subYear = Season(Year % 100);
            List<Card> main = [.. Basic(c => Of(c, Team) && c.Season.Year == mainYear), .. Aces(c => Of(c, Team)), .. jokers], sub = Basic(c => Of(c, Team) && c.Season.Year == subYear);
            Available = sub.Count >= 5 && main.Count >= 10 && main.Count + sub.Count >= Full;
            Give(main, 13);
            Give(sub, 13);
            Grade = "S";
            return true;
        }
        if (Team.EndsWith("ASG", StringComparison.Ordinal))
            return Year > 0 && Group(15, 11, c => c.Season.IsAllStar && c.Season.Year == Year && c.Season.Club.League == Team[..2], c => c.Season.Club.League == Team[..2]);
        if (Team.Contains('_')) return Group(15, 12, c => c.Season.Year == Year && c.Season.Club.Division == Team, c => c.Season.Club.Division == Team);
        if (Team == "") return Year > 0 && Graded([8, 5, 3, 1], Basic(c => c.Season.Year == Year), Aces(_ => true), 0);
        var aces = Aces(c => Of(c, Team));
        return Year > 0 ? Graded([15, 9, 6, 3], Basic(c => Of(c, Team) && c.Season.Year == Year), aces, 0)
            : Graded([12, 6, 4, 1], Basic(c => Of(c, Team)), aces, aces.Count(c => c.Season.Club.Code != Team));

        bool Graded(int[] bonus, List<Card> basic, List<Card> aces, int uncounted)
        {
            int total = basic.Count + aces.Count + jokers.Count - uncounted;
            Grade = total switch { >= Full => "S", >= 10 => "A", >= 5 => "B", >= 2 => "C", _ => chosen };
            Available = total >= 3;
            if (!grades.Contains(Grade)) return false;
            Give([.. basic, .. aces, .. jokers], bonus[Array.IndexOf(grades, Grade)]);
            return true;
        }

        bool Group(int least, int bonus, Func<Card, bool> isBasic, Func<Card, bool> isAce)
        {
            List<Card> counted = [.. Basic(isBasic), .. Aces(isAce), .. jokers];
            Available = counted.Count >= Full;
            Grade = counted.Count >= least ? "S" : chosen;
            // Only the century deck gives the same at every grade.
            Give(counted, Grade == "S" || Year >= century ? bonus : 0);
            return true;
        }
    }

    void Give(IEnumerable<Card> cards, int bonus)
    {
        foreach (var card in cards) Bonus[card.Id] = bonus;
    }

    static int Season(int digits) => digits < 30 ? 2000 + digits : 1900 + digits;
    static int CenturyOf(int year) => (year - 1) / 100 + 1;
}
