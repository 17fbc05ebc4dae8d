namespace Game;

/// <summary>What the player wants of a league's reward.</summary>
public sealed class LeagueRewardOption
{
    public YearSelectOption yearOption = new();
    /// <summary>1 for the first reward on offer, 2 for the second.</summary>
    public int reportOption = 1;
}
