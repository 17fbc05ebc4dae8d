namespace Game;

/// <summary>The order of the position labels on big cards.</summary>
public enum POSITION_LABELCHANGER_INDEX_BIGCARD { C, B1, B2, B3, SS, OF, SP, RP, CP }
