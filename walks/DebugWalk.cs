namespace Walks;

/// <summary>A debug start: the log with its export, the figures of the screen, the check of trade odds, and a login by a club's name.</summary>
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
        Tap("btnTools");
        Tap("btnTeamInfo");
        Until("the club is open", () => IsShown(LAYER_TYPE.TEAMINFO));
        Back();

        Choose("btnConsole");
        Check("the touches were logged", Lines.Any(l => l.condition.StartsWith("Hit Collider", StringComparison.Ordinal)));
        Check("and how long the club took", Lines.Any(l => l.condition.StartsWith("[Check] TEAMINFO", StringComparison.Ordinal)));
        Tap("collapse");
        Tap("btnZoomIn");
        Tap("a line", () => Stage.Root.All<ConsoleRow>(false).First().Node);
        Tap("inputSearch");
        Type("collider");
        Tap("btnExport");
        Check("it is in a file", Directory.GetFiles(Stage.Device.DataFolder, "*.csv").Length == 1);
        Tap("btnClose");

        Choose("btnTrade");
        var folder = Path.Combine(Stage.Device.DataFolder, "../iphonehd");
        Directory.CreateDirectory(folder);
        File.WriteAllLines(Path.Combine(folder, "trade_input.txt"), ["1 N3 N4 - - - -", "2 S5 S5 M6 - ap -"]);
        Tap("btnRun");
        Check("each case has its odds", File.ReadAllLines(Path.Combine(folder, "trade_output_tradeplayertype.txt")) is [_, var last] && last.Contains(" m:", StringComparison.Ordinal));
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

    void Choose(string tool)
    {
        Tap("btnTools");
        Tap(tool);
    }
}
