namespace Server;

/// <summary>A card as it is printed: one season of one player, in one kind.</summary>
public sealed class Card
{
    // What a kind adds to the season's ratings, and its highest level.
    static readonly (char Letter, int More, int MaxLv)[] kinds =
    [
        ('N', 0, 15), ('J', 7, 15), ('S', 9, 20), ('M', 17, 20), ('P', 5, 10), ('A', 18, 20), ('A', 18, 20), ('N', 5, 10), ('F', 21, 20), ('C', 20, 20), ('U', 27, 25), ('V', 31, 25),
    ];

    internal Card(Season season, CardKind kind)
    {
        (Season, Kind) = (season, kind);
        int more = kinds[(int)kind].More;
        // Better kinds also show more of what a player is known for.
        Ratings = [.. season.Ratings.Select(r => r + more + (r - season.Overall) * more / 100)];
        Defence = [.. season.Defence.Select(d => d == 0 ? 0 : d + more)];
        Overall = Rules.Overall(season.IsPitcher, Ratings);
    }

    public Season Season { get; }
    public CardKind Kind { get; }
    /// <summary>The person, two digits of the year, and the kind.</summary>
    public int Id => IdOf(Season, Kind);
    public int[] Ratings { get; }
    public int[] Defence { get; }
    public int Overall { get; }
    /// <summary>From 1 to 10.</summary>
    public int Cost => Rules.CostOf(Overall);
    public char Letter => LetterOf(Kind);
    public int MaxLv => kinds[(int)Kind].MaxLv;
    public bool IsPitcher => Season.IsPitcher;
    public bool IsUltimate => Kind is CardKind.Ultimate or CardKind.UltimateFa;
    public bool TakesBoosters => Kind is not (CardKind.Normal or CardKind.Season or CardKind.Live);
    /// <summary>A franchise player whose career is over: the club says farewell to him in another way.</summary>
    public bool IsRetired => Kind == CardKind.Franchise && Season.Person.IsRetired;
    /// <summary>The month whose star he was, for cards of the season.</summary>
    public int Month => Kind == CardKind.Season ? 4 + (int)(Dice.Mix((uint)Season.Person.Id, (uint)Season.Year) % 6) : 0;
    public string MonthCode => Month > 0 ? $".{Month}" : "";
    /// <summary>A month's stars come when it is over. A clock from before this season is wrong, and hides none.</summary>
    public bool IsOutIn(DateTimeOffset today) => Kind != CardKind.Season || today.Year < World.LastYear || (Season.Year, Month).CompareTo((today.Year, today.Month)) < 0;
    /// <summary>What a pitcher throws, and where a fielder likes to bat.</summary>
    public string Pitches => field ??= Repertoire.Pitches(this);
    public string Order => field ??= Repertoire.Order(this);
    public string Picture => field ??= $"person/{Season.Person.Id}/{Season.Club.Code}_{(IsPitcher ? 2 : Season.Position == Position.C ? 3 : 1)}.png";

    public static char LetterOf(CardKind kind) => kinds[(int)kind].Letter;
    public static int IdOf(Season season, CardKind kind) => (season.Person.Id * 100 + season.Year % 100) * 100 + (int)kind;
}
