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
    }

    /// <summary>Its turn has come, or is over. Entries and picks may have opened or closed since the last one.</summary>
    public void Show(bool isShown)
    {
        Node.Active = isShown;
        if (isShown) goNew.Active = slotType switch
        {
            SecondLineType.TOURNAMENT => TournamentControllerMainLayer.IsNotifyStatus(),
            SecondLineType.DAILYPICK => GameContext.Instance.getMainInfo()?.wtpStatus is { IsAvailable: true } or { IsResult: true },
            _ => false,
        };
    }

    public static bool IsPostSeason() => GameContext.Instance.getMainInfo() is { isPostSeason: true };

    void OnClickBanner()
    {
        if (TutorialManager.IsRunning) return;
        LiveContentsPopup.create(false);
    }
}
