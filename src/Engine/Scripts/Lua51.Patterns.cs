using System.Text;
using Lua;

namespace Engine;

// The functions that search in texts.
static partial class Lua51
{
    const string Special = "^$*+?.([%-";

    static void OpenPatterns(LuaTable text)
    {
        text["find"] = new LuaFunction("find", (call, stop) => new(call.Return(Find(call, stop, isPlace: true))));
        text["match"] = new LuaFunction("match", (call, stop) => new(call.Return(Find(call, stop, isPlace: false))));
        text["gmatch"] = new LuaFunction("gmatch", (call, _) => new(call.Return(Each(call))));
    }

    static LuaValue[] Find(LuaFunctionExecutionContext call, CancellationToken stop, bool isPlace)
    {
        Convert(call, "ssn");
        string text = call.GetArgument<string>(0), pattern = call.GetArgument<string>(1);
        int from = call.ArgumentCount > 2 && call.GetArgument(2).Type != LuaValueType.Nil ? (int)call.GetArgument<double>(2) : 1;
        from = Math.Clamp(from < 0 ? text.Length + from : from - 1, 0, text.Length);
        if (isPlace && (call.ArgumentCount > 3 && call.GetArgument(3).ToBoolean() || pattern.AsSpan().IndexOfAny(Special) < 0))
        {
            for (; from + pattern.Length <= text.Length; from++)
            {
                stop.ThrowIfCancellationRequested();
                if (text.AsSpan(from).StartsWith(pattern)) return [from + 1, from + pattern.Length];
            }
            return [LuaValue.Nil];
        }
        var search = new LuaPattern(call.State, text, pattern);
        if (!search.Find(from, stop)) return [LuaValue.Nil];
        if (!isPlace) return search.All();
        return [search.Start + 1, search.End, .. search.Captures > 0 ? search.All() : []];
    }

    static LuaValue Each(LuaFunctionExecutionContext call)
    {
        Convert(call, "ss");
        var search = new LuaPattern(call.State, call.GetArgument<string>(0), call.GetArgument<string>(1));
        int at = 0;
        return new LuaFunction("gmatch", (next, stop) =>
        {
            if (!search.Find(at, stop)) return new(next.Return(LuaValue.Nil));
            at = Math.Max(search.End, search.Start + 1);
            return new(next.Return(search.All()));
        });
    }

    static async ValueTask<LuaValue[]> Replace(LuaFunctionExecutionContext call, CancellationToken stop)
    {
        Convert(call, "sssn");
        string text = call.GetArgument<string>(0), pattern = call.GetArgument<string>(1);
        var by = call.GetArgument(2);
        var most = call.ArgumentCount > 3 && call.GetArgument(3).Type != LuaValueType.Nil ? call.GetArgument<double>(3) : double.MaxValue;
        var search = new LuaPattern(call.State, text, pattern);
        var result = new StringBuilder();
        int at = 0, count = 0;
        while (count < most && search.Find(at, stop))
        {
            count++;
            result.Append(text, at, search.Start - at);
            var value = by.Type switch
            {
                LuaValueType.String => Fill(by.Read<string>(), search),
                LuaValueType.Table => by.Read<LuaTable>()[search.Capture(0)],
                LuaValueType.Function => (await call.State.CallAsync(by, search.All(), stop)).FirstOrDefault(),
                _ => throw search.Fault("bad argument #3 to 'gsub' (string/function/table expected)"),
            };
            if (!value.ToBoolean()) result.Append(text, search.Start, search.End - search.Start);
            else result.Append(ToText(value) is { Type: LuaValueType.String } put ? put.Read<string>() : throw search.Fault("invalid replacement value"));
            if (result.Length > LongestText) throw search.Fault("the text is too long");
            at = search.End;
            if (search.End == search.Start && at++ < text.Length) result.Append(text[search.Start]);
            if (search.IsAnchored) break;
        }
        if (at < text.Length) result.Append(text, at, text.Length - at);
        return [result.ToString(), count];
    }

    // %1 is the first capture, %0 all that was found.
    static string Fill(string by, LuaPattern search)
    {
        if (!by.Contains('%')) return by;
        var text = new StringBuilder();
        for (int i = 0; i < by.Length; i++)
        {
            if (by[i] != '%' || ++i == by.Length) text.Append(by[i - (i == by.Length ? 1 : 0)]);
            else if (!char.IsAsciiDigit(by[i])) text.Append(by[i]);
            else text.Append(by[i] == '0' ? search.Whole : ToText(search.Capture(by[i] - '1')).Read<string>());
            if (text.Length > LongestText) throw search.Fault("the text is too long");
        }
        return text.ToString();
    }
}
