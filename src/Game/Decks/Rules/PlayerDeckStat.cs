namespace Script;

/// <summary>What a deck adds to a card.</summary>
public readonly record struct PlayerDeckStat(int playerId, int stat);
