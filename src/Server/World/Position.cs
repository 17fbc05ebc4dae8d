namespace Server;

/// <summary>Where somebody plays. Pitchers come last.</summary>
public enum Position { C, B1, B2, B3, SS, OF, SP, RP, CP }
