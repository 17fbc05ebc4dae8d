namespace Game;

/// <summary>What the title screen's observers wait for.</summary>
public enum MESSAGE_TYPE { TITLE_HAVE_DATA, TITLE_EMPTY_DATA }
