namespace Game;

/// <summary>
/// Guides a new player through his first hour. The server knows the step; each screen is asked what belongs to it, and who is anywhere
/// else comes back to the main screen, where the way on is lit.
/// </summary>
public sealed partial class TutorialManager : SingletonBehaviour<TutorialManager>
{
    const int Over = 20, LowestGrade = 10, RoundsOfOpening = 6;
    const float Patience = 2.5f, LongPatience = 20;             // seconds without anything to press, and of thinking about a change or seeing a season's end

    /// <summary>Something the coach says, and what is lit meanwhile.</summary>
    sealed record Guide(string Name, Action Then, bool IsDestroyOnTouch, Node? Focus);

    bool isTutorial;
    Guide? last;
    GMTutorialPopup? current;
    float idle;

    public static new TutorialManager Instance => GetOrCreateInstance();
    public static bool IsRunning => Instance.IsTutorial;

    /// <summary>The first rounds in the lowest league.</summary>
    public static bool IsNowOpeningDay => GameContext.Instance.getMainInfo()?.leagueInfo is { grade: <= LowestGrade, roundNo: < RoundsOfOpening, isPostSeason: false };

    public bool IsTutorial
    {
        get => isTutorial && CurrentServerStep < Over;
        set
        {
            if (value && CurrentServerStep >= Over) CurrentServerStep = 0;
            isTutorial = value;
            hasSeenNews &= value;
        }
    }

    /// <summary>The club has signed out. The next one may have all lessons before it.</summary>
    public void Leave()
    {
        ClearPrevTutorialPopupData();
        isTutorial = hasSeenNews = false;
    }

    public bool IsSpeaking => current != null;

    /// <summary>How far the server says the player is.</summary>
    public int CurrentServerStep { get; set; }

    // ---- what the coach says

    /// <summary>In place of the top popup, or over it. A place that is lit stays so until it was pressed.</summary>
    public void SetTutorialPopup(string popupName, Action callback, bool isDestroyOnTouch, bool isDelayTouch, Node? goFocus, bool isAccumulate, int overallPrev, int overallNew)
    {
        if (current != null) Popup.Instance.Hide(current.Node);
        else if (!isAccumulate && Popup.Instance.IsPopupActivating()) Popup.Instance.Hide();
        Show(new(popupName, callback, isDestroyOnTouch, goFocus));
    }

    void Show(Guide guide)
    {
        (last, idle) = (guide, 0);
        current = GMTutorialPopup.create(guide.Name, guide.Then, guide.IsDestroyOnTouch, guide.Focus, true);
    }

    void Say(string popup, Action? then = null) => SetTutorialPopup(popup, then ?? (static () => { }), false, false, null, false, 0, 0);

    void Light(string popup, Node? place)
    {
        if (place != null) SetTutorialPopup(popup, static () => { }, false, false, place, false, 0, 0);
    }

    /// <summary>Whether a way that was pressed is still closed; on the news the coach then says what to press.</summary>
    public bool IsClosedWay()
    {
        if (IsTutorial && current == null && UILobby.Instance.GetCurrentLayer() is NewsLayer news)
        {
            news.FeedScrollView.ResetPosition();
            Say("TutorialPopup004_feed");
        }
        return IsTutorial;
    }

    /// <summary>Another screen comes.</summary>
    public void ClearPrevTutorialPopupData()
    {
        last = null;
        if (current != null) Popup.Instance.Hide(current.Node);
        current = null;
    }

    /// <summary>The player has seen that the server didn't answer: what he was to do is there again.</summary>
    public void OnCreatePrevPopupByServerError()
    {
        if (current != null) return;
        if (last is { } guide && (guide.Focus == null || IsShown(guide.Focus))) Show(guide); else CheckTutorialStep();
    }

    // ---- nobody gets stuck

    protected override void OnUpdate()
    {
        if (!IsTutorial || !UILobby.Exists) return;
        bool isBusy = Popup.Instance.IsPopupActivating() || Indicator.Instance.isVisible() || Stage.Current.Touch.IsHeld;
        idle = isBusy ? 0 : idle + Stage.Current.Delta;
        var screen = UILobby.Instance.GetCurrentLayer();
        if (screen is LiveLayer or LiveTotalLayer or GameLoadingLayer or RegisterLineupLayer) return;      // he watches
        if (idle < (screen is LeaguePlayerChangeLayer or LeagueResultLayer ? LongPatience : Patience)) return;
        idle = 0;
        if (last is { IsDestroyOnTouch: false } guide && IsShown(guide.Focus)) Show(guide);
        else if (screen is LeagueMainCommonLayer or LeagueStartLayer or LeagueResultLayer) UILobby.Instance.ReturnToMain();     // what they had to say is done
        else CheckTutorialStep();
    }

    static bool IsShown(Node? place) => place != null && place.ActiveInTree;
}
