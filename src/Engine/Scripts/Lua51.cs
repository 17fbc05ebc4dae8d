using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Lua;
using Lua.Standard;

namespace Engine;

/// <summary>
/// Makes the interpreter, which speaks Lua 5.2, behave like 5.1: strings are bytes, numbers print as %.14g, functions have their
/// old names. A byte from 0x80 up travels as the private-use character 0xE000 + byte: neither letter nor blank, the same in
/// upper and lower case.
/// </summary>
static partial class Lua51
{
    const int FirstHigh = 0x80, HighPlane = 0xE000;
    const int MostNested = 200;                 // as 5.1 has it

    /// <summary>Only what can't leave the script.</summary>
    public static LuaState Open()
    {
        var state = LuaState.Create();
        state.OpenBasicLibrary();
        state.OpenMathLibrary();
        state.OpenStringLibrary();
        state.OpenTableLibrary();
        state.OpenCoroutineLibrary();
        state.OpenDebugLibrary();               // for the prelude alone
        var globals = state.Environment;
        foreach (var name in new[] { "dofile", "loadfile", "rawlen", "collectgarbage" }) globals[name] = LuaValue.Nil;
        globals["print"] = new LuaFunction("print", (call, _) =>
        {
            Stage.Log(string.Join("\t", Enumerable.Range(0, call.ArgumentCount).Select(i => ToNet(ToText(call.GetArgument(i)).ToString()))));
            return new(call.Return());
        });
        int nested = 0;
        // Functions that call the script again: ending them one out of the other takes ever longer.
        LuaFunction Nesting(string name, Func<LuaFunctionExecutionContext, CancellationToken, ValueTask<int>> function) => new(name, async (call, stop) =>
        {
            if (nested == MostNested) throw new LuaRuntimeException(call.State, "stack overflow");
            nested++;
            try
            {
                return await function(call, stop);
            }
            finally
            {
                nested--;
            }
        });
        globals["tostring"] = Nesting("tostring", (call, stop) =>
            call.GetArgument(0).Type == LuaValueType.Number ? new(call.Return(ToText(call.GetArgument(0)))) : BasicLibrary.Instance.ToString(call, stop));
        OpenStrings(globals["string"].Read<LuaTable>(), globals["table"].Read<LuaTable>(), globals);
        globals["table"].Read<LuaTable>()["sort"] = Nesting("sort", TableLibrary.Instance.Sort);
        globals["string"].Read<LuaTable>()["gsub"] = Nesting("gsub", async (call, stop) => call.Return(await Replace(call, stop)));
        var prelude = state.DoStringAsync(Prelude, "=prelude");
        if (!prelude.IsCompletedSuccessfully) throw new InvalidOperationException("the scripts' prelude failed");
        globals["debug"] = LuaValue.Nil;
        return state;
    }

    // ---- texts

    static char CharOf(byte b) => b < FirstHigh ? (char)b : (char)(HighPlane + b);

    /// <summary>A text as a script has it.</summary>
    public static string ToBytes(string text)
    {
        if (Ascii.IsValid(text)) return text;
        var utf8 = Encoding.UTF8.GetBytes(text);
        return string.Create(utf8.Length, utf8, static (chars, bytes) =>
        {
            for (int i = 0; i < chars.Length; i++) chars[i] = CharOf(bytes[i]);
        });
    }

    /// <summary>A script's text as the game has it.</summary>
    public static string ToNet(string bytes) => Ascii.IsValid(bytes) ? bytes : Encoding.UTF8.GetString([.. bytes.Select(c => (byte)c)]);

    public static object? ToNet(LuaValue value) => value.Type switch
    {
        LuaValueType.String => ToNet(value.Read<string>()),
        LuaValueType.Number => value.Read<double>(),
        LuaValueType.Boolean => value.Read<bool>(),
        LuaValueType.Table => new ScriptTable(value.Read<LuaTable>()),
        _ => null,
    };

    /// <summary>A number becomes the text that 5.1 prints for it; everything else stays.</summary>
    public static LuaValue ToText(LuaValue value) => value.Type == LuaValueType.Number ? NumberText(value.Read<double>()) : value;

    // ---- the source

    [GeneratedRegex("""
        --\[(=*)\[[\s\S]*?(?:\]\1\]|\z)|--[^\n]*|\[(=*)\[[\s\S]*?(?:\]\2\]|\z)        # comments and long strings
        |(?<quoted>"(?:\\[\s\S]|[^"\\])*(?:"|\z)|'(?:\\[\s\S]|[^'\\])*(?:'|\z))        # what has no end ends with the text, which is read only once so
        |\.\.\.|(?<join>\.\.)
        |(?<![\w.])0[xX](?<hex>[0-9a-fA-F]{1,16})(?![\w.])
        """, RegexOptions.IgnorePatternWhitespace)] private static partial Regex Tokens();
    [GeneratedRegex("""\\(?:(?<code>\d{1,3})|(?<known>[abfnrtv\\"'\r\n])|(?<other>[\s\S]))""")] private static partial Regex Escapes();

    /// <summary>Rewrites what 5.1 reads differently: byte and unknown escapes, long hexadecimal numbers, and numbers joined by "..".</summary>
    public static string Read(string source) => Tokens().Replace(ToBytes(source), token =>
        token.Groups["join"].Success ? " ..__join.. "
        : token.Groups["hex"].Success ? ulong.Parse(token.Groups["hex"].Value, NumberStyles.HexNumber).ToString(CultureInfo.InvariantCulture)
        : token.Groups["quoted"].Success && token.Value.Contains('\\') ? Escapes().Replace(token.Value, ReadEscape)
        : token.Value);

    static string ReadEscape(Match escape) =>
        escape.Groups["other"].Success ? escape.Groups["other"].Value
        : escape.Groups["code"].Success && int.Parse(escape.Groups["code"].Value) is >= FirstHigh and < 256 and var code ? CharOf((byte)code).ToString()
        : escape.Value;
}
