namespace Server;

/// <summary>A club's way through one arena.</summary>
public sealed class ArenaRun
{
    public int Arena;
    public bool Joined;
    public int Lives;
    /// <summary>The team for this arena, with 0 for empty places.</summary>
    public List<Place> Startings = [];
    public List<int> Starters = [], Relievers = [], Closers = [];
    public List<ArenaRule> Rules = [];
    /// <summary>Tactic cards left.</summary>
    public Dictionary<string, int> Cards = [];
    public List<ArenaGame> Games = [];
    /// <summary>The opponent of the open round.</summary>
    public ArenaMatch? Match;
    /// <summary>Rounds whose reward was taken.</summary>
    public int Taken;
    /// <summary>Who has left the club since the last game: the team is still shown as it played.</summary>
    public List<OwnCard> Left = [];

    public int Wins => Games.Count(g => g.Win);
    public IEnumerable<int> All => Startings.Select(s => s.Card).Concat(Starters).Concat(Relievers).Concat(Closers);
    public bool IsFull => Startings.Count > 0 && All.All(id => id > 0);

    /// <summary>A card leaves the club: before the entry its place is empty again.</summary>
    public void Keep(OwnCard card)
    {
        if (!All.Contains(card.Id)) return;
        if (Joined)
        {
            Left.Add(card.Copy());
            return;
        }
        Startings = Startings.ConvertAll(s => s.Card == card.Id ? s with { Card = 0 } : s);
        foreach (var places in new[] { Starters, Relievers, Closers })
            if (places.IndexOf(card.Id) is >= 0 and var place) places[place] = 0;
    }
}

/// <summary>How many cards of a kind must or may be in the team.</summary>
public sealed class ArenaRule
{
    public string League = "", PlayerType = "";
    public int Year, Count;
    public bool IsLimit;
}

public sealed record ArenaGame(int Other, int Own, int Others, bool Win);

public sealed record ArenaMatch(int Other, int Starter);
