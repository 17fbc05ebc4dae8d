namespace Engine;

/// <summary>A script can't be read, has failed or was stopped.</summary>
public sealed class ScriptError(string message, Exception? inner = null) : Exception(message, inner);
