namespace Game;

/// <summary>Fielder or pitcher; ALL is for filters only.</summary>
public enum PlayerCategory { NONE = -1, PLAYER_CATEGORY_FIELDER, PLAYER_CATEGORY_PITCHER, PLAYER_CATEGORY_ALL }
