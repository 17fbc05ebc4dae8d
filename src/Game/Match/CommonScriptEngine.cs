using System.Text.RegularExpressions;

namespace Game;

/// <summary>
/// The base of the engines that run downloaded scripts. All files of one load form a single chunk; a file that the download
/// lacks is the one that came with the game.
/// </summary>
public abstract partial class CommonScriptEngine : Component
{
    /// <summary>Begins the log line of a script's error.</summary>
    internal const string ErrorMark = "[LUA ERROR] ";
    const string Folder = "script/", Chunk = "scripts";
    const int LineLength = 50, ErrorSize = 15, SyntaxError = 3, RuntimeError = 2;

    protected ScriptState m_state = new();
    protected readonly List<string> m_filenames = [];       // not yet loaded, or not without an error
    readonly List<(string Name, int FirstLine)> loaded = [];
    string error = "";

    // ---- loading

    public virtual bool loadFile(string name) => loadFiles(new[] { name });

    public virtual bool loadFiles(string[] names)
    {
        m_filenames.AddRange(names);
        return loadFiles(m_filenames);
    }

    protected bool loadFiles(List<string> names)
    {
        if (names.Count == 0) return true;
        var texts = names.ConvertAll(loadScriptFile);
        if (texts.Contains(null)) return false;
        loaded.Clear();
        for (int i = 0, line = 1; i < texts.Count; line += texts[i++]!.Count(c => c == '\n')) loaded.Add((names[i], line));
        if (luaL_dostring(m_state, string.Concat(texts)) != 0)
        {
            showLuaErrorMsg();
            return false;
        }
        onLoadingFinished();
        names.Clear();
        return true;
    }

    /// <summary>Gives the scripts what they need from the game.</summary>
    protected virtual void onLoadingFinished() { }

    protected void reset() => m_state = new();

    /// <summary>Loads again what has failed before, once an update has brought it anew.</summary>
    public void onMsg(Msg msg)
    {
        if (msg is not ScriptFileReloadMsg reload || !m_filenames.Exists(reload.filenames.Contains)) return;
        reset();
        loadFiles(m_filenames);
    }

    /// <summary>None when there is no such file.</summary>
    protected static string? loadScriptFile(string name)
    {
        string path = AppContext.Instance.ResPath + Folder + name, shipped = AppContext.Instance.GetPathForStreamingAssets() + Folder + name;
        LegacyLog.Log($"loadScriptFile :[{path}]");
        if (!File.Exists(path))
        {
            LegacyLog.LogWarning($"loadScriptFile2 :[{shipped}]");
            if (!File.Exists(shipped))
            {
                LegacyLog.LogError("loadScriptFile2_1 : Can Not find File!! :" + shipped);
                return null;
            }
            LegacyLog.LogWarning("loadScriptFile2_1 :File.Exists(path) == true");
            path = shipped;
        }
        return ScrambledText.Read(File.ReadAllBytes(path));
    }

    // ---- calls

    /// <summary>Runs a text; 0 when it went well, else showLuaErrorMsg tells why.</summary>
    protected int luaL_dostring(ScriptState state, string text)
    {
        try
        {
            state.Run(text, Chunk);
            return 0;
        }
        catch (ScriptError e)
        {
            error = e.Message;
            return e.IsInText ? SyntaxError : RuntimeError;
        }
    }

    /// <summary>Calls a function of the scripts. An error is shown, and gives none.</summary>
    protected object?[]? Call(string function, params object?[] arguments)
    {
        try
        {
            return m_state.Call(function, arguments);
        }
        catch (ScriptError e)
        {
            error = e.Message;
            showLuaErrorMsg();
            return null;
        }
    }

    protected static int getLuaIntValue(ScriptTable table, string key) => table[key] is double number ? (int)number : 0;
    protected static bool getLuaBoolValue(ScriptTable table, string key) => table[key] is not (null or false);
    protected static string getLuaStrValue(ScriptTable table, string key) => table.Text(key);

    // ---- errors

    /// <summary>Shows the last error.</summary>
    protected void showLuaErrorMsg() => showErrorMsg(Place().Replace(error, m => FileOf(int.Parse(m.Groups[1].Value))));

    protected static void showErrorMsg(string text)
    {
        Stage.Log(ErrorMark + text);
        LegacyLog.Log(text, ErrorSize, new Colour(1, 0, 0));
        var lines = new List<string>();
        int start = 0;
        while (start + LineLength < text.Length && text.LastIndexOf(' ', start + LineLength) is var blank && blank > start)
        {
            lines.Add(text[start..blank]);
            start = blank + 1;
        }
        CommonPopup.create(string.Join("\n", [.. lines, text[start..]]), false, false);
    }

    // A line of the chunk as that of a file.
    string FileOf(int line)
    {
        var file = loaded.LastOrDefault(f => f.FirstLine <= line);
        return $"{file.Name}:{line - file.FirstLine + 1}:";
    }

    [GeneratedRegex(Chunk + @":(\d+):")] private static partial Regex Place();
}
