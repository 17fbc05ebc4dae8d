namespace Game;

/// <summary>The next guide mission: it slides in when it is new, and leads to where it is done or gives its reward.</summary>
public sealed class MainLayerGuideMissionBanner : Component
{
    const string USER_DEFAULT_KEY_PLAYED_ANIM = "PLAYED_GUIDEMISSION_ANIM", SHOW_ANIM = "main_guideSlide", HIDE_ANIM = "main_guideSlideClose",
        MISSION_STATE_GO = "go", MISSION_STATE_REWARD = "reward", SlideSound = "EF_027";

    [Node] Label lbMission = null!;
    [Node] KivSwitch switchMissionState = null!, switchArrow = null!;
    [Node] ClipPlayer animAppear = null!;
    MissionInfo? currentMission;
    bool isShow = true;

    string AnimKey => $"{USER_DEFAULT_KEY_PLAYED_ANIM}{GameContext.Instance.GetRoster()?.teamId}{currentMission?.GetTitleString()}";

    protected override void OnCreate()
    {
        BannerMissionManager.Instance.Changed += Refresh;
        switchArrow.SetCase("r");
        Refresh();
    }

    protected override void OnDestroy() => BannerMissionManager.Instance.Changed -= Refresh;

    void Refresh() => SetCurrentMission(BannerMissionManager.Instance.GetCurrentMission());

    /// <summary>None hides the banner: all missions are done.</summary>
    void SetCurrentMission(MissionInfo? mission)
    {
        currentMission = mission;
        Node.Active = mission is not null;
        if (mission is null) return;
        lbMission.Text = mission.GetTitleString().ReplaceLineEndings(" ");
        switchMissionState.SetCase(mission.IsClear() ? MISSION_STATE_REWARD : MISSION_STATE_GO);
        if (!KivUserDefault.Instance.HasKey(AnimKey)) Show();
    }

    void Show()
    {
        KivUserDefault.Instance.SetBoolForKey(AnimKey, true);
        Slide(true);
    }

    void Slide(bool show)
    {
        SoundPlayer.Instance.Play(SlideSound);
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
        SoundPlayer.Instance.Play("EF_009");
        if (currentMission is not { } mission) return;
        if (mission.IsClear()) BannerMissionManager.Instance.RequestReward(mission);
        else BannerMissionManager.Instance.GoLinkLayer(mission);
    }
}
