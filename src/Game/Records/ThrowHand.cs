namespace Game;

/// <summary>The hand a player throws with; S is either.</summary>
public enum ThrowHand { THROW_HAND_R, THROW_HAND_L, THROW_HAND_S }
