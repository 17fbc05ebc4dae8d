using static Game.LiveEventCurrent.Status;

namespace Game;

/// <summary>
/// The live events of the session: their list, where each challenge stands, and what the player sees next. What waits is asked for
/// again and again until the server has moved on.
/// </summary>
public sealed partial class LiveEventManager : SingletonBehaviour<LiveEventManager>
{
    const string CreatingPopup = "Popup_leagueCreate";

    readonly Dictionary<string, LiveEventCurrent> statuses = [];
    /// <summary>The player waits for a challenge's screen.</summary>
    public bool clicked;
    public int currentSpecialChallengeId;
    public MainLiveEventSlot? mainLiveEventSlot;
    /// <summary>The player comes back from one of the events: he finds the posters as he has left them.</summary>
    public bool returnsToList;
    /// <summary>Where the posters stood when one of them was opened.</summary>
    public Vector2 listPlace;

    public static new LiveEventManager Instance => GetOrCreateInstance();

    /// <summary>As the starting pitchers' screen and the result know the games of events.</summary>
    public string keyType => "LIVE_EVENT";
    /// <summary>Sorted for the main screen.</summary>
    public List<MainLiveEvent> Events { get; private set; } = [];
    /// <summary>A challenge's status has changed.</summary>
    public event Action? Changed;

    public LiveEventType CurrentType => TypeOf(currentSpecialChallengeId);
    /// <summary>The scouts pay for lost games too, and each of their matches stands for itself.</summary>
    public bool IsReport => CurrentType == LiveEventType.SCOUT_REPORT;

    protected override void OnDestroy() => Changed = null;

    LiveEventType TypeOf(int challengeId) => Events.Find(e => e.IsMatch && e.ChallengeId == challengeId)?.typeCode ?? LiveEventType.NONE;
    public LiveEventCurrent? GetLiveEventCurrentByKey(string key) => statuses.GetValueOrDefault(key);

    // ---- the list

    /// <summary>Asks for the events and where they stand, without disturbing the player.</summary>
    public void RequestLiveEvent() => KivNetAPI.GetLiveEvent(this, data =>
    {
        matchResultCallback = null;                             // on the main screen no loading screen waits any more
        Events = [.. JsonUtils.GetList(data, "liveEvents", e => e).Where(e => e is not null).Select(e => new MainLiveEvent(e)).OrderBy(e => e.OrderPriority)];
        SpecialChallengeSaveData.KeepOnly(Events.Where(e => e.IsChallenge).Select(e => $"{e.endDate}"));
        foreach (var live in Events.Where(e => e.IsMatch)) Ask(live.ChallengeId, isInBackground: true);
        if (mainLiveEventSlot != null) mainLiveEventSlot.SetLiveEventList();
    });

    // ---- where a challenge stands

    /// <summary>Asks for the player, who sees what follows from it.</summary>
    public void RequestSpecialChallengeCurrent(int challengeId) => Ask(challengeId, isInBackground: false);

    void Ask(int challengeId, bool isInBackground)
    {
        if (!isInBackground) currentSpecialChallengeId = challengeId;
        // Where the road ends in a refusal, nobody is left waiting for matches.
        KivNetAPI.Watch(isInBackground ? () => { } : HideCreatingPopup, () => KivNetAPI.GetSpeicalChallengeCurrent(this, isInBackground, challengeId, data =>
        {
            var current = new LiveEventCurrent(data);
            statuses[current.key] = current;
            Progress(current, isInBackground);
            Changed?.Invoke();
        }), withNext: true);
    }

