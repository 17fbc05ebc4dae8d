namespace Game;

/// <summary>The base of all screens: the switcher names their type, shows them and hands them the server's data.</summary>
public abstract partial class CommonLayer : Component
{
    sealed class State
    {
        public bool isBackAllowed = true;
    }

    public const string OS_IOS = "IOS", OS_AOS = "AOS";
    const ulong msUntilNews = 10 * 60 * 1000, msUntilRested = 20 * 60 * 60 * 1000;

    LAYER_TYPE m_thisLayerType;
    // what looks different on each platform, and full-screen backgrounds
    protected List<KivSwitch> m_listSwitchOS = [];
    protected PictureWidget? m_texBG, m_texBG2;
    protected Node? m_goScrollBar;

    /// <summary>Off from the start of a switch until the new screen has started, so that no press goes back twice.</summary>
    public static bool _androidHardwareBackKeyEnable
    {
        get => Stage.Current.One<State>().isBackAllowed;
        set => Stage.Current.One<State>().isBackAllowed = value;
    }

    protected override void OnAuthor()
    {
        if (m_listSwitchOS.Count == 0 && Below<KivSwitch>("KivSwitch_OStype") is var cases && cases != null) m_listSwitchOS.Add(cases);
        if (m_texBG == null) m_texBG = Below<PictureWidget>("BG");
    }

    T? Below<T>(string name) where T : Component => Node.Find(name) is var found && found != null ? found.Get<T>() : null;

    protected override void OnCreate() => AdjustWide();

    /// <summary>Who overrides it calls SetCommonInfo.</summary>
    protected override void OnStart() => SetCommonInfo();

    protected override void OnDestroy() => LegacyLog.Log($"Layer Destroy : [{Node.Name}]");

    public virtual void SetActive(bool isActive) => Node.Active = isActive;

    /// <summary>Something else fills the screen now. A double click isn't meant for it, but who is in a hurry goes back several screens.</summary>
    internal static void HasTurned() => Stage.Current.Touch.Renew("btnBack");

#nullable disable annotations
    /// <summary>Fills the screen. One that also opens without data takes a JsonNode?.</summary>
    public virtual void SetInfo(JsonNode data) { }
#nullable restore annotations

    /// <summary>A reward was taken from the banner above: there may be more items than the screen knows of.</summary>
    internal virtual void OnRewarded() { }

    /// <summary>An answer was lost, so what it shows may be old: it asks how things are, or is opened anew.</summary>
    internal virtual void OnRefused()
    {
        Action ask = OnRewarded;
        if (ask.Method.DeclaringType != typeof(CommonLayer)) ask();
        else WhenFree(() =>
        {
            if (!IsUnsaved) UILobby.Instance.Reopen();
        });
    }

    /// <summary>The player has done something here that the server hasn't heard of yet.</summary>
    protected virtual bool IsUnsaved => GameContext.Instance.HasUnsaved || Node.All<InputField>(false).Any(f => f.Text != "");

    /// <summary>The back key and the back button.</summary>
    public virtual void OnClickBack()
    {
        if (!IsAvailableBack() || !_androidHardwareBackKeyEnable) return;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_BACK);
        GoBack();
    }

    protected virtual void GoBack() => UILobby.Instance.gotoBack();

    public virtual void AdjustWide()
    {
        if (!GameData.Instance.IsWide) return;
        foreach (var background in new[] { m_texBG, m_texBG2 }) if (background != null) background.Node.SetSize(GameData.Instance.Width, GameData.Instance.Height);
    }

    /// <summary>What every screen does when it starts: the way back opens, and its music plays.</summary>
    public void SetCommonInfo()
    {
        _androidHardwareBackKeyEnable = true;
        if (m_listSwitchOS.Count > 0) KivUtils.SetSwitchList(m_listSwitchOS, KivUtils.currentOS);
        else LegacyLog.LogError("m_switchOS == null");
        if (!UILobby.Exists) return;
        var kind = UILobby.Instance.ShownKind;
        if (LayerTypeUtils.IsScoutLayer(kind)) BGMPlayer.EnterScout();
        else if (LayerTypeUtils.IsClanLayer(kind)) BGMPlayer.EnterClan();
        else if (kind != LAYER_TYPE.LIVE_TOTAL) BGMPlayer.ExitScout(false);         // a broadcast chooses its own
    }

    /// <summary>What a clock brings waits until nothing is open or asked for any more: the player may be on his way to another screen.</summary>
    internal void WhenFree(Action act) => WaitAndAct(act).Forget(this);

    async Task WaitAndAct(Action act)
    {
        int free = 0;
        bool IsFree() => !IsBusy && !Popup.Instance.IsPopupActivating() && !Indicator.Instance.isVisible();
        await Until(() => (free = IsFree() ? free + 1 : 0) > 2);           // a screen that was left lasts for another frame
        KivNetAPI.Repeat(this, act);
    }

    int deadlines;

    /// <summary>Asks how things are once a deadline has passed; 0 is none. The latest one counts.</summary>
    protected void AskAfter(ulong deadline, Action ask)
    {
        int no = ++deadlines;
        if (deadline > 0) AskLater(KivUtils.TimeToAsk(deadline)).Forget(this);

        async Task AskLater(ulong time)
        {
            await Until(() => no != deadlines || KivUtils.IsEndRemainTime(time));
            if (no == deadlines) WhenFree(ask);
        }
    }

    /// <summary>Others go on playing while somebody looks: it asks what they have done after some minutes, or on the deadline if that is earlier.</summary>
    protected void FollowOthers(Action ask, ulong deadline = ulong.MaxValue) => AskAfter(Math.Min(deadline, (ulong)GameData.Instance.ServerTime + msUntilNews), ask);

    /// <summary>Tired players rest overnight, and while the program sleeps for most of a day.</summary>
    protected static ulong RestedAt => Math.Min(KivUtils.Tomorrow, (ulong)GameData.Instance.ServerTime + msUntilRested);

    /// <summary>Then the club's roster comes anew.</summary>
    protected void FollowRoster() => AskAfter(RestedAt, () => KivNetAPI.GetRoster(this, data =>
    {
        UILobby.SetRoster(data);
        FollowRoster();
    }));

    /// <summary>While it shows or buys something, nothing takes its place.</summary>
    protected internal virtual bool IsBusy => false;

    public bool IsAvailableBack(bool isAvailableNotBack = false) =>
        Node.ActiveInTree && KivUtils.HasCurrLayer() && !AutoLeagueManager.Instance.IsNowAutoPlaying();

    /// <summary>From now on the back key belongs to this screen.</summary>
    public void SetCurrLayer() => KivUtils.SetCurrLayer(this);
    public void SetCurrLayerType(LAYER_TYPE type) => m_thisLayerType = type;
    public LAYER_TYPE GetCurrLayerType() => m_thisLayerType;

    public void SetGoScrollBar(Node? go) => m_goScrollBar = go;
    public void SetActiveScrollBar(bool isActive)
    {
        if (m_goScrollBar != null) m_goScrollBar.Active = isActive;
        else LegacyLog.LogError("* scrollBar is null !");
    }
}
