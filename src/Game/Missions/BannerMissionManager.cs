namespace Game;

/// <summary>Knows the mission to show beside the screens, and how many rewards wait.</summary>
public sealed class BannerMissionManager : SingletonBehaviour<BannerMissionManager>
{
    bool isVisible = true;
    string leftScreen = "";                             // where the player pressed GO, until another screen is open

    /// <summary>For banners and buttons that show missions.</summary>
    public event Action? Changed;

    public static new BannerMissionManager Instance => GetOrCreateInstance();

    /// <summary>The player has slid it out of the way. It stays there until he wants it back or a new mission comes.</summary>
    public bool IsPutAway { get; set; }

    static GuideMissionManager Guide => GuideMissionManager.Instance;
    static NuMissionManager Newcomer => NuMissionManager.Instance;

    protected override void OnDestroy() => Changed = null;

    public void Refresh() => Changed?.Invoke();
    public void BannerDestroy() => (isVisible, IsPutAway) = (true, false);

    public void SetVisible(bool visible)
    {
        isVisible = visible;
        Refresh();
    }

    /// <summary>After each change of screens. The main screen asks anew how far the missions are.</summary>
    public Task OpenGuideMissionBanner()
    {
        if (leftScreen != "" && CurrentScreen == leftScreen) ToastPopupManager.Instance.create(Texts.Of("Main_GuideHere"));
        leftScreen = "";
        if (TutorialManager.IsRunning) return Task.CompletedTask;
        if (KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN) return Guide.RefreshMissionInfo();
        Refresh();
        return Task.CompletedTask;
    }

    /// <summary>Not where all eyes are on a game, nor above the missions' own screen.</summary>
    public static bool IsGuideMissionLayer() => UILobby.Instance.GetCurrentLayer() is not (LiveTotalLayer or LiveResultLayer or ResultLayer or LadderStartingPitcherLayer or GameLoadingLayer or KeyPlayerLayer or GuideMissionLayer);

    public Task RequestMissionInfo() => Newcomer.RequestMissionInfo();

    /// <summary>None in the tutorial, and when all is done.</summary>
    public MissionInfo? GetCurrentMission()
    {
        if (!isVisible || TutorialManager.IsRunning) return null;
        MissionInfo? guide = Guide.GetCurrentMission(), newcomer = Newcomer.GetOutputMission();
        return guide is { } first && first.CanRecvReward() ? guide : newcomer is { } second && second.CanRecvReward() ? newcomer : guide ?? newcomer;
    }

    // ---- what waits

    public int GetNewbieMissionNum() => IsNewbieMissionEnd() ? 0 : Newcomer.CountRewards();
    public int GetRequestMissionNum() => IsGrowthMissionEnd() ? 0 : Newcomer.CountGrowthRewards();
    public int GetGuideMissionNum() => Guide.CountRewards();
    public int GetGuideMissionButtonNoticeAmount() => GetNewbieMissionNum() + GetRequestMissionNum() + GetGuideMissionNum();

    static string CurrentScreen => UILobby.Instance.GetCurrentLayer() is var screen && screen != null ? screen.Node.Name : "";
    static bool IsFinished => GameContext.Instance.getMainInfo() is { isNuMissionFinished: true };
    public bool IsNewbieMissionEnd() => IsFinished || Newcomer.IsNewbieEnd();
    public bool IsGrowthMissionEnd() => IsFinished || Newcomer.IsGrowthEnd();
    public bool IsHideGuideMissionButton() => IsNewbieMissionEnd() && IsGrowthMissionEnd() && Guide.IsEndMissions();

    // ---- from the banner

    public void RequestReward(MissionInfo mission) => MissionRewards.Take(mission, UILobby.Instance.RenewScreen);

    /// <summary>The screen may save or ask first.</summary>
    public void GoLinkLayer(MissionInfo mission)
    {
        if (!PrimitiveUtils.IsNullOrEmpty(mission.link)) GameContext.Instance.pushJob(() =>
        {
            leftScreen = CurrentScreen;
            Node.GetOrAdd<LinkController>().SetInfo(mission.link, LinkController.CALL_BACK_TYPE.HIDE_POPUP);
            return true;
        }, true);
    }
}
