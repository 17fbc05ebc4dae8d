namespace Game;

/// <summary>Runs the scripts of the inventory.</summary>
public sealed class InventoryScriptEngine : CommonScriptEngine
{
    /// <summary>None until somebody makes it.</summary>
    public static InventoryScriptEngine? Instance => null;
}
