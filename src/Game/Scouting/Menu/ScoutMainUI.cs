namespace Game;

/// <summary>The doors and what is written on them.</summary>
public sealed class ScoutMainUI : Component
{
    [Node] KivSwitch m_switchHasDraft = null!;
    [Node] List<ScoutMainCardPackSlot> m_scoutMainCardPackSlots = [];
    [Node] ScoutMainNormalScoutSlot m_scoutMainNormalScoutSlot = null!;
    [Node] ScoutMainFASlot m_scoutMainFASlot = null!;
    [Node] ScoutMainDraftSlot m_scoutMainDraftSlot = null!;
    [Node] TradePlayerCount m_tradePlayerCount = null!;

    public void SetInfo(ScoutMainInfo info)
    {
        m_switchHasDraft.SetCase(info.draftOpen ? "draft" : "cardpack");
        foreach (var slot in m_scoutMainCardPackSlots) slot.SetInfo(info);
        m_scoutMainNormalScoutSlot.SetInfo(info);
        m_scoutMainFASlot.SetInfo(info);
        m_scoutMainDraftSlot.SetInfo(info);
        m_tradePlayerCount.SetInfo(info.playerCnt, info.maxPlayerCnt);
    }
}

/// <summary>The card packs, of which some are free now and then.</summary>
public sealed class ScoutMainCardPackSlot : Component
{
    [Node] KivSwitch m_switchIsFreeCardPack = null!, m_switchFreeCardPackTypes = null!;
    [Node] KivRemainTimer m_remainTimerFreeScout = null!;
    [Node] Node m_cardPackSaleLabel = null!, m_monsterEventLabel = null!;

    public void SetInfo(ScoutMainInfo info)
    {
        bool isTutorial = TutorialManager.Instance != null && TutorialManager.Instance.IsTutorial;
        (m_cardPackSaleLabel.Active, m_monsterEventLabel.Active) = (info.cardPackSale && !isTutorial, info.cardPackMonsterEvent && !isTutorial);
        ShowFree();
    }

    void ShowFree()
    {
        var free = ScoutCardPackUtils.GetBuyableTokenTypeAtPriority();
        m_switchIsFreeCardPack.SetCase(free == ScoutCardPackUtils.TOKEN_TYPE.NONE ? "notFree" : "free");
        m_switchFreeCardPackTypes.SetCase(free == ScoutCardPackUtils.TOKEN_TYPE.CLASSIC ? "classic" : "special");
        if (ScoutCardPackUtils.GetFreeTypeTokenMinTime() is var next and > 0) m_remainTimerFreeScout.SetInfo((ulong)next + 1, ShowFree);
    }
}

/// <summary>The scouting report.</summary>
public sealed class ScoutMainNormalScoutSlot : Component
{
    [Node] KivSwitch m_switchIsNormalScoutPossible = null!;
    [Node] KivRemainTimer m_remainTimerPossibleScout = null!;
    [Node] Node m_goIsRefreshTimeEvent = null!;
    [Node] Label m_lbSale = null!;

    public void SetInfo(ScoutMainInfo info)
    {
        bool waits = (long)info.normalRefreshTime > GameData.Instance.ServerTime;
        m_switchIsNormalScoutPossible.SetCase(waits ? "false" : "true");
        if (waits) m_remainTimerPossibleScout.SetInfo(info.normalRefreshTime, () => m_switchIsNormalScoutPossible.SetCase("true"));
        m_goIsRefreshTimeEvent.Active = info.refreshTimeEvent;
        m_lbSale.Fill(info.saleRatio);
        m_lbSale.Node.Active = info.saleRatio > 0;
    }
}

/// <summary>The auction.</summary>
public sealed class ScoutMainFASlot : Component
{
    [Node] KivSwitch m_switchIsPostingEnabled = null!;
    [Node] KivRemainTimer m_remainTimerFA = null!;
    [Node] Node m_goFADaySprite = null!;

    public void SetInfo(ScoutMainInfo info)
    {
        m_switchIsPostingEnabled.SetCase(!info.postingOpen ? "close" : info.postingMonsterExist ? "monster" : info.postingEnabled ? "true" : "false");
        m_goFADaySprite.Active = info.postingDayEvent && info.postingOpen;
        // A closed hall stays closed, whatever time was sent.
        if (info.postingOpen && (long)info.postingEndTime > GameData.Instance.ServerTime) m_remainTimerFA.SetInfo(info.postingEndTime, () => m_switchIsPostingEnabled.SetCase("true"));
    }
}

/// <summary>The premium draft.</summary>
public sealed class ScoutMainDraftSlot : Component
{
    [Node] KivSwitch m_switchDraftType = null!, m_switchIsFreeDraft = null!;
    [Node] KivRemainTimer m_remainTimerFreeDraft = null!;

    public void SetInfo(ScoutMainInfo info)
    {
        m_switchDraftType.SetCase(info.systemDraft ? "newbie" : "premium");
        m_switchIsFreeDraft.SetCase(info.freeDraftAvailable ? "true" : "false");
        if (!info.freeDraftAvailable && (long)info.draftEndDate > GameData.Instance.ServerTime)
            m_remainTimerFreeDraft.SetInfo(info.draftEndDate, () => m_switchIsFreeDraft.SetCase("true"));
    }
}
