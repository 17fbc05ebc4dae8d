namespace Game;

/// <summary>What the player adds to a trade.</summary>
public sealed class TradeOption
{
    public bool useAp, useCash;
    public TradeTeamOption tradeTeamOption = new();
}
