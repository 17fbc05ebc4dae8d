using Lua;

namespace Engine;

/// <summary>A table of a script. Its values are texts, numbers, truth values, tables or none.</summary>
public sealed class ScriptTable(LuaTable table)
{
    internal LuaTable Table => table;

    public object? this[string key] => Lua51.ToNet(table[Lua51.ToBytes(key)]);

    /// <summary>A text or number as text; empty when there is neither.</summary>
    public string Text(string key) => Lua51.ToNet(Lua51.ToText(table[Lua51.ToBytes(key)])) as string ?? "";

    /// <summary>The values at 1, 2 … up to the first gap.</summary>
    public IEnumerable<object?> List => Enumerable.Range(1, table.ArrayLength).Select(i => Lua51.ToNet(table[i]));
}
