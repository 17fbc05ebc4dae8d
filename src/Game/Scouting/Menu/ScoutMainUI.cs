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
        m_scoutMainNormalScoutSlot.SetInfo(info, info.saleRatio);
        m_scoutMainFASlot.SetInfo(info);
        m_scoutMainDraftSlot.SetInfo(info);
        m_tradePlayerCount.SetInfo(info.playerCnt, info.maxPlayerCnt);
    }
}
