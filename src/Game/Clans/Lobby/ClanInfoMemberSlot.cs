namespace Game;

/// <summary>A member's locker.</summary>
public sealed class ClanInfoMemberSlot : Component
{
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] Label m_lbName = null!, m_lbOverall = null!, m_lbCntAttack = null!, m_lbCntClubMatch = null!, m_lbContribution = null!;
    [Node] KivSpriteChanger m_sprChangerGrade = null!;
    [Node] KivSwitch m_switchIsMaster = null!, switchIsMyTeam = null!;
    ClanTeam m_team = new(null);

    public void SetInfo(ClanTeam team)
    {
        m_team = team;
        m_switchIsMaster.SetCase(team.managerType);
        m_lbName.Text = team.teamName;
        m_lbOverall.Text = KivUtils.ConvertComma(team.overall);
        m_sprChangerGrade.SetSprite(TeamRoster.GetOverallGrade(team.overall));
        m_logoChangerBadge.SetInfo(team.badgeCode);
        m_lbCntAttack.Text = KivUtils.ConvertComma(team.atkWinCnt);
        m_lbCntClubMatch.Text = KivUtils.ConvertComma(team.cwPlayCnt);
        m_lbContribution.Text = KivUtils.ConvertComma(team.activityPoint);
        bool isOwn = GameContext.Instance.IsMyTeam(team.teamId);
        switchIsMyTeam.SetCase(isOwn ? "true" : null);
        ButtonTouch.Enable(Node, !isOwn);
    }

    void OnClickTeam() => CommonLayer.LeaveFrom(this, () => UILobby.Instance.VisitClub(m_team.teamId));
}
