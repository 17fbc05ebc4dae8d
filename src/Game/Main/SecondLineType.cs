namespace Game;

/// <summary>What a banner of the main screen is about.</summary>
public enum SecondLineType { SNS, TOURNAMENT, DAILYPICK, ARENA }
