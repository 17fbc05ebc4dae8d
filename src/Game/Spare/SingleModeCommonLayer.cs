namespace Game;

/// <summary>A screen without logic of its own.</summary>
public sealed class SingleModeCommonLayer : CommonLayer;
