namespace Game;

/// <summary>The events of the main screen: a button with a mark, which unfolds their posters over the screen.</summary>
public sealed class MainLiveEventSlot : Component
{
    const int LeastPosters = 4;
    const float Between = .07f, Narrowest = 256, Gap = 16, Edge = 12;

    [Node] Node goExpanded = null!, goEventNew = null!, goEventGlow = null!, goNewInside = null!;
    [Node] PreviewLiveEventSlot goPreview = null!;
    [Node] ScrollView scrollEvents = null!;
    readonly List<PreviewLiveEventSlot> posters = [];

    public bool IsExtend { get; private set; }
    /// <summary>Where the player came from, if another screen led him to the posters.</summary>
    internal Action? WayBack { get; set; }

    static LiveEventManager Events => LiveEventManager.Instance;

    protected override void OnCreate()
    {
        goExpanded.Active = goEventNew.Active = goPreview.Node.Active = false;
        Events.mainLiveEventSlot = this;
        Events.Changed += ShowNews;
    }

    protected override void OnStart()
    {
        if (UILobby.Exists && Stage.Current.Scene != "") Events.RequestLiveEvent();
    }

    protected override void OnDestroy()
    {
        Events.Changed -= ShowNews;
        if (IsExtend) Events.listPlace = scrollEvents.panel.ClipOffset;
        if (ReferenceEquals(Events.mainLiveEventSlot, this)) Events.mainLiveEventSlot = null;
    }

    /// <summary>The answer is there.</summary>
    public void SetLiveEventList()
    {
        var events = Events.Events.Concat(Enumerable.Range(0, Math.Max(0, LeastPosters - Events.Events.Count)).Select(_ => new MainLiveEvent(null)));
        Rows.Fill(posters, goPreview, events, (slot, live) => slot.SetInfo(live));
        OnReshape();
        scrollEvents.ResetPosition();
        ShowNews();
        if (Events.returnsToList && !IsExtend && !Popup.Instance.IsPopupActivating())
        {
            Toggle();
            scrollEvents.MoveTo(Events.listPlace);
        }
        Events.returnsToList = false;
    }

    // Those that a wide window shows all at once take its whole width.
    protected override void OnReshape()
    {
        float width = Math.Max(Narrowest, (scrollEvents.Node.Width - 2 * Edge + Gap) / Math.Max(1, posters.Count) - Gap);
        foreach (var poster in posters) poster.Node.SetSize(width, poster.Node.Height);
    }

    void ShowNews()
    {
        bool isNew = Events.Events.Exists(e => e.rewardable || Events.GetLiveEventCurrentByKey(e.key) is { HasNoMatches: true });
        (goEventNew.Active, goNewInside.Active) = (isNew && !IsExtend, isNew && IsExtend);
        foreach (var poster in posters) poster.SetNoti();
    }

    /// <summary>The button, the veil behind the posters, and the back key.</summary>
    public void OnClickMainSlot()
    {
        if (TutorialManager.IsRunning) return;
        ChangeMainSlot();
        var back = WayBack;
        WayBack = null;
        back?.Invoke();
    }

    public void ChangeMainSlot()
    {
        Toggle();
        if (!IsExtend) return;
        if (Events.Events.Count == 0) Events.RequestLiveEvent();
        Unfold().Forget(this);
    }

    void Toggle()
    {
        goExpanded.Active = IsExtend = !IsExtend;
        Stage.Current.Touch.Renew();
        goEventGlow.Active = !IsExtend;
        ShowNews();
    }

    async Task Unfold()
    {
        foreach (var poster in posters) poster.Node.Active = false;
        foreach (var poster in posters.ToList())
        {
            if (poster == null) return;                         // a new list has come
            poster.Node.Active = true;
            poster.Node.Get<ClipPlayer>()!.Play("appear");
            await Seconds(Between);
        }
    }
}

/// <summary>An event on its poster, or a place where none is on.</summary>
public sealed class PreviewLiveEventSlot : Component
{
    [Node] TextureWidget texEvent = null!;
    [Node] Label lbEventName = null!;
    [Node] KivSwitch switchStatus = null!;
    [Node] KivRemainTimer remainTimer = null!;
    [Node] Node goNoti = null!, btnEvent = null!;
    MainLiveEvent live = null!;

    public void SetInfo(MainLiveEvent live)
    {
        this.live = live;
        bool isOn = live.typeCode != LiveEventType.NONE;
        texEvent.Node.Active = isOn;
        if (isOn) KivUtils.SetTexture(live.imgPath, texEvent);
        lbEventName.Text = live.name;
        var status = !isOn ? "closed" : !live.IsOver ? live.unseen ? "unseen" : "open" : live.rewardable ? "reward" : "clear";
        switchStatus.SetCase(status);
        ButtonTouch.Enable(btnEvent, status is "open" or "unseen" or "reward");
        remainTimer.Node.Active = isOn && !KivUtils.IsEndRemainTime(live.endDate);
        if (remainTimer.Node.Active) remainTimer.SetInfo(live.endDate, End);
        SetNoti();
    }

    // The next day may have the same event again.
    void End()
    {
        SetInfo(live);
        LiveEventManager.Instance.RequestLiveEvent();
    }

    /// <summary>What lights the mark on the button is found again on its poster.</summary>
    public void SetNoti()
    {
        live.isNew = LiveEventManager.Instance.GetLiveEventCurrentByKey(live.key) is { HasNoMatches: true };
        goNoti.Active = live.isNew || live.rewardable;
    }

    void OnClickEvent() => LiveEventManager.Instance.Open(live);
}
