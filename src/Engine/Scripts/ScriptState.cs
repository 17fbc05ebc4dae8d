using System.Collections;
using Lua;

namespace Engine;

/// <summary>
/// Runs Lua 5.1 scripts that come from elsewhere: they reach neither files nor programs nor the network, and a call that goes on
/// for too long is stopped. What scripts define stays between calls.
/// </summary>
public sealed class ScriptState
{
    const string Interpreter = "Lua-CSharp: ";  // stands before its messages
    readonly LuaState state = Lua51.Open();
    readonly WorkLimit limit = new();
    CancellationToken stop;
    int depth;

    /// <summary>How long a call may work; the time in which a busy machine lets it wait hardly counts.</summary>
    public TimeSpan Limit { get; init; } = TimeSpan.FromSeconds(2);

    /// <summary>A variable that all scripts see.</summary>
    public object? this[string name]
    {
        get => Lua51.ToNet(state.Environment[name]);
        set => state.Environment[name] = ToLua(value);
    }

    /// <summary>Gives scripts a function of the game. It brings back nothing.</summary>
    public void Register(string name, Action<ScriptArguments> function) => state.Environment[name] = new LuaFunction(name, (call, _) =>
    {
        try
        {
            function(new(call, name));
        }
        catch (Exception e) when (e is not (LuaRuntimeException or ScriptError))
        {
            Stage.Report(null, e);              // a fault of the game; the script only learns that its call has failed
            throw;
        }
        return new(call.Return());
    });

    /// <summary>Runs a text as one chunk; errors name it so. Gives what the chunk returns.</summary>
    public object?[] Run(string source, string name) => Protect(() => Call(state.Load(Lua51.Read(source), "@" + name), []));

    /// <summary>Calls a function that a script has defined.</summary>
    public object?[] Call(string function, params object?[] arguments) => Protect(() => Call(state.Environment[function], [.. arguments.Select(ToLua)]));

    // After an error the library leaves values on its stack. A call that the game makes while a script runs shares its limit.
    object?[] Call(LuaValue function, LuaValue[] arguments)
    {
        int top = state.Stack.Count;
        if (depth++ == 0) stop = limit.Begin(Limit);
        try
        {
            var call = state.CallAsync(function, arguments, stop);
            if (!call.IsCompleted) throw new InvalidOperationException("a function of the game may not wait while a script runs");
            return [.. call.Result.Select(Lua51.ToNet)];
        }
        finally
        {
            state.Stack.PopUntil(top);
            if (--depth == 0) limit.End();
        }
    }

    object?[] Protect(Func<object?[]> run)
    {
        try
        {
            return run();
        }
        catch (OperationCanceledException e)
        {
            throw new ScriptError($"the script ran for more than {Limit.TotalSeconds} seconds and was stopped", e);
        }
        catch (Exception e) when (e is LuaRuntimeException or LuaParseException or LuaCompileException or LuaStackOverflowException)
        {
            throw new ScriptError(Lua51.ToNet(e.Message.Replace(Interpreter, "")), e);
        }
    }

    static LuaValue ToLua(object? value) => value switch
    {
        null => LuaValue.Nil,
        string text => Lua51.ToBytes(text),
        bool truth => truth,
        ScriptTable table => table.Table,
        IDictionary map => Table(map.Keys.Cast<object>().Select(k => (ToLua(k), ToLua(map[k])))),
        IEnumerable list => Table(list.Cast<object?>().Select((item, i) => ((LuaValue)(i + 1), ToLua(item)))),
        IConvertible number => number.ToDouble(null),
        _ => throw new ArgumentException($"a {value.GetType().Name} can't be given to a script"),
    };

    static LuaTable Table(IEnumerable<(LuaValue Key, LuaValue Value)> entries)
    {
        var table = new LuaTable();
        foreach (var (key, value) in entries) table[key] = value;
        return table;
    }
}
