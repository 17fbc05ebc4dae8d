namespace Game;

/// <summary>How much of a name is shown.</summary>
public enum PLAYER_NAME_TYPE { FULL, LAST }