    void Progress(LiveEventCurrent current, bool isInBackground)
    {
        int id = current.ChallengeId;
        switch (current.status)
        {
            case NOT_AVAILABLE when !isInBackground:
                HideCreatingPopup();
                UILobby.Instance.ReturnToMain();
                CommonOKPopup.create(Texts.Of("serverErrorPopup_003"), null, false);
                break;
            // Somebody has fetched the result, but it never arrived here; or the event ended during the game.
            case NO_MATCHES or CREATED or REWARD when matchResultCallback is not null && !isInBackground: RequestResult(id); break;
            case NO_MATCHES or NOT_CREATED when clicked && !isInBackground: KivNetAPI.CreateSpecialChallengeNewMatch(this, false, id, _ => AskLater(current), OnNotCreated); break;
            case CREATING when clicked && !isInBackground: AskLater(current); break;
            // a game that was running when the program ended is waited for and shown
            case PLAYING: AskLater(current); break;
            case FINISHED when !isInBackground: RequestResult(id); break;
            case CREATED or REWARD when clicked && !isInBackground:
                (clicked, currentSpecialChallengeId) = (false, id);
                HideCreatingPopup();
                RequestLobby(id);
                break;
        }
    }

    // An event that has ended has no screen to return to.
    static bool OnNotCreated(string code, JsonNode? values)
    {
        if (code != "INVALID_SC_STATUS") return false;
        KivUtils.CreateDefaultErrorCommonOkPopup(code, GoToMain);
        return true;
    }

    static void HideCreatingPopup() => Popup.Instance.HideSelect(CreatingPopup);

    void AskLater(LiveEventCurrent current) => Wait(current).Forget(this);

    // The player can do nothing else meanwhile.
    async Task Wait(LiveEventCurrent current)
    {
        currentSpecialChallengeId = current.ChallengeId;
        Indicator.Instance.show();
        try
        {
            await Seconds(current.checkDelay);
        }
        finally
        {
            Indicator.Instance.hide();
        }
        Ask(current.ChallengeId, isInBackground: false);
    }

    // The screen that opens lets the session be renewed again when it closes.
    void RequestLobby(int challengeId) => KivNetAPI.Watch(() => GameContext.Instance.setPreventAuthRefresh(false), () => KivNetAPI.GetSpecialChallengeLobby(this, challengeId, data =>
    {
        bool isGameFirst = JsonUtils.GetNode(data, "gameResult") is not null && UILobby.Instance.currentLayer is not ResultLayer;
        GameContext.Instance.TakeTeam(data, isDelayed: isGameFirst);
        if (isGameFirst) UILobby.Instance.GoOnWithGame(data, GameData.MATCH_TYPE.SINGLE);
        else UILobby.Instance.SetLayerType(CurrentType is LiveEventType.SC_DC_ENERGY or LiveEventType.SC_DC_TICKET ? LAYER_TYPE.LIVE_EVENT_DAILY_CHARGE : LAYER_TYPE.LIVE_EVENT_SPECIAL_CHALLENGE, data);
    }));

    // ---- from the main screen

    /// <summary>Opens an event's screen; matches that aren't there yet are made first.</summary>
    public void Open(MainLiveEvent live)
    {
        if (live.typeCode == LiveEventType.EZONE) KivNetAPI.GetShop(this, data =>
        {
            UILobby.KeepShop(data);
            UILobby.Instance.SetLayerType(LAYER_TYPE.SHOP_EZONE);
        });
        if (!live.IsMatch) return;
        if (GetLiveEventCurrentByKey(live.key) is { } current && (current.HasNoMatches || current.status == CREATING))
        {
            PopupLeagueCreate.create(current);
            if (current.HasNoMatches) KivNetAPI.Watch(HideCreatingPopup, () => KivNetAPI.CreateSpecialChallengeNewMatch(this, true, live.ChallengeId, null));
            return;
        }
        Open(live.ChallengeId);
    }

    /// <summary>Opens a challenge's screen as it is now; the next day's match is made on the way.</summary>
    public void Open(int challengeId)
    {
        (clicked, matchResultCallback) = (true, null);          // no loading screen waits any more
        RequestSpecialChallengeCurrent(challengeId);
    }
}
