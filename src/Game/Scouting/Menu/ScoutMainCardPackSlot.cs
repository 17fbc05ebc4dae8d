namespace Game;

/// <summary>The card packs, of which some are free now and then.</summary>
public sealed class ScoutMainCardPackSlot : Component
{
    [Node] KivSwitch m_switchIsFreeCardPack = null!, m_switchFreeCardPackTypes = null!;
    [Node] KivRemainTimer m_remainTimerFreeScout = null!;
    [Node] Node m_cardPackSaleLabel = null!, m_monsterEventLabel = null!;

    public void SetInfo(ScoutMainInfo info)
    {
        bool isTutorial = TutorialManager.IsRunning;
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
