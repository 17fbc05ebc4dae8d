namespace Game;

/// <summary>Tells on the main screen what waits at the scouts: a draft or an auction, free packs and reports or when the next comes, and special days.</summary>
public sealed class ScoutControllerMainLayer : Component
{
    [Node] KivSwitch _switchScoutNoti = null!, _switchPosting = null!;
    [Node] KivRemainTimer _remainTimerScout = null!;
    [Node] KivSpriteChanger _sprScoutWait = null!;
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
        long report = (long)info.nextSrRefreshTime, live = (long)info.nextFreePreviewScout, now = GameData.Instance.ServerTime;
        if (free == ScoutCardPackUtils.TOKEN_TYPE.NONE && (info.previewFreeTicketExist || live > 0 && live <= now)) free = ScoutCardPackUtils.TOKEN_TYPE.RECOMMEND;        // the live pack has no token
        bool waits = free == ScoutCardPackUtils.TOKEN_TYPE.NONE && report > now;
        _switchScoutNoti.SetCase(free switch
        {
            ScoutCardPackUtils.TOKEN_TYPE.CLASSIC => "classicReport", ScoutCardPackUtils.TOKEN_TYPE.RECOMMEND => "specialReport", _ => waits ? "reportTime" : "normalReport",
        });
        if (!waits) return;
        long pack = ScoutCardPackUtils.GetFreeTypeTokenMinTime();
        if (live > 0) pack = Math.Min(pack, live);
        _sprScoutWait.SetSprite(pack < report ? "gift" : "search");
        _remainTimerScout.SetInfo((ulong)Math.Min(report, pack) + 1, SetScoutReportNotification);
    }
}
