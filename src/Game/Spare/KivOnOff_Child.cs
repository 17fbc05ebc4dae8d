namespace Game;

/// <summary>Marks what a KivOnOff_Root hides when the screen is created.</summary>
public sealed class KivOnOff_Child : Component;
