namespace Game;

/// <summary>The auction.</summary>
public sealed class ScoutMainFASlot : Component
{
    [Node] KivSwitch m_switchIsPostingEnabled = null!;
    [Node] KivRemainTimer m_remainTimerFA = null!;
    [Node] Node m_goFADaySprite = null!;

    public void SetInfo(ScoutMainInfo info)
    {
        bool waits = info.postingOpen && (long)info.postingEndTime > GameData.Instance.ServerTime;
        m_switchIsPostingEnabled.SetCase(!info.postingOpen ? "close" : info.postingMonsterExist ? "monster" : info.postingResults ? "results" : info.postingEnabled || !waits ? "true" : "false");
        m_goFADaySprite.Active = info.postingDayEvent && info.postingOpen;
        // A closed hall stays closed, whatever time was sent.
        if (waits) m_remainTimerFA.SetInfo(info.postingEndTime, () => m_switchIsPostingEnabled.SetCase("true"));
    }
}
