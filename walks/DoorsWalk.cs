using System.Reflection;

namespace Walks;

/// <summary>
/// Opens all that links and the way back lead to, with the server's real answers to a club that has been played for long. What stays
/// shut is named, and what takes longest. With a number of steps the club is new.
/// </summary>
public sealed class DoorsWalk : Walk
{
    /// <summary>Kinds without a screen of their own: nothing in the game opens them.</summary>
    public static IReadOnlyList<LAYER_TYPE> Unused { get; } =
    [
        // the road into games is one screen for all modes
        LAYER_TYPE.LEAGUE_GAME_LOADING, LAYER_TYPE.CLASSIC_GAME_LOADING, LAYER_TYPE.LADDER_GAME_LOADING, LAYER_TYPE.TOURNAMENT_GAME_LOADING,
        // opened by helpers, or a part of another screen
        LAYER_TYPE.ROSTER, LAYER_TYPE.PLAYER_CHANGE, LAYER_TYPE.ADVANCE_MAIN_SELECT, LAYER_TYPE.CLAN_SHOP, LAYER_TYPE.CLAN_MANAGEMENT_MEMBER_SUB, LAYER_TYPE.CLAN_MANAGEMENT_RECEIVE_SUB,
        LAYER_TYPE.FRIEND_INVITE, LAYER_TYPE.FRIEND_LIST, LAYER_TYPE.FRIEND_ADD, LAYER_TYPE.FRIEND_RECIEVE, LAYER_TYPE.FRIEND_SEND,
        // replaced by the clan's first screen
        LAYER_TYPE.CLAN_TEASING_LAYER,
        // matches against clubs of the past are no longer played
        LAYER_TYPE.CLASSIC_MODE_SELECT, LAYER_TYPE.CLASSIC_SERIES_SELECT, LAYER_TYPE.CLASSIC_MATCH_READY, LAYER_TYPE.ROSTER_OTHER_TEAM_CLASSIC,
    ];

    /// <summary>The places that news and missions lead to.</summary>
    internal static IEnumerable<string> Links => typeof(LinkController).GetFields(BindingFlags.Public | BindingFlags.Static).Where(f => f.IsLiteral && f.Name.StartsWith("LINK_")).Select(f => (string)f.GetRawConstantValue()!)
        .SelectMany(link => link == LinkController.LINK_SHOP_COMMON ? ["SHOP_CASH", "SHOP_TEAM", "SHOP_SPECIAL", "SHOP_EQUIPMENT"] : new[] { link });

    /// <summary>Those that the way back opens.</summary>
    internal static IEnumerable<LAYER_TYPE> Screens => Enum.GetValues<LAYER_TYPE>().Where(t => t is >= LAYER_TYPE.MAIN and <= LAYER_TYPE.CLASSIC_WISH && !Unused.Contains(t));

    // whoever opens them names a template of his own
    static readonly Type[] withoutTemplate = [typeof(CommonConfirmPopup), typeof(NexoGuestLoginConfirm)];
    const float Opening = .5f;
    const int MostWaits = 6, Told = 12;
    // what they show on the main screen; the others open a screen or a popup
    static readonly Dictionary<string, string> onMain = new() { [LinkController.LINK_SHOW_OVERALL] = "goTooltipMaxOverall", [LinkController.LINK_OPEN_LIVE_EVENT] = "goExpanded" };
    readonly List<string> shut = [];
    readonly List<(string Door, double Longest)> times = [];

    protected override void Go()
    {
        var templates = Stage.Content.Templates;
        shut.AddRange(Enum.GetValues<LAYER_TYPE>().Where(t => t > LAYER_TYPE.TESTLOGIN && !Unused.Contains(t) && !templates.Has(UILobby.GetUIPrefabName(t))).Select(t => $"{t} has no template"));
        var popups = templates.Names.Select(n => templates.Prototype(n).Get<UIPopup>()?.GetType()).ToHashSet();
        shut.AddRange(typeof(UIPopup).Assembly.GetTypes().Where(t => t is { IsSealed: true, IsGenericType: false } && t.IsSubclassOf(typeof(UIPopup)) && !popups.Contains(t) && !withoutTemplate.Contains(t)).Select(t => $"{t.Name} has no template"));
        Enter();
        if (Options.Steps == 0) Do("play for years", GrowRich);
        GoHome("the way home");
        var links = new Node("links").Add<LinkController>();
        foreach (var link in Links) Try("the link " + link, () => links.SetInfo(link, LinkController.CALL_BACK_TYPE.NONE), link == LinkController.LINK_MAIN ? null : () => HasOpened(link));
        Try("the post box", () => Stage.Root.All<MainLayer>(false)[0].onPostBoxBtnClick(), Popup.Instance.IsPopupActivating);
        foreach (var screen in Screens) Try("the screen " + screen, () => UILobby.Instance.moveBackScene(screen, null), null);
        foreach (var (door, longest) in times.OrderByDescending(t => t.Longest).Take(Told)) Options.Tell($"   {longest,4:0} ms {door}");
        Do("every door opens", () =>
        {
            if (shut.Count > 0) throw new WalkFailedException("shut", string.Join(", ", shut));
        });
    }

    bool HasOpened(string link) =>
        link == LinkController.LINK_USER_LOGIN ? GameContext.Instance.getAuthType() != AuthType.AUTH_TYPE_GUEST :
        onMain.TryGetValue(link, out var shown) ? Shown(shown) != null : !IsShown(LAYER_TYPE.MAIN) || Popup.Instance.IsPopupActivating();

    void Try(string door, Action open, Func<bool>? hasOpened) => Do(door, () =>
    {
        int logged = Log.Count;
        Longest = 0;
        open();
        Pass(Opening);
        times.Add((door, Longest.Value));
        Longest = null;
        for (int i = 0; i < MostWaits && hasOpened?.Invoke() == false; i++) Pass(Opening);
        var faults = Log.Skip(logged).Where(l => l.StartsWith("closed: ") || l.StartsWith("no operation answers")).ToList();
        if (hasOpened?.Invoke() == false) faults.Add("nothing opens");
        if (faults.Count > 0) shut.Add($"{door} ({string.Join(", ", faults)})");
        Popup.Instance.HideAll();
        UILobby.Instance.gotoMain(null);
    });
}
