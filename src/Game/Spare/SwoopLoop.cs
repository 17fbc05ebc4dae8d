namespace Game;

/// <summary>How a tween repeats: from the beginning, back and forth, or on from where it has come.</summary>
public enum SwoopLoop { Restart, Yoyo, Incremental }
