namespace Game;

/// <summary>A place in the line-up.</summary>
public enum RosterPosition
{
    ROSTER_POS_NULL = -1, ROSTER_POS_C, ROSTER_POS_B1, ROSTER_POS_B2, ROSTER_POS_B3, ROSTER_POS_SS,
    ROSTER_POS_LF, ROSTER_POS_CF, ROSTER_POS_RF, ROSTER_POS_DH, ROSTER_POS_P
}
