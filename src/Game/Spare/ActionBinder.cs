namespace Game;

/// <summary>Lets a widget call methods with values of the dictionary above it.</summary>
public sealed class ActionBinder : DataBinder<ActionBinding>;
