namespace Game;

/// <summary>A record in the list of a player's profile.</summary>
public sealed class TraitListItem(MetaTrait trait, TeamPlayer teamPlayer, bool isActive) : IReuseCellData
{
    public int Index { get; set; }
    public readonly MetaTrait _trait = trait;
    public readonly TeamPlayer _teamPlayer = teamPlayer;
    public readonly bool _isActive = isActive;
}
