using Lua;

namespace Engine;

/// <summary>What a script has given to a function of the game, counted from 1. A wrong kind stops the script with an error.</summary>
public readonly struct ScriptArguments
{
    readonly LuaFunctionExecutionContext call;
    readonly string function;

    internal ScriptArguments(LuaFunctionExecutionContext call, string function) => (this.call, this.function) = (call, function);

    /// <summary>A number is taken as a text too.</summary>
    public string Text(int i) => At(i) is { Type: LuaValueType.String or LuaValueType.Number } value ? Lua51.ToNet(Lua51.ToText(value))!.ToString()! : throw Wrong(i, "string");

    public double Number(int i) => At(i) is { Type: LuaValueType.Number } value ? value.Read<double>() : throw Wrong(i, "number");

    /// <summary>A number without its fraction.</summary>
    public int Integer(int i) => (int)Number(i);

    /// <summary>Everything but nil and false is true.</summary>
    public bool Truth(int i) => At(i).ToBoolean();

    public List<string> Texts(int i)
    {
        if (At(i).Type != LuaValueType.Table) throw Wrong(i, "table");
        var table = At(i).Read<LuaTable>();
        var texts = new List<string>();
        for (int n = 1; n <= table.ArrayLength; n++)
            texts.Add(table[n].Type is LuaValueType.String or LuaValueType.Number ? Lua51.ToNet(Lua51.ToText(table[n]))!.ToString()! : throw Wrong(i, "list of strings"));
        return texts;
    }

    LuaValue At(int i) => i <= call.ArgumentCount ? call.GetArgument(i - 1) : LuaValue.Nil;

    LuaRuntimeException Wrong(int i, string expected) =>
        new(call.State, $"bad argument #{i} to '{function}' ({expected} expected, got {(i > call.ArgumentCount ? "no value" : At(i).TypeToString())})");
}
