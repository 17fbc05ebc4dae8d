namespace Game;

/// <summary>A pitcher's role: starter, reliever or closer.</summary>
public enum PitcherPosition { NONE = -1, PITCHER_POS_SP, PITCHER_POS_RP, PITCHER_POS_CP }
