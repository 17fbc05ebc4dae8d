namespace Game;

/// <summary>What a card warns of or greets with.</summary>
public enum CARD_STATE { FATIGUE = 1, SPNOSTARTING, INJURY, NEW }
