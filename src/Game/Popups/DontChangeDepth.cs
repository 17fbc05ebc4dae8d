namespace Game;

/// <summary>Marks what keeps its own depth among the popups.</summary>
public sealed class DontChangeDepth : Component;
