namespace Game;

/// <summary>One row of what a trade may bring.</summary>
public sealed class TradeProb
{
    public int minOverall, maxOverall;
    public PlayerType type;
    /// <summary>Whole percent, or a fraction of 1 for those who check the odds.</summary>
    public double prob;
    /// <summary>None when the offer leaves no other choice.</summary>
    public TradePlayerType verifierTestTradePlayerType = TradePlayerType.NONE;
}
