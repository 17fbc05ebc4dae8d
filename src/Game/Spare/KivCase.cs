namespace Game;

/// <summary>Marks an object as a case of a switch; it does nothing.</summary>
public sealed class KivCase : Component;
