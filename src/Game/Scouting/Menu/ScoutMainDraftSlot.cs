namespace Game;

/// <summary>The premium draft.</summary>
public sealed class ScoutMainDraftSlot : Component
{
    [Node] KivSwitch m_switchDraftType = null!, m_switchIsFreeDraft = null!;
    [Node] KivRemainTimer m_remainTimerFreeDraft = null!;
    [Node] Label m_lbWait = null!;

    public void SetInfo(ScoutMainInfo info)
    {
        m_switchDraftType.SetCase(info.systemDraft ? "newbie" : "premium");
        bool waits = !info.freeDraftAvailable && (long)info.draftEndDate > GameData.Instance.ServerTime;
        m_switchIsFreeDraft.SetCase(waits ? "false" : "true");          // with cards on the table, too, while free deals are left
        m_lbWait.Id = info.draftDealt ? "Draft_Ends" : "Scout_Wait";
        if (waits) m_remainTimerFreeDraft.SetInfo(info.draftEndDate, () =>
        {
            if (info.draftDealt) UILobby.Instance.Reopen(); else m_switchIsFreeDraft.SetCase("true");
        });
    }
}
