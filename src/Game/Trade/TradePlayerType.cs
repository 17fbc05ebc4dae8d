namespace Game;

/// <summary>What may come out of a trade; UP is one step of overall higher.</summary>
public enum TradePlayerType { NONE = -1, NORMAL, NORMAL_UP, SPECIAL, SPECIAL_UP, MONSTER, FRANCHISE, CLASSIC, ULTIMATE }
