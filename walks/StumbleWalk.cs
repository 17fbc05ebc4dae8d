namespace Walks;

/// <summary>
/// The server fails whenever something is opened or pressed: it refuses, is silent, or talks nonsense. The player gets a word for it,
/// nothing stays busy, and there is a way back. With a number of steps only at the doors, in the way that the seed chooses.
/// </summary>
public sealed class StumbleWalk : Walk
{
    const string Nonsense = "<html>502</html>";
    const string Unasked = "/guideMission", Bids = "/postings";         // the main screen and the open auction hall want them for themselves
    const float Answer = .3f, Patience = 3;
    const int FewTaps = 6, MostTaps = 30, Depth = 4;

    static readonly string?[] answers = [WalkTransport.Refusal, null, Nonsense];

    readonly List<string> faults = [];
    readonly HashSet<string> failed = [];
    readonly HashSet<(string Where, string Button)> pressed = [];
    int turn;

    protected override void Go()
    {
        Enter();
        Do("grow", Options.Steps > 0 ? Grow : GrowRich);
        GoHome("the way home");
        var links = new Node("links").Add<LinkController>();
        foreach (var answer in Options.Steps > 0 ? [answers[Options.Seed % 3]] : answers)
            Do($"every door, while the server {Name(answer)}", () =>
            {
                foreach (var link in DoorsWalk.Links) Try(link, answer, () => links.SetInfo(link, LinkController.CALL_BACK_TYPE.NONE));
                foreach (var screen in DoorsWalk.Screens) Try($"{screen}", answer, () => UILobby.Instance.moveBackScene(screen, null));
            });
        if (Options.Steps == 0) foreach (var screen in DoorsWalk.Screens) Do($"the buttons of {screen}", () => PressAll(screen));
        Options.Tell($"{failed.Count} operations have failed: {string.Join(" ", failed.Order())}");
        Do("every failure is told and leaves a way back", () =>
        {
            if (faults.Count > 0) throw new WalkFailedException("failures", string.Join("\n", faults.Distinct()));
        });
    }

    static string Name(string? answer) => answer switch { null => "is silent", WalkTransport.Refusal => "refuses", _ => "talks nonsense" };

    // Each button of a name once, as the rows of a list do the same; then those of what has opened.
    void PressAll(LAYER_TYPE screen)
    {
        var ways = new Queue<string[]>([[]]);
        while (ways.TryDequeue(out var way))
            while (Go(screen, way) && Fresh() is { } button)
            {
                var next = way.Append(button.Name).ToArray();
                if (!Try($"{screen} {string.Join(" ", next)}", answers[turn++ % answers.Length], () => Press(button)) || Go(screen, way) && Find(button.Name) is { } again && Press(again))
                {
                    if (next.Length < Depth && (Popup.Instance.IsPopupActivating() || !DoorsWalk.Screens.Contains(KivUtils.GetCurrLayerType()))) ways.Enqueue(next);
                }
            }
    }

    string Where() => Popup.Instance.GetTopMost() is var popup && popup != null ? popup.Name : KivUtils.GetCurrLayerType().ToString();

    Node? Top => Popup.Instance.GetTopMost() is var popup && popup != null ? popup : UILobby.Instance.GetCurrentLayer() is var layer && layer != null ? layer.Node : null;

    IEnumerable<Node> Buttons => Top is { } top ? top.All<BoxCollider>(false).Select(b => b.Node) : [];

    Node? Fresh()
    {
        var where = Where();
        return Buttons.FirstOrDefault(b => pressed.Add((where, b.Name)));
    }

    Node? Find(string name) => Buttons.FirstOrDefault(b => b.Name == name);

    // To the screen, and on by its buttons; false when it isn't to be had.
    bool Go(LAYER_TYPE screen, string[] way)
    {
        Return();
        UILobby.Instance.moveBackScene(screen, null);
        Pass(Answer);
        if (way.Length == 0 && Popup.Instance.IsPopupActivating()) Popup.Instance.HideAll();
        return way.All(name => Find(name) is { } button && Press(button)) && (way.Length > 0 || IsShown(screen));
    }

    bool Press(Node button)
    {
        Touch(button);
        Pass(Answer);
        return true;
    }

    // Whether an operation was there to fail.
    bool Try(string what, string? answer, Action act)
    {
        Engine.Stage.Log($"* {what}, the server {Name(answer)}");
        Transport.Instead.Enqueue(answer);
        Transport.Failed = null;
        var unasked = IsShown(LAYER_TYPE.SCOUT_REPORT_POSTING) ? Bids : Unasked;
        act();
        Pass(Answer);
        Transport.Instead.Clear();
        if (Transport.Failed is not { } operation) return false;
        failed.Add(operation);
        for (float t = 0; t < Patience && Indicator.Instance.isVisible(); t += Answer) Pass(Answer);
        void Fault(string fault) => faults.Add($"{what}: {operation} {Name(answer)}: {fault}");
        if (Indicator.Instance.isVisible()) Fault("stays busy");
        bool isTold = Popup.Instance.IsPopupActivating() || Stage.Root.All<ToastMessage>(false).Count > 0;
        if (!isTold && answer != Nonsense && !operation.EndsWith(unasked)) Fault("nothing is said");
        Return();
        return true;
    }

    void Return()
    {
        for (int i = 0; i < MostTaps && Popup.Instance.IsPopupActivating(); i++)
        {
            Decline();
            Pass(i < FewTaps ? .1f : 1);
        }
        if (Popup.Instance.IsPopupActivating()) faults.Add($"{Popup.Instance.GetTopMost()} can't be closed");
        Popup.Instance.HideAll();
        AutoLeagueManager.Instance.info.isAutoMode = false;         // with it, a silent server ends the program
        UILobby.Instance.gotoMain(null);
        Pass(Answer);
    }
}
