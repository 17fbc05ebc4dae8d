namespace Game;

/// <summary>Marks a popup's big card.</summary>
public sealed class PopupBigCard : Component;
