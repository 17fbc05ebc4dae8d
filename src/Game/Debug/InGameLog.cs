namespace Game;

/// <summary>Keeps the log of a debug start: all lines in order, and each text once. Nothing secret gets in.</summary>
public sealed class InGameLog : SingletonBehaviour<InGameLog>
{
    /// <summary>Of the lines, and of the different texts, in each group; later ones only raise the count of theirs.</summary>
    public const int maxAllowedLog = 1000;

    const string ClearOnNewScene = "InGameLogs_clearOnNewSceneLoaded";

    readonly List<LogEntry> logs = [], collapsedLogs = [];
    readonly Dictionary<string, LogEntry> entries = [];
    readonly int[] lines = new int[3], texts = new int[3];

    /// <summary>Grows with each line.</summary>
    public int Version { get; private set; }

    public bool isClearOnNewSceneLoaded
    {
        get => KivUserDefault.Instance.GetBoolForKey(ClearOnNewScene);
        set => KivUserDefault.Instance.SetBoolForKey(ClearOnNewScene, value);
    }

    public IReadOnlyList<LogEntry> GetListLog(bool isCollapse) => isCollapse ? collapsedLogs : logs;
    public int CountOf(int group, bool isCollapse) => (isCollapse ? texts : lines)[group];

    protected override void OnCreate()
    {
        base.OnCreate();
        var write = Stage.Current.Output;
        Stage.Current.Output = text =>
        {
            write(text);
            var parts = text.Split('\n', 2);
            LogEvent(parts[0], parts.ElementAtOrDefault(1) ?? "", text.StartsWith(CommonScriptEngine.ErrorMark) ? LogKind.Warning : text.Contains("Exception") ? LogKind.Exception : LogKind.Log);
        };
        Stage.Current.SceneLoaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => Stage.Current.SceneLoaded -= OnSceneLoaded;

    protected override void OnStart() => CheckHardWare();

    void OnSceneLoaded()
    {
        if (!isClearOnNewSceneLoaded) return;
        Clear();
        CheckHardWare();
    }

    /// <summary>So that an export tells where it was made.</summary>
    void CheckHardWare()
    {
        var (stage, device, parts) = (Stage.Current, Stage.Current.Device, Stage.Current.Device.Hardware);
        var figures = $"HWD:/deviceModel:{device.Model}/deviceName:{device.Name}/gpuName:{parts.Gpu}/gpuType:{parts.GpuType}/gpuMemory:{parts.GpuMemory}/maxSize:{parts.MaxTextureSize}"
            + $"/cpuType:{parts.Processor}/cpu:{parts.Megahertz}/Memory:{parts.Memory}/Screen wid:{stage.Width} hei:{Stage.Height}";
        LogEvent($"Statistic about {device.Model} [ {figures} ] ", figures, LogKind.Warning);
        var touch = $"Touch : /touchSupported={device.HasTouchScreen} /touchPressureSupported=False /multiTouchEnabled={device.HasTouchScreen} /stylusTouchSupported=False /simulateMouseWithTouches=False";
        LogEvent(touch, touch, LogKind.Log);
    }

    public void LogEvent(string condition, string stacktrace, LogKind kind, Colour? colour = null)
    {
        condition = Secrets.Hide(condition);
        if (entries.TryGetValue(condition, out var entry)) entry.count++;
        else
        {
            entry = new(kind, condition, Secrets.Hide(stacktrace), colour);
            if (texts[entry.Group] >= maxAllowedLog) return;
            texts[entry.Group]++;
            entries[condition] = entry;
            collapsedLogs.Add(entry);
        }
        Version++;
        if (lines[entry.Group] >= maxAllowedLog) return;
        lines[entry.Group]++;
        logs.Add(entry);
    }

    public void Clear()
    {
        logs.Clear();
        collapsedLogs.Clear();
        entries.Clear();
        Array.Clear(lines);
        Array.Clear(texts);
        Version++;
    }

    /// <summary>Writes all lines into a file of the game's folder; the log tells which, or why not.</summary>
    public void ExportCSV()
    {
        static string Quoted(string text) => $"\"{text.Replace("\"", "\"\"")}\"";
        var path = Path.Combine(Stage.Current.Device.DataFolder, $"{Clock.Now:yyyyMMddHHmmss}.csv");
        try
        {
            Directory.CreateDirectory(Stage.Current.Device.DataFolder);
            File.WriteAllLines(path, ["Type,Message,Stack", .. logs.Select(l => $"{l.logType},{Quoted(l.condition)},{Quoted(l.stacktrace)}")]);
            LegacyLog.Log("Log Exported to: " + path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LegacyLog.LogError($"Exception During Export to: {path}\n{e.Message}");
        }
    }
}
