namespace Game;

/// <summary>The scouting report.</summary>
public sealed class ScoutMainNormalScoutSlot : Component
{
    [Node] KivSwitch m_switchIsNormalScoutPossible = null!;
    [Node] KivRemainTimer m_remainTimerPossibleScout = null!;
    [Node] Node m_goIsRefreshTimeEvent = null!;
    [Node] Label m_lbSale = null!;

    public void SetInfo(ScoutMainInfo info, int ratio)
    {
        bool waits = (long)info.normalRefreshTime > GameData.Instance.ServerTime;
        m_switchIsNormalScoutPossible.SetCase(waits ? "false" : "true");
        if (waits) m_remainTimerPossibleScout.SetInfo(info.normalRefreshTime, () => m_switchIsNormalScoutPossible.SetCase("true"));
        m_goIsRefreshTimeEvent.Active = info.refreshTimeEvent;
        m_lbSale.Fill(ratio);
        m_lbSale.Node.Active = ratio > 0;
    }
}
