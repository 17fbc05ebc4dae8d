namespace Game;

/// <summary>What the player adds to his trades while the screen is open.</summary>
public sealed class TradeOption
{
    public bool useAp, useCash;
    /// <summary>What the second one costs.</summary>
    public int cashPrice;
    /// <summary>Asked once for each visit.</summary>
    public bool useCashConfirmed;
    public TradeTeamOption tradeTeamOption = new([], 0);
}
