namespace Game;

/// <summary>
/// The next guide mission: it slides in when it is new, and leads to where it is done or gives its reward. The main screen has a place
/// for it; above all others it floats in the bar.
/// </summary>
public sealed class MainLayerGuideMissionBanner : Component
{
    const string USER_DEFAULT_KEY_PLAYED_ANIM = "PLAYED_GUIDEMISSION_ANIM", SHOW_ANIM = "main_guideSlide", HIDE_ANIM = "main_guideSlideClose",
        MISSION_STATE_GO = "go", MISSION_STATE_REWARD = "reward", SlideSound = SoundPlayer.SOUND_SLIDE;

    // Beside a screen's long name: for a text in two lines, for one that runs, for the picture, and for the arrow.
    const float LeastRoom = 170, RoomToRun = 180, RoomForPicture = 128, RoomForArrow = 86, RoomForButtons = 108;

    [Node] Label lbMission = null!;
    [Node] KivSwitch switchMissionState = null!, switchArrow = null!;
    [Node] ClipPlayer animAppear = null!;
    [Node] Node slide = null!;
    [Node(Optional = true)] Label? lbProgramme = null;
    [Node(Optional = true)] Node? sprPicture = null, btnArrow = null;
    [Node(Optional = true, Below = true)] KivNoticeLabel? noticeLabel = null;
    bool Floats = false;
    MissionInfo? currentMission;
    bool isShow = true;
    float arrangedFor;

    string AnimKey => $"{USER_DEFAULT_KEY_PLAYED_ANIM}{GameContext.Instance.GetRoster()?.teamId}{currentMission?.GetTitleString()}";

    protected override void OnCreate()
    {
        BannerMissionManager.Instance.Changed += Refresh;
        switchArrow.SetCase("r");
    }

    protected override void OnStart() => Refresh();

    protected override void OnUpdate()
    {
        if (!Floats) return;
        float room = Node.Parent!.Width;
        if (room != arrangedFor) Arrange(arrangedFor = room);
        btnArrow!.Active = slide.Active && (!isShow || room >= RoomForArrow);
    }

    // The mission's title is worth more than the picture, but nobody understands half of it, nor likes it in pieces: one that finds no room runs through.
    void Arrange(float room)
    {
        bool IsWhole(bool withPicture)
        {
            (lbMission.Node.Active, sprPicture!.Active) = (true, withPicture);
            return lbMission.Fitted is { IsCut: false, SplitsPhrases: false };
        }
        (slide.Active, noticeLabel!.Node.Active) = (true, false);
        if (room >= LeastRoom && (IsWhole(true) || IsWhole(false))) return;
        bool runs = room >= RoomToRun;
        (lbMission.Node.Active, sprPicture!.Active, noticeLabel.Node.Active) = (false, !runs && room >= RoomForPicture, runs);
        // Only a reward needs no words: nobody knows where a bare "GO" leads.
        slide.Active = runs || currentMission!.IsClear();
        if (!runs) return;
        noticeLabel.Node.SetSize(room - RoomForButtons, noticeLabel.Node.Height);
        noticeLabel.InitNoticeLabel(lbMission.Text);
    }

    protected override void OnDestroy() => BannerMissionManager.Instance.Changed -= Refresh;

    bool IsWanted => !Floats || KivUtils.GetCurrLayerType() != LAYER_TYPE.MAIN && BannerMissionManager.IsGuideMissionLayer();

    void Refresh() => SetCurrentMission(IsWanted ? BannerMissionManager.Instance.GetCurrentMission() : null);

    /// <summary>None hides the banner.</summary>
    void SetCurrentMission(MissionInfo? mission)
    {
        currentMission = mission;
        Node.Active = mission is not null;
        if (mission is null) return;
        lbMission.Text = mission.GetTitleString().ReplaceLineEndings(" ");
        if (lbProgramme != null) lbProgramme.Id = mission is MissionNewbie ? "Main_First" : "Main_Guide";           // both may ask for the same
        arrangedFor = 0;
        switchMissionState.SetCase(mission.IsClear() ? MISSION_STATE_REWARD : MISSION_STATE_GO);
        if (!KivUserDefault.Instance.HasKey(AnimKey)) Show();
        else if (isShow == BannerMissionManager.Instance.IsPutAway)
        {
            Move(!isShow);                              // as it was left above another screen
            animAppear.Time = animAppear.Now!.Length;
        }
    }

    void Show()
    {
        KivUserDefault.Instance.SetBoolForKey(AnimKey, true);
        Slide(true);
    }

    void Slide(bool show)
    {
        SoundPlayer.Instance.Play(SlideSound);
        BannerMissionManager.Instance.IsPutAway = !show;
        Move(show);
    }

    void Move(bool show)
    {
        isShow = show;
        animAppear.Play(show ? SHOW_ANIM : HIDE_ANIM);
        switchArrow.SetCase(show ? "r" : "l");
    }

    void OnClickShowAndHideButton()
    {
        if (TutorialManager.IsRunning) return;
        if (isShow) Slide(false); else Show();
    }

    void OnClickRewardButton()
    {
        if (Floats && !StatusBar.Instance.MayLeave()) return;
        if (currentMission is not { } mission || UILobby.Instance.GetCurrentLayer() is LiveResultLayer) return;
        if (mission.IsClear()) BannerMissionManager.Instance.RequestReward(mission);
        else BannerMissionManager.Instance.GoLinkLayer(mission);
    }
}
