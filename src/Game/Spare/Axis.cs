namespace Game;

/// <summary>The axis that an outline is seen along.</summary>
public enum Axis { X, Y, Z }
