namespace Game;

/// <summary>What a line of the log tells; a line that nobody classified is a Log.</summary>
public enum LogKind { Error, Assert, Warning, Log, Exception }
