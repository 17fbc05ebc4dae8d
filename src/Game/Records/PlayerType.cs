namespace Game;

/// <summary>The kind of a card.</summary>
public enum PlayerType { NORMAL, SEASON, SPECIAL, MONSTER, PREVIEW, FRANCHISE, ACE, LIVE, FA, CLASSIC, ULTIMATE, ULTIMATE_FA, NONE }
