namespace Game;

/// <summary>The clubs that would like to join.</summary>
public sealed class ClanManagementReceive : Component
{
    [Node] ScrollView m_scrollView = null!;
    [Node] Node m_grid = null!, m_goSlot = null!, m_goNobody = null!;
    readonly List<ClanManagementReceiveSlot> slots = [];
    ClanManagementLayer m_managementLayer = null!;

    public void SetInfo(ClanApplicantList list, ClanManagementLayer screen)
    {
        m_managementLayer = screen;
        screen.SetCntMember(list.clan.teamCnt, list.clan.maxTeamCnt);
        screen.SetCntReceive(list.applicants.Count);
        m_goNobody.Active = list.applicants.Count == 0;
        Rows.Fill(slots, m_goSlot, m_grid, list.applicants, (slot, applicant) => slot.SetInfo(applicant, this, screen));
        m_scrollView.ResetPosition();
        screen.KeepPlace(m_scrollView);
    }

    public void RefreshInfo(JsonNode data)
    {
        m_managementLayer.SetScrollForParam(m_scrollView);
        m_managementLayer.CommonUpdateJob();
        SetInfo(new(data), m_managementLayer);
    }

    public void Leave(Action open)
    {
        m_managementLayer.SetScrollForParam(m_scrollView);
        m_managementLayer.Leave(open);
    }
}
