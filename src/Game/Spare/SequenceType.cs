namespace Game;

/// <summary>Whether a tween follows on those before it or begins at a time of its own.</summary>
public enum SequenceType { Append, Insert }
