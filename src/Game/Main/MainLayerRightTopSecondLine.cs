namespace Game;

/// <summary>The guest's link to an account, free rewards, and banners that take turns.</summary>
public sealed class MainLayerRightTopSecondLine : Component
{
    const float SCROLL_TIME_DELAY = 2.5f;

    [Node] Node goButtonSNS = null!, goButtonFreeReward = null!, goBanner = null!, transformDotRoot = null!, transformBannerRoot = null!;
    [Node] MainRightTopBannerSlot goBannerSlot = null!;
    [Node] KivRollingDot goRollingDot = null!;
    readonly List<KivRollingDot> listRollingDots = [];
    readonly List<MainRightTopBannerSlot> listSlotBanners = [];
    int currentBannerIndex = 1;
    float scrollTimePassed;

    static bool IsGuest => GameContext.Instance.getAuthType() == AuthType.AUTH_TYPE_GUEST;

    public void SetSecondLine()
    {
        SetActiveSNSButton(IsGuest && !GameContext.Instance.ZundEmergencyEnable);
        SetActiveFreeRewardButton(GameContext.Instance.AdvertiseVisible);
        SetLiveBanner();
    }

    public void SetActiveSNSButton(bool isActive) => goButtonSNS.Active = isActive;
    public void SetActiveFreeRewardButton(bool isActive) => goButtonFreeReward.Active = isActive;

    void SetLiveBanner()
    {
        foreach (var node in listSlotBanners.Select(s => s.Node).Concat(listRollingDots.Select(d => d.Node))) node.Destroy();
        listSlotBanners.Clear();
        listRollingDots.Clear();
        var info = GameContext.Instance.getMainInfo();
        if (TournamentControllerMainLayer.IsOpenTournament()) Add(SecondLineType.TOURNAMENT);
        if (info?.liveStatus is "OPEN" or "DISABLED") Add(SecondLineType.DAILYPICK);
        if (ArenaManager.Instance.ArenaList?.arenaMainLayerDatas.Exists(a => ArenaUtils.GetCurrentPeriodType(a.arenaMatchData) != ARENA_PERIOD_TYPE.END) == true) Add(SecondLineType.ARENA);
        goBannerSlot.Node.Active = goRollingDot.Node.Active = false;
        goBanner.Active = listSlotBanners.Count > 0;
        transformDotRoot.Active = listSlotBanners.Count > 1;
        Centre(0);
    }

    void Add(SecondLineType type)
    {
        var slot = goBannerSlot.Node.Copy(transformBannerRoot).Get<MainRightTopBannerSlot>()!;
        slot.Node.Active = true;
        slot.SetInfo(type);
        listSlotBanners.Add(slot);
        var dot = goRollingDot.Node.Copy(transformDotRoot).Get<KivRollingDot>()!;
        dot.Node.Active = true;
        listRollingDots.Add(dot);
    }

    protected override void OnUpdate()
    {
        if (listSlotBanners.Count < 2 || (scrollTimePassed += Stage.Current.Delta) < SCROLL_TIME_DELAY) return;
        scrollTimePassed = 0;
        currentBannerIndex = currentBannerIndex + 1 < listSlotBanners.Count ? currentBannerIndex + 1 : 0;
        Centre(currentBannerIndex);
    }

    void Centre(int index)
    {
        for (int i = 0; i < listSlotBanners.Count; i++)
        {
            listSlotBanners[i].Node.Active = i == index;
            listRollingDots[i].SetDotActive(i == index);
        }
    }
}
