namespace Server;

/// <summary>How far a club has come in the classic series.</summary>
public sealed class ClassicBook
{
    /// <summary>Games of this day.</summary>
    public int Day, Played;
    /// <summary>Stages won in each series.</summary>
    public Dictionary<int, int> Won = [];
    /// <summary>The game that is prepared: its series, 0 for none, the players to choose from, and the chosen one, from 1.</summary>
    public int Series, Key;
    public List<KeyPlayer> Offer = [];
    /// <summary>What wins have brought, until it is taken.</summary>
    public List<Good> Due = [];
}
