using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Lua;
using Lua.Standard;

namespace Engine;

// Strings and numbers as 5.1 treats them.
static partial class Lua51
{
    const int LongestText = 1 << 24;            // characters

    static void OpenStrings(LuaTable text, LuaTable table, LuaTable globals)
    {
        // s: a text is wanted, n: a whole number, -: anything
        var (strings, tables) = (StringLibrary.Instance, TableLibrary.Instance);
        Convert(text, "len", "s", strings.Len);
        Convert(text, "sub", "snn", strings.Sub);
        Convert(text, "rep", "sn", strings.Rep);
        Convert(text, "upper", "s", strings.Upper);
        Convert(text, "lower", "s", strings.Lower);
        Convert(text, "reverse", "s", strings.Reverse);
        OpenPatterns(text);
        Convert(table, "insert", "-n", tables.Insert);
        Convert(table, "remove", "-n", tables.Remove);
        Convert(table, "concat", "-snn", tables.Concat);
        Convert(table, "unpack", "-nn", tables.Unpack);
        Convert(globals, "select", "n", BasicLibrary.Instance.Select);
        text["format"] = new LuaFunction("format", (call, _) => new(call.Return(Format(call))));
        text["byte"] = new LuaFunction("byte", (call, _) => new(call.Return(Bytes(call))));
        text["char"] = new LuaFunction("char", (call, _) =>
            new(call.Return(string.Concat(Enumerable.Range(0, call.ArgumentCount).Select(i => CharOf((byte)call.GetArgument<double>(i)))))));
    }

    static void Convert(LuaTable library, string name, string kinds, Func<LuaFunctionExecutionContext, CancellationToken, ValueTask<int>> function) =>
        library[name] = new LuaFunction(name, (call, stop) =>
        {
            stop.ThrowIfCancellationRequested();
            if (name != "insert" || call.ArgumentCount > 2) Convert(call, kinds);
            if (name == "rep" && call.ArgumentCount > 1 && call.GetArgument<string>(0).Length * call.GetArgument<double>(1) > LongestText) throw new LuaRuntimeException(call.State, "the text is too long");
            return function(call, stop);
        });

    // 5.1 takes a number where a text is wanted, and cuts its fraction off where a whole one is.
    static void Convert(LuaFunctionExecutionContext call, string kinds)
    {
        for (int i = 0; i < kinds.Length && i < call.ArgumentCount; i++)
        {
            ref var value = ref call.State.Stack[call.FrameBase + i];
            if (value.Type != LuaValueType.Number || kinds[i] == '-') continue;
            value = kinds[i] == 's' ? ToText(value) : Math.Truncate(value.Read<double>());
        }
    }

    static LuaValue[] Bytes(LuaFunctionExecutionContext call)
    {
        Convert(call, "snn");
        var text = call.GetArgument<string>(0);
        int Place(int i, int otherwise) => call.HasArgument(i) && (int)call.GetArgument<double>(i) is var place ? place < 0 ? text.Length + place + 1 : place : otherwise;
        int first = Math.Max(Place(1, 1), 1), last = Math.Min(Place(2, first), text.Length);
        return first > last ? [] : [.. text[(first - 1)..last].Select(c => (LuaValue)(c & 0xFF))];
    }

    // ---- numbers

    static string NumberText(double number) => General(number, 14, keepZeros: false);

