namespace Walks;

/// <summary>A debug start: the log with its export, the figures of the screen, the test screens, the check of trade odds, and a login by a club's name.</summary>
public sealed class DebugWalk : Walk
{
    protected override string DeveloperKey => "known to developers only";

    protected override void Go()
    {
        Enter();
        Do("a debug start", () => DeveloperTools.Begin(DeveloperKey));
        Tap("btnTools");
        Tap("toggleFps");
        Tap("toggleTouches");
        Tap("toggleFigures");
        Tap("toggleFrame");
        Tap("btnTools");
        var fps = Shown("fPSInGameLabel")!.Get<Label>()!;
        fps.Text = "";
        Until("the frames are counted", () => fps.Text != "");
        Choose("btnTimes");
        Tap("btnTeamInfo");
        Until("the club is open", () => IsShown(LAYER_TYPE.TEAMINFO));
        Until("and its time noted", () => Shown("strResult")!.Get<Label>()!.Text.Contains("TEAMINFO", StringComparison.Ordinal));
        Tap("btnClose");
        Back();

        Choose("btnConsole");
        Check("the log says on which machine", Lines.Any(l => l.condition.StartsWith("Statistic about", StringComparison.Ordinal)));
        Check("the touches were logged", Lines.Any(l => l.condition == "Hit Collider : btnTeamInfo"));
        Check("and how long the club took", Lines.Any(l => l.condition.StartsWith("[Check] TEAMINFO", StringComparison.Ordinal)));
        Tap("collapse");
        Tap("btnZoomIn");
        Tap("a line", () => Stage.Root.All<ConsoleRow>(false).ElementAt(4).Node);
        Tap("inputSearch");
        Type("collider");
        Tap("btnExport");
        Check("it is in a file", Directory.GetFiles(Stage.Device.DataFolder, "*.csv").Length == 1);
        Tap("cheat");
        Tap("btnCheckResources");
        Check("the files were checked", Lines.Any(l => l.condition.StartsWith("Check Resource", StringComparison.Ordinal)));
        Tap("btnScoutMode");
        Tap("btnClose");

        Choose("btnTests");
        Until("the film has ended", () => Shown("lbState")!.Get<Label>()!.Text.Contains("ended", StringComparison.Ordinal));
        Try(nameof(CameraTestLayer));
        Until("the flat camera has taken over", () => Shown("labelCameraType")!.Get<Label>()!.Text.StartsWith("2D", StringComparison.Ordinal));
        foreach (var test in new[] { nameof(AnimationTestScript), nameof(CardRenewalTestLayer), nameof(GPGSTest), nameof(LuaStatsTest), nameof(TestCode) }) Try(test);
        Tap("btnAdd");
        Tap("btnClose");

        Choose("btnTrade");
        var folder = Path.Combine(Stage.Device.DataFolder, "../iphonehd");
        Directory.CreateDirectory(folder);
        File.WriteAllLines(Path.Combine(folder, "trade_input.txt"), ["1 N3 N4 - - - -", "2 S5 S5 M6 - ap -"]);
        Tap("btnRun");
        var odds = Path.Combine(folder, "trade_output_tradeplayertype.txt");
        Until("each case has its odds", () => File.Exists(odds) && File.ReadAllLines(odds) is [_, var last] && last.Contains(" m:", StringComparison.Ordinal));
        Tap("btnClose");

        Choose("btnLogin");
        Tap("inputTeam");
        Type(GameContext.Instance.GetTeam().teamName ?? "");
        Tap("btnJoin");
        Until("the lobby of that club", () => GameContext.Instance.getAuthType() == AuthType.AUTH_TYPE_TEST && IsShown(LAYER_TYPE.MAIN) && !Indicator.Instance.isVisible());
        GoHome("the day begins");
        Choose("btnLogin");
        Check("the list was kept", Shown("btnJoin") != null);
    }

    static IReadOnlyList<LogEntry> Lines => InGameLog.Instance.GetListLog(false);

    void Try(string test) => Tap(test, () => Choice(test));

    void Choose(string tool)
    {
        Tap("btnTools");
        Tap(tool);
    }
}
