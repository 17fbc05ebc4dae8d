namespace Game;

/// <summary>The members, and what the master may do with each.</summary>
public sealed class ClanManagementMember : Component
{
    const int m_fullSubMasterCnt = 2;

    [Node] ScrollView m_scrollView = null!;
    [Node] Node m_grid = null!, m_goSlot = null!;
    readonly List<ClanManagementMemberSlot> slots = [];
    ClanManagementLayer m_pTarget = null!;

    public void SetInfo(ClanTeamList list, ClanManagementLayer screen)
    {
        m_pTarget = screen;
        screen.SetCntMember(list.clan.teamCnt, list.clan.maxTeamCnt);
        screen.SetCntReceive(list.applicantCnt);
        Rows.Fill(slots, m_goSlot, m_grid, list.teams, (slot, team) => slot.SetInfo(team, this, list.subMasterCnt >= m_fullSubMasterCnt, screen.IsSubMaster));
        m_scrollView.ResetPosition();
        screen.KeepPlace(m_scrollView);
    }

    /// <summary>The new list, at the place where the old one stood.</summary>
    public void RefreshInfo(JsonNode data)
    {
        m_pTarget.SetScrollForParam(m_scrollView);
        m_pTarget.CommonUpdateJob();
        SetInfo(new(data), m_pTarget);
    }
}
