namespace Game;

/// <summary>Marks the title screen.</summary>
public sealed class TitleLoadingLayer : Component;