    /// <summary>As C prints %.{digits}g.</summary>
    static string General(double number, int digits, bool keepZeros)
    {
        if (double.IsNaN(number)) return double.IsNegative(number) ? "-nan" : "nan";
        if (double.IsInfinity(number)) return number > 0 ? "inf" : "-inf";
        if (number == 0) return double.IsNegative(number) ? "-0" : "0";
        digits = Math.Max(digits, 1);
        var scientific = Scientific(number, digits - 1);
        int e = scientific.IndexOf('e'), exponent = int.Parse(scientific.AsSpan(e + 1), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
        string Trim(string s) => keepZeros || !s.Contains('.') ? s : s.TrimEnd('0').TrimEnd('.');
        return exponent < -4 || exponent >= digits ? Trim(scientific[..e]) + scientific[e..] : Trim(number.ToString("F" + (digits - 1 - exponent), CultureInfo.InvariantCulture));
    }

    // C writes two digits of the exponent where .NET writes three.
    static string Scientific(double number, int digits)
    {
        var text = number.ToString("e" + digits, CultureInfo.InvariantCulture);
        return text[^3] == '0' ? text.Remove(text.Length - 3, 1) : text;
    }

    // ---- string.format

    [GeneratedRegex(@"\G([-+ #0]*)(\d{0,2})(?:\.(\d{0,2}))?(.)", RegexOptions.Singleline)] private static partial Regex Place();

    static string Format(LuaFunctionExecutionContext call)
    {
        var pattern = call.GetArgument<string>(0);
        var text = new StringBuilder();
        int argument = 0;
        for (int i = 0; i < pattern.Length; i++)
        {
            if (pattern[i] != '%' || i + 1 < pattern.Length && pattern[i + 1] == '%')
            {
                text.Append(pattern[i]);
                if (pattern[i] == '%') i++;
                continue;
            }
            var place = Place().Match(pattern, i + 1);
            if (!place.Success) throw new LuaRuntimeException(call.State, "invalid option in 'format'");
            i += place.Length;
            text.Append(Fill(call, ++argument, place));
            if (text.Length > LongestText) throw new LuaRuntimeException(call.State, "the text is too long");
        }
        return text.ToString();
    }

    static string Fill(LuaFunctionExecutionContext call, int argument, Match place)
    {
        string flags = place.Groups[1].Value;
        int width = place.Groups[2].Length > 0 ? int.Parse(place.Groups[2].Value) : 0;
        int? digits = !place.Groups[3].Success ? null : place.Groups[3].Length > 0 ? int.Parse(place.Groups[3].Value) : 0;
        char kind = place.Groups[4].Value[0];
        string text;
        switch (kind)
        {
            case 's' or 'q' or 'c':
                text = kind == 'c' ? CharOf((byte)call.GetArgument<double>(argument)).ToString() : ToText(call.GetArgument(argument)) is { Type: LuaValueType.String } value ? value.Read<string>() : call.GetArgument<string>(argument);
                if (kind == 'q') return "\"" + text.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("\n", "\\\n").Replace("\r", "\\r").Replace("\0", "\\000") + "\"";
                if (kind == 's' && digits < text.Length) text = text[..digits.Value];
                return flags.Contains('-') ? text.PadRight(width) : text.PadLeft(width);
            case 'd' or 'i':
                text = Whole(call.GetArgument<double>(argument), digits);
                if (digits is not null) flags = flags.Replace("0", "");
                break;
            case 'u' or 'x' or 'X' or 'o':
                var bits = (long)call.GetArgument<double>(argument);
                text = (kind switch { 'u' => ((ulong)bits).ToString(CultureInfo.InvariantCulture), 'o' => System.Convert.ToString(bits, 8), _ => bits.ToString(kind.ToString()) }).PadLeft(digits ?? 0, '0');
                return Pad(text, width, flags.Replace("+", "").Replace(" ", ""));
            case 'f' or 'e' or 'E' or 'g' or 'G':
                var number = call.GetArgument<double>(argument);
                text = !double.IsFinite(number) || kind is 'g' or 'G' ? General(number, digits ?? 6, flags.Contains('#'))
                    : kind == 'f' ? number.ToString("F" + (digits ?? 6), CultureInfo.InvariantCulture) : Scientific(number, digits ?? 6);
                if (char.IsUpper(kind)) text = text.ToUpperInvariant();
                if (!double.IsFinite(number)) flags = flags.Replace("0", "");
                break;
            default: throw new LuaRuntimeException(call.State, $"invalid option '%{kind}' to 'format'");
        }
        return Pad(text[0] == '-' ? text : flags.Contains('+') ? "+" + text : flags.Contains(' ') ? " " + text : text, width, flags);
    }

    static string Whole(double number, int? digits)
    {
        var text = Math.Abs((decimal)(long)number).ToString(CultureInfo.InvariantCulture).PadLeft(digits ?? 0, '0');
        return number <= -1 ? "-" + text : text;
    }

    // Zeros go between sign and digits.
    static string Pad(string number, int width, string flags) =>
        flags.Contains('-') ? number.PadRight(width)
        : !flags.Contains('0') ? number.PadLeft(width)
        : number[0] is '-' or '+' or ' ' ? number[0] + number[1..].PadLeft(width - 1, '0')
        : number.PadLeft(width, '0');
}
