namespace Game;

/// <summary>A candidate in the list of core players.</summary>
public sealed class CorePlayerListItem(TeamPlayer player, CorePlayerListPopup popup) : IReuseCellData
{
    public readonly TeamPlayer Player = player;
    public readonly CorePlayerListPopup CorePlayerListPopup = popup;
    public bool IsSelected;

    public int Index { get; set; }
}
