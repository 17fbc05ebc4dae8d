namespace Game;

/// <summary>What the refunds of new cards do to the AP that the club shows.</summary>
public enum PlayerGetUpdateMode { PLAYER_GET_UPDATE_MODE_NORMAL, PLAYER_GET_UPDATE_MODE_ADJUST, PLAYER_GET_UPDATE_MODE_NONE }
