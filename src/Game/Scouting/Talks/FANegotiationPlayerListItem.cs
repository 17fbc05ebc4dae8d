namespace Game;

/// <summary>A player who could be invited.</summary>
public sealed class FANegotiationPlayerListItem(TeamPlayer player, FANegotiationPlayerListPopup popup) : IReuseCellData
{
    public int Index { get; set; }
    public TeamPlayer Player => player;
    public FANegotiationPlayerListPopup Popup => popup;
}
