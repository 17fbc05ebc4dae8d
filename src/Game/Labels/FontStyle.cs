namespace Game;

/// <summary>The weight in which a label is drawn.</summary>
public enum FontStyle { Normal, Bold }
