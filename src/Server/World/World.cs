using System.Collections.Concurrent;

namespace Server;

/// <summary>The clubs, the people and their careers: the same in every run.</summary>
public sealed class World
{
    public const int FirstYear = 2015, LastYear = 2026;

    readonly Names names;
    readonly Dictionary<int, Season> seasons = [];
    readonly ConcurrentDictionary<int, Card> cards = [];
    readonly ConcurrentDictionary<CardKind, Card[]> kinds = [];
    readonly ConcurrentDictionary<Position, Card[]> positions = [];

    /// <summary>The folder is content/world.</summary>
    public World(string folder)
    {
        using var file = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, "clubs.json")));
        Clubs = file.RootElement.GetProperty("clubs").EnumerateArray().Select(c => new BallClub(c)).ToDictionary(c => c.Code);
        names = new(folder);
        People = new Careers([.. Clubs.Values.Where(c => c.Code == c.Today)]).People;
        Legends.Choose(People);
        Legends.Add(People, Clubs.Values);
        foreach (var person in People)
            foreach (var season in person.Seasons) seasons.Add(person.Id * 100 + season.Year % 100, season);
    }

    public Dictionary<string, BallClub> Clubs { get; }
    public List<Person> People { get; }
    public IEnumerable<Season> Seasons => seasons.Values;

    public string NameOf(Person person, string language) => names.Of(person.Id, language);

    public Card? Find(int cardId)
    {
        if (cards.TryGetValue(cardId, out var card)) return card;
        var kind = (CardKind)(cardId % 100);
        if (!Enum.IsDefined(kind)) return null;
        // Who is won over in talks gets a free agent's card, even of a season that has none in the auctions.
        var printed = kind switch { CardKind.Fa => CardKind.Monster, CardKind.UltimateFa => CardKind.Ultimate, _ => kind };
        return seasons.TryGetValue(cardId / 100, out var season) && (season.Has(kind) || season.Has(printed)) ? cards.GetOrAdd(cardId, new Card(season, kind)) : null;
    }

    public Card[] Cards(CardKind kind) => kinds.GetOrAdd(kind, k => [.. seasons.Values.Where(s => s.Has(k)).Select(s => Find(Card.IdOf(s, k))!)]);

    /// <summary>The cards that clubs have for this place, the weakest first.</summary>
    public Card[] For(Position position) => positions.GetOrAdd(position, p =>
        [.. new[] { CardKind.Normal, CardKind.Special, CardKind.Monster, CardKind.Ultimate }.SelectMany(Cards).Where(c => c.Season.Position == p).OrderBy(c => c.Overall).ThenBy(c => c.Id)]);

    /// <summary>A card for this place, as strong as asked for or nearly so.</summary>
    public Card Pick(Position position, int overall, ref Dice dice, Func<Card, bool> wanted)
    {
        var all = For(position);
        int low = 0, high = all.Length;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (all[middle].Overall < overall) low = middle + 1;
            else high = middle;
        }
        // Somewhere near, then further and further away.
        for (int spread = 12; ; spread += 2)
        {
            var card = all[Math.Clamp(low + dice.Next(2 * spread) - spread, 0, all.Length - 1)];
            if (wanted(card)) return card;
        }
    }
}
