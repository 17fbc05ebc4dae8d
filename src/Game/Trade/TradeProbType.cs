namespace Game;

/// <summary>What a boost raises.</summary>
public enum TradeProbType { NONE = 10, SPECIAL, MONSTER }
