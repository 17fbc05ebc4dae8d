namespace Game;

/// <summary>A place in the field as defence ratings count it.</summary>
public enum DefPos { DEF_POS_C, DEF_POS_B1, DEF_POS_B2, DEF_POS_B3, DEF_POS_SS, DEF_POS_OF }
