namespace Game;

/// <summary>The kind of a team deck.</summary>
public enum DeckType
{
    NONE = -1, TEAM_YEAR, TEAM, YEAR, DUAL_TEAM_YEAR, DUAL_TEAM, DUAL_YEAR, DIVISION_YEAR, DIVISION_ALLSTAR, DUAL_TEAM_ALLSTAR, CENTURY_DIVISION
}
