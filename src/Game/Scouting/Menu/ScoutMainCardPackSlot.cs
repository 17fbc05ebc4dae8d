namespace Game;

/// <summary>The card packs, of which some are free now and then.</summary>
public sealed class ScoutMainCardPackSlot : Component
{
    [Node] KivSwitch m_switchIsFreeCardPack = null!, m_switchFreeCardPackTypes = null!;
    [Node] KivRemainTimer m_remainTimerFreeScout = null!;
    [Node] Node m_cardPackSaleLabel = null!, m_monsterEventLabel = null!;

    (bool IsFree, long Next) live;              // the live pack, which has no place among the tokens that tell of the others

    public void SetInfo(ScoutMainInfo info)
    {
        live = (info.existFreePreviewScout, (long)info.nextFreePreviewScout);
        bool isTutorial = TutorialManager.IsRunning;
        (m_cardPackSaleLabel.Active, m_monsterEventLabel.Active) = (info.cardPackSale && !isTutorial, info.cardPackMonsterEvent && !isTutorial);
        ShowFree();
    }

    void ShowFree()
    {
        var free = ScoutCardPackUtils.GetBuyableTokenTypeAtPriority();
        if (live.Next > 0 && live.Next <= GameData.Instance.ServerTime) live = (true, 0);
        bool isFree = live.IsFree || free != ScoutCardPackUtils.TOKEN_TYPE.NONE;
        m_switchIsFreeCardPack.SetCase(isFree ? "free" : "notFree");
        m_switchFreeCardPackTypes.SetCase(free == ScoutCardPackUtils.TOKEN_TYPE.CLASSIC ? "classic" : "special");
        if (isFree) return;
        long next = ScoutCardPackUtils.GetFreeTypeTokenMinTime();
        m_remainTimerFreeScout.SetInfo((ulong)(live.Next > 0 ? Math.Min(next, live.Next) : next) + 1, ShowFree);
    }
}
