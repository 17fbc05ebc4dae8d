namespace Game;

/// <summary>Runs the scripts of trades.</summary>
public sealed class TradeScriptEngine : CommonScriptEngine
{
    /// <summary>None until somebody makes it.</summary>
    public static TradeScriptEngine? Instance => null;
}
