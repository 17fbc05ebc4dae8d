namespace Engine;

/// <summary>A script can't be read, has failed or was stopped.</summary>
public sealed class ScriptError(string message, Exception? inner = null) : Exception(message, inner)
{
    /// <summary>Its text can't be read, so nothing has run.</summary>
    public bool IsInText => InnerException is Lua.LuaParseException or Lua.LuaCompileException;
}
