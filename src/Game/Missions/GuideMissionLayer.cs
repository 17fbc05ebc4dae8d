namespace Game;

/// <summary>The guide missions, which may lie over another screen.</summary>
public abstract class GuideMissionLayer : CommonLayer;
