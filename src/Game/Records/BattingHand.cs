namespace Game;

/// <summary>The side a player bats from; S is either.</summary>
public enum BattingHand { BATTING_HAND_R, BATTING_HAND_L, BATTING_HAND_S }
