namespace Game;

/// <summary>How a pitcher delivers the ball: overhand, under or from the side.</summary>
public enum PitchingType { PITCHING_TYPE_O, PITCHING_TYPE_U, PITCHING_TYPE_S }
