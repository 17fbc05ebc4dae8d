namespace Game;

/// <summary>The places of the first line-up.</summary>
public enum REGISTER_LINEUP_TAG { C, B1, B2, B3, SS, LF, CF, RF, DH, SP, SP1, SP2, SP3, SP4, SP5, RP1, RP2, RP3, RP4, CP }
