namespace Game;

/// <summary>The half of an inning: the away side bats in the upper one.</summary>
public enum InningType { UP, DOWN }
