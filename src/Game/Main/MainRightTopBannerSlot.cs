namespace Game;

/// <summary>A banner of something that is on now.</summary>
public sealed class MainRightTopBannerSlot : Component
{
    [Node] KivSwitch bannerSwitch = null!;
    [Node] Node goNew = null!;
    public SecondLineType slotType;

    public void SetInfo(SecondLineType type)
    {
        slotType = type;
        bannerSwitch.SetCase(type == SecondLineType.DAILYPICK && IsPostSeason() ? "POSTSEASON" : type.ToString());
        goNew.Active = type == SecondLineType.TOURNAMENT && TournamentControllerMainLayer.IsNotifyStatus();
    }

    public static bool IsPostSeason() => GameContext.Instance.getMainInfo() is { isPostSeason: true };

    void OnClickBanner()
    {
        if (TutorialManager.IsRunning) return;
        LiveContentsPopup.create(false);
    }
}
