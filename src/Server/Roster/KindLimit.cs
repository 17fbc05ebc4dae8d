namespace Server;

/// <summary>How many cards of some kinds may be among the fielders, or among the pitchers, of a line-up.</summary>
sealed record KindLimit(CardKind[] Kinds, bool Pitchers, int Most)
{
    static readonly (CardKind[] Kinds, string Fielders, string Pitchers)[] limits =
    [
        ([CardKind.Season, CardKind.Franchise, CardKind.Ace, CardKind.Classic], "maxRosterJokerPlayerF", "maxRosterJokerPlayerP"),
        ([CardKind.Fa, CardKind.UltimateFa], "maxRosterFaPlayerF", "maxRosterFaPlayerP"),
        ([CardKind.Preview], "maxRosterPreviewPlayerF", "maxRosterPreviewPlayerP"),
    ];

    public int Count(IEnumerable<Card> cards) => cards.Count(c => c.IsPitcher == Pitchers && Kinds.Contains(c.Kind));

    public static IEnumerable<KindLimit> Of(Club club) =>
        limits.SelectMany(l => new[] { new KindLimit(l.Kinds, false, club.Constants.GetProperty(l.Fielders).GetInt32()), new(l.Kinds, true, club.Constants.GetProperty(l.Pitchers).GetInt32()) });
}
