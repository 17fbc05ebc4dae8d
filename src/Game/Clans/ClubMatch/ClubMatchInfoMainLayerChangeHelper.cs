namespace Game;

/// <summary>Opens the club match's main screen.</summary>
public sealed class ClubMatchInfoMainLayerChangeHelper : ClubMatchChangeHelper;
