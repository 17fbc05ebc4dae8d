namespace Game;

/// <summary>The order of the position labels on small, large and album cards.</summary>
public enum POSITION_LABELCHANGER_INDEX { C, CF, CP, DH, LF, OF, RF, RP, SP, SS, B1, B2, B3 }
