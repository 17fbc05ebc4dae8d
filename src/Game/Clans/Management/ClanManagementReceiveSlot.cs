namespace Game;

/// <summary>A club that would like to join, for as long as its application holds.</summary>
public sealed class ClanManagementReceiveSlot : Component
{
    [Node] KivLogoChanger m_logoChangerLogo = null!, m_logoChangerLogoShadow = null!;
    [Node] Label m_lbTeamName = null!, m_lbTeamOverall = null!, m_lbDateLastLogin = null!, m_lbRemainTime = null!;
    [Node] KivSpriteChanger m_sprChangerTeamGrade = null!;
    [Node] KivColorChanger m_colorChangerRemainTime = null!;
    ClanApplicant m_applicant = new(null);
    ClanManagementReceive m_pTarget = null!;
    ClanManagementLayer m_managementLayer = null!;
    bool m_isEndAcceptTime;

    public void SetInfo(ClanApplicant applicant, ClanManagementReceive tab, ClanManagementLayer screen)
    {
        (m_applicant, m_pTarget, m_managementLayer) = (applicant, tab, screen);
        m_logoChangerLogo.SetInfo(applicant.badgeCode);
        m_logoChangerLogoShadow.SetInfo(applicant.badgeCode);
        m_sprChangerTeamGrade.SetSprite(TeamRoster.GetOverallGrade(applicant.overall));
        m_lbTeamName.Text = applicant.teamName;
        m_lbTeamOverall.Text = KivUtils.ConvertComma(applicant.overall);
        m_lbDateLastLogin.Text = applicant.lastLoginDate;
    }

    protected override void OnUpdate()
    {
        if (m_isEndAcceptTime || m_pTarget == null) return;
        m_isEndAcceptTime = KivUtils.IsEndRemainTime(m_applicant.expireDate, m_lbRemainTime, null, false, m_colorChangerRemainTime);
        if (m_isEndAcceptTime) m_managementLayer.Drop(m_applicant);
    }

    void OnClickAccept()
    {
        KivNetAPI.AcceptClanApplicant(this, m_applicant.teamId, data => UIAlertPopup.create("clanJoinComplete", () => m_pTarget.RefreshInfo(data), false), (errorCode, errorParams) =>
        {
            if (errorCode == "NOT_EXIST_CLAN_APPLICANT") m_managementLayer.Drop(m_applicant);           // the master was faster
            return UILobby.Instance.ProcessClanError(errorCode, errorParams);
        });
    }

    void OnClickReject() => KivNetAPI.DenyClanApplicant(this, m_applicant.teamId, m_pTarget.RefreshInfo, UILobby.Instance.ProcessClanError);

    void OnClickVisit() => m_pTarget.Leave(() => UILobby.Instance.VisitClub(m_applicant.teamId));
}
