namespace Game;

/// <summary>Marks an object of which no copies are made.</summary>
public sealed class EffectStaysOff : Component;
