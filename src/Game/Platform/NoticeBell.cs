namespace Game;

/// <summary>Rings at the time of the next notice, and shows notices one after the other, as soon as the window can be seen, nothing lies over the screen and no game is on.</summary>
public sealed class NoticeBell : SingletonBehaviour<NoticeBell>
{
    const float Rest = .5f;                     // seconds between two popups are no end of them
    const float Entered = 1;                    // seconds after which a notice stands still
    readonly Queue<LocalNotice> waiting = [];
    LocalNotice? told;
    Node? shown;
    bool isPaused, isUnfocused;
    float free = Rest;

    public static new NoticeBell Instance => GetOrCreateInstance();

    /// <summary>In milliseconds since 1970.</summary>
    public long Next { get; set; } = long.MaxValue;
    public Action? Ring { get; set; }
    /// <summary>The player looks at something else.</summary>
    public bool IsAway => isPaused || isUnfocused;

    /// <summary>During a new player's first lessons the coach alone speaks.</summary>
    public void Show(LocalNotice notice)
    {
        if (TutorialManager.IsRunning) return;
        waiting.Enqueue(notice);
        Stage.Current.Device.CallPlayer();
    }

    /// <summary>The player has seen for himself what this notice would tell.</summary>
    public void Forget(int id)
    {
        for (int left = waiting.Count; left > 0; left--) if (waiting.Dequeue() is var notice && notice.Id != id) waiting.Enqueue(notice);
    }

    protected override void OnPause(bool paused) => isPaused = paused;
    protected override void OnFocus(bool focused) => isUnfocused = !focused;

    protected override void OnUpdate()
    {
        long now = Stage.Current.TimeProvider.GetUtcNow().ToUnixTimeMilliseconds();
        if (now >= Next) Ring?.Invoke();
        if (shown != null) Hold(now);
        free = IsCovered ? 0 : free + Stage.Current.RealDelta;
        if (isPaused || waiting.Count == 0 || shown != null || free < Rest) return;
        told = waiting.Dequeue();
        if (told.IsOver(now)) return;
        shown = Templates.Current.Create("NoticeBanner", Node);
        shown.Get<NoticeBanner>()!.Show(told);
    }

    // Who comes back to the window still finds what it called him for, after what has opened by itself meanwhile.
    void Hold(long now)
    {
        var clips = shown!.Get<ClipPlayer>()!;
        clips.Speed = IsAway && clips.Time > Entered ? 0 : 1;
        if (IsAway && IsCovered) waiting.Enqueue(told!);
        else if (!told!.IsOver(now)) return;
        shown.Destroy();
    }

    // The title and the login, a game until its result, and what the player has to read first.
    static bool IsCovered => StartupController.Instance != null || KivUtils.GetCurrLayerType() is LAYER_TYPE.LOGIN or LAYER_TYPE.GAME_LOADING or LAYER_TYPE.LIVE_TOTAL or LAYER_TYPE.LIVE_RESULT
        || Popup.Instance != null && Popup.Instance.IsPopupActivating();
}
