namespace Game;

/// <summary>What the buttons of a filter list show their value with.</summary>
public enum LIST_TYPE { LABEL, TEXTURE, SPRITE }
