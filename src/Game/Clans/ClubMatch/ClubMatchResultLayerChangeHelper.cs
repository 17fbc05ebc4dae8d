namespace Game;

/// <summary>Opens the result of a club match.</summary>
public sealed class ClubMatchResultLayerChangeHelper : ClubMatchChangeHelper;
