namespace Game;

/// <summary>Which of the downloaded pictures are meant.</summary>
public enum TEXTURE_TYPE { NONE, HELP }
