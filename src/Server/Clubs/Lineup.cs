namespace Server;

/// <summary>A club's cards and who of them plays.</summary>
public sealed class Lineup
{
    public List<OwnCard> Cards = [];
    /// <summary>Nine fielders in batting order.</summary>
    public List<Place> Startings = [];
    public List<int> Backups = [], Starters = [], Relievers = [], Closers = [];
    /// <summary>Which of the starters pitches next.</summary>
    public int NextStarter;
    public int Limit;
    /// <summary>The core fielder and the core pitcher.</summary>
    public int[] Core = [0, 0];
    public int DeckYear;
    public string DeckTeam = "", DeckGrade = "";
    public int HighOverall;
    /// <summary>Every card the club ever had, and since when.</summary>
    public Dictionary<int, long> Collected = [];

    public OwnCard? Find(int card) => Cards.Find(c => c.Id == card);
    /// <summary>All who play: the nine, then the pitchers.</summary>
    public IEnumerable<int> First => Startings.Select(s => s.Card).Concat(Starters).Concat(Relievers).Concat(Closers);
}
