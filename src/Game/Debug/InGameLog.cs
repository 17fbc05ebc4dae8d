namespace Game;

/// <summary>Shows developers the log.</summary>
public sealed class InGameLog : SingletonBehaviour<InGameLog>;
