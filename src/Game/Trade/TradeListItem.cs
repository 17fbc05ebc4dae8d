namespace Game;

/// <summary>A card that may be traded.</summary>
public sealed class TradeListItem(TeamPlayer player) : IReuseCellData
{
    public readonly TeamPlayer m_Player = player;
    public int Index { get; set; }
}
