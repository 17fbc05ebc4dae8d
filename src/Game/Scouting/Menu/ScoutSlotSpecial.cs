namespace Game;

/// <summary>The special report: free, or when it is again, and what goes on there.</summary>
public sealed class ScoutSlotSpecial : Component
{
    [Node] KivSwitch m_switchPossible = null!, m_switchEvent = null!;
    [Node] KivRemainTimer m_remainTimerSpecial = null!;

    public void SetInfo(ScoutMainInfoBackup info)
    {
        bool waits = !info.freeTicketExist && (long)info.freeTicketRefillTime > GameData.Instance.ServerTime;
        m_switchPossible.SetCase(waits ? "false" : "true");
        if (waits) m_remainTimerSpecial.SetInfo(info.freeTicketRefillTime, () => m_switchPossible.SetCase("true"));
        bool[] events = [info.isSale, info.srOverallUpEvt, info.isSpecialMileageEvent, info.isSpecialFixEvent, info.isFranchiseProbEvent];
        m_switchEvent.SetCase(events.Count(e => e) > 1 ? "event" : info.isSale ? "sale" : info.srOverallUpEvt ? "overall" : info.isSpecialMileageEvent || info.isSpecialFixEvent ? "event" : null);
    }
}
