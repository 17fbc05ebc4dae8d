namespace Game;

/// <summary>A plain rectangle that shows the main texture of its material.</summary>
public sealed class KivRect : Sprite;
