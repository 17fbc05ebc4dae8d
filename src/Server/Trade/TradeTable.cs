namespace Server;

/// <summary>What trades cost.</summary>
sealed class TradeTable
{
    public Boosts TradeInfo = new();
    /// <summary>The fewest clubs that may be named.</summary>
    public int TeamOptionMinCount;
    /// <summary>By the letter of the dearest card: for the fewest clubs, then for one more each.</summary>
    public Dictionary<string, int[]> TeamOptionPrice = [];
    /// <summary>The items that keep the kind of a card, by its letter.</summary>
    public Dictionary<string, string> Preserve = [];

    public sealed class Boosts
    {
        public int Ap, Cash;
    }
}
