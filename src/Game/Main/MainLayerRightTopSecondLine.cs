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
        ArenaManager.Instance.AskAnew(this, SetLiveBanner);
    }

    public void SetActiveSNSButton(bool isActive) => goButtonSNS.Active = isActive;
    public void SetActiveFreeRewardButton(bool isActive) => goButtonFreeReward.Active = isActive;

    void SetLiveBanner()
    {
        var open = new List<SecondLineType>();
        if (TournamentControllerMainLayer.IsOpenTournament()) open.Add(SecondLineType.TOURNAMENT);
        if (GameContext.Instance.getMainInfo()?.liveStatus is "OPEN" or "DISABLED") open.Add(SecondLineType.DAILYPICK);
        if (ArenaManager.Instance.ArenaList?.arenaMainLayerDatas.Exists(a => ArenaUtils.GetCurrentPeriodType(a.arenaMatchData) != ARENA_PERIOD_TYPE.END) == true) open.Add(SecondLineType.ARENA);
        Rows.Fill(listSlotBanners, goBannerSlot.Node, transformBannerRoot, open, (banner, type) => banner.SetInfo(type));
        Rows.Fill(listRollingDots, goRollingDot.Node, transformDotRoot, open, static (_, _) => { });
        goBannerSlot.Node.Active = goRollingDot.Node.Active = false;
        goBanner.Active = listSlotBanners.Count > 0;
        transformDotRoot.Active = listSlotBanners.Count > 1;
        Centre(0);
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
            listSlotBanners[i].Show(i == index);
            listRollingDots[i].SetDotActive(i == index);
        }
    }
}
