namespace Game;

/// <summary>Why the store refused.</summary>
public sealed record ErrorStateValue(string errorCode = "", string errorValue = "", string errorMsg = "");
