using SkiaSharp;
using Server;

namespace Walks;

/// <summary>
/// A journey through the real client and its server in one process: without a window, with clocks moved by hand. Each step tells
/// one line and takes one picture; a step that fails, or an error in the log, ends the walk. Texts that nobody can read fail it at its end.
/// </summary>
public abstract partial class Walk
{
    const float Frame = 1 / 60f;
    const string End = "Walk";
    const int LinesOfFault = 12;                // of the log, told with a fault: what led to it

    readonly List<string> log = [];
    readonly HandClock clock = new(new(2026, 5, 4, 12, 0, 0, TimeSpan.Zero));
    readonly ServerClock serverClock = new();
    readonly HashSet<string> textFaults = [];
    int steps;
    string data = "";

    protected WalkOptions Options { get; private set; } = null!;
    protected Stage Stage { get; private set; } = null!;
    protected GameServer Server { get; private set; } = null!;
    internal WalkTransport Transport { get; } = new();
    /// <summary>The server's number of the club that plays.</summary>
    protected static int Club => GameContext.Instance.GetTeam().teamId;
    /// <summary>What the client has logged so far.</summary>
    protected IReadOnlyList<string> Log => log;

    protected abstract void Go();

    // ---- running

    /// <summary>By name, without "Walk" at its end.</summary>
    public static IReadOnlyDictionary<string, Type> All { get; } = typeof(Walk).Assembly.GetTypes()
        .Where(t => t.IsSubclassOf(typeof(Walk)) && !t.IsAbstract).ToDictionary(t => t.Name[..^End.Length], StringComparer.OrdinalIgnoreCase);

    /// <summary>Runs a walk to its end, or throws. Its name may have hyphens between the words, or be that of the class.</summary>
    public static void Run(string name, WalkOptions options)
    {
        if (!All.TryGetValue(name.Replace("-", "").Replace(End, ""), out var type))
        {
            var fault = $"no walk \"{name}\", but {string.Join(", ", All.Keys.Order())}";
            options.Tell(fault);
            throw new WalkFailedException(name, fault);
        }
        ((Walk)Activator.CreateInstance(type)!).Run(options);
    }

    void Run(WalkOptions options)
    {
        Options = options;
        if (Directory.Exists(options.Folder)) foreach (var old in Directory.GetFiles(options.Folder, "??*-*.png")) File.Delete(old);
        var data = TemporaryFolders.Make("walk");
        Stage = NewStage(new() { Language = LanguageManager.getLangTypeByStringLang(options.Language) });
        serverClock.Set(clock.Now);
        try
        {
            StartServer(data);
            Go();
            Step("end", Settle);
            if (textFaults.Count > 0) throw new WalkFailedException("texts", string.Join("\n", textFaults));
        }
        finally
        {
            if (Server is not null) StopServer();
            if (options.Folder is not null) File.WriteAllLines(Path.Combine(options.Folder, "log.txt"), log);
            Stage.Device.Dispose();
            Directory.Delete(this.data, true);
        }
    }

    void StartServer(string data)
    {
        this.data = data;
        Server = Finish(GameServer.Start(new()
        {
            DataFolder = data, ContentFolder = GameContent.Folder, ResourceFolder = GameContent.Downloads, World = Options.World, Clock = serverClock, Seed = (uint)Math.Max(1, Options.Seed), Log = log.Add,
            StoreKey = StoreKey.Public(Stage.Device.DataFolder), ClientKey = WalkTransport.ClientKey, IsTest = DeveloperKey != "", DeveloperKey = DeveloperKey, Teaches = IsTaught,
        }));
        Connect();
    }

    /// <summary>Client and server end where they are and start anew, with what they have kept. Enter comes back to the club.</summary>
    protected void Crash() => Step("the program ends suddenly", () =>
    {
        StopServer();
        Stage.Device.Begin();
        Stage = NewStage(Stage.Device);
        StartServer(data);
    });

