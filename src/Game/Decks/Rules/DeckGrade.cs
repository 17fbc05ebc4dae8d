namespace Script;

/// <summary>How many players carry a deck, the best first.</summary>
public enum DeckGrade { S, A, B, C }
