namespace Game;

/// <summary>Tells on the main screen what waits at the scouts: a draft or an auction, free packs and reports or when the next comes, and special days.</summary>
public sealed class ScoutControllerMainLayer : Component
{
    [Node] KivSwitch _switchScoutNoti = null!, _switchPosting = null!;
    [Node] KivRemainTimer _remainTimerScout = null!;
    [Node] Node _goScoutEvent = null!, cardPackSaleLabel = null!, monsterEventLabel = null!;

    protected override void OnStart() => SetInfo();

    public void SetInfo()
    {
        bool isTutorial = TutorialManager.IsRunning;
        if (GameContext.Instance.getMainInfo() is not { } info) return;
        _switchPosting.SetCase(isTutorial ? null : info.freeDraftAvailable ? "draft" : !info.postingEnabled ? null : info.postingMonsterExist ? "hero" : "special");
        _switchPosting.Node.Active = _switchPosting.Case is not null;           // the marks above come down
        (cardPackSaleLabel.Active, monsterEventLabel.Active) = (!isTutorial && info.cardPackSale, !isTutorial && info.cardPackMonsterEvent);
        // there is room for two
        _goScoutEvent.Active = !isTutorial && (info.srEvents.Count > 0 || info.isOpenNoobEvent) && !(info.cardPackSale && info.cardPackMonsterEvent);
        if (isTutorial) _switchScoutNoti.SetCase(null); else SetScoutReportNotification();
    }

    void SetScoutReportNotification()
    {
        var free = ScoutCardPackUtils.GetBuyableTokenTypeAtPriority();
        var info = GameContext.Instance.getMainInfo()!;
        if (free == ScoutCardPackUtils.TOKEN_TYPE.NONE && info.previewFreeTicketExist) free = ScoutCardPackUtils.TOKEN_TYPE.RECOMMEND;          // the live pack has no token
        long report = (long)info.nextSrRefreshTime, now = GameData.Instance.ServerTime;
        bool waits = free == ScoutCardPackUtils.TOKEN_TYPE.NONE && report > now;
        _switchScoutNoti.SetCase(free switch
        {
            ScoutCardPackUtils.TOKEN_TYPE.CLASSIC => "classicReport", ScoutCardPackUtils.TOKEN_TYPE.RECOMMEND => "specialReport", _ => waits ? "reportTime" : "normalReport",
        });
        if (waits) _remainTimerScout.SetInfo((ulong)Math.Min(report, ScoutCardPackUtils.GetFreeTypeTokenMinTime()) + 1, SetScoutReportNotification);
    }
}