    /// <summary>The client begins anew and can read neither its settings nor their copy; the server keeps its clubs.</summary>
    protected void LoseSettings() => Step("the settings and their copy are damaged", () =>
    {
        StopServer();
        var old = Stage.Device;
        old.Settings.Flush();
        foreach (var file in Directory.GetFiles(old.DataFolder, "settings.json*")) File.WriteAllText(file, "{");
        Stage = NewStage(new(old.DataFolder) { Language = old.Language });
        StartServer(data);
    });

    /// <summary>Somebody else plays, on a machine where nobody has played yet.</summary>
    protected void ChangePlayer() => Step("another player on his own machine", () =>
    {
        StopServer();
        Stage.Device.Dispose();
        Directory.Delete(data, true);
        Stage = NewStage(new() { Language = Stage.Device.Language });
        StartServer(TemporaryFolders.Make("walk"));
    });

    /// <summary>Whether new clubs begin with the guided first hour.</summary>
    protected virtual bool IsTaught => false;

    /// <summary>Whether the client has only what a player has before the first download.</summary>
    protected virtual bool IsBuiltInOnly => false;

    /// <summary>With one, the server is in test mode.</summary>
    protected virtual string DeveloperKey => "";

    Stage NewStage(Device device) => new(GameContent.Load(Options.Language, isBuiltInOnly: IsBuiltInOnly), Options.Width) { Output = log.Add, TimeProvider = clock, Random = new(Options.Seed), Device = device };

    void Connect() => (KivNet.API_SERVER, KivNet.Transport) = (Server.ApiAddress, Transport);

    // As the window does it.
    void FollowRestart()
    {
        if (!Stage.Device.IsRestarting) return;
        Stage.Device.FinishRestart();
        Stage = NewStage(Stage.Device);
        Connect();
        Stage.LoadScene("FirstScene").Forget();
    }

    void StopServer() => Finish(Task.Run(async () =>
    {
        await Server.DisposeAsync();
        return true;
    }));

    T Finish<T>(Task<T> task)
    {
        T result = default!;
        var taken = Take();
        while (!taken.IsCompleted) Stage.Step(0);
        taken.Forget();
        return result;

        async Task Take() => result = await task;
    }

    /// <summary>What the player sees now.</summary>
    protected SKSurface Draw()
    {
        var surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Engine.Stage.Height));
        surface.Canvas.Clear(SKColors.Black);
        Stage.Draw(surface, 1);
        return surface;
    }

    // ---- steps

    /// <summary>One line, one picture; what it does may fail by throwing.</summary>
    protected void Step(string what, Action act)
    {
        var title = $"{++steps:00} {what}";
        int logged = log.Count;
        string? fault = null;
        try
        {
            act();
        }
        catch (WalkFailedException e)
        {
            fault = what.EndsWith(e.Step, StringComparison.Ordinal) ? e.Reason : e.Message;
        }
        int last = log.FindIndex(logged, l => l.Contains("Exception"));
        if (last >= 0) fault ??= log[last]; else last = log.Count - 1;
        Options.Tell(fault is null ? title : $"{title}  FAILED: {fault}");
        if (Options.Folder is not null) Save(title);
        if (fault is not null)
        {
            var before = string.Join("\n", log.Take(last).TakeLast(LinesOfFault).Select(line => "   " + line));
            Options.Tell(before);
            throw new WalkFailedException(title, $"{fault}\n{before}");
        }
        ReadTexts();
    }

    // What is on its way is looked at again when it has arrived.
    void ReadTexts()
    {
        var faults = TextFaults.Find(Stage);
        if (faults.Count == 0) return;
        Settle();
        foreach (var fault in TextFaults.Find(Stage).Intersect(faults)) if (textFaults.Add(fault)) Options.Tell("   " + fault);
    }

    void Save(string title)
    {
        // photos are decoded in the background when they are first seen
        for (Draw().Dispose(); Stage.Content.Look.IsDecoding; Draw().Dispose()) Stage.Step(0);
        using var surface = Draw();
        using var pixels = surface.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, 1))!;       // a fifth of the time of the best one
        Directory.CreateDirectory(Options.Folder!);
        File.WriteAllBytes(Path.Combine(Options.Folder!, string.Concat(title.Select(c => char.IsLetterOrDigit(c) ? c : '-')) + ".png"), png.ToArray());
    }
}
