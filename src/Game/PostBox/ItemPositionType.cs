namespace Game;

/// <summary>Which positions a chooser offers.</summary>
public enum ItemPositionType { SELECT_POSITION_PITCHER = 0, SELECT_POSITION_FIELDER = 2 }
