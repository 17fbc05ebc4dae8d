namespace Game;

/// <summary>Tells on the main screen that the scouts have something for nothing.</summary>
public sealed class ScoutControllerMainLayer : Component
{
    [Node] Node _goScoutNoti = null!;

    protected override void OnStart() => Show();

    void Show()
    {
        bool isTutorial = TutorialManager.IsRunning;
        if (GameContext.Instance.getMainInfo() is not { } info) return;
        long now = GameData.Instance.ServerTime, report = (long)info.nextSrRefreshTime;
        _goScoutNoti.Active = !isTutorial && (info.freeDraftAvailable || report <= now || ScoutCardPackUtils.GetBuyableTokenTypeAtPriority() != ScoutCardPackUtils.TOKEN_TYPE.NONE);
        if (_goScoutNoti.Active || isTutorial) return;
        long next = Math.Min(report, ScoutCardPackUtils.GetFreeTypeTokenMinTime());
        Begin(() => ShowAgain((next - now) / 1000f + 1));
    }

    async Task ShowAgain(float seconds)
    {
        await Seconds(seconds);
        Show();
    }
}
