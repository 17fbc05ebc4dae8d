namespace Game;

/// <summary>What the player answered before a trade is sent.</summary>
public enum TRADE_PRESERVE_USETYPE { NONE, NOT_USE, MONSTER_PRESERVE, FRANCHISE_PRESERVE, CLASSIC_PRESERVE, ULTIMATE_PRESERVE, USE_CASH }
