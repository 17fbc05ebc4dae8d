namespace Game;

/// <summary>A member as his master sees him.</summary>
public sealed class ClanManagementMemberSlot : Component
{
    [Node] KivLogoChanger m_logoChangerLogo = null!, m_logoChangerLogoShadow = null!;
    [Node] Label m_lbTeamName = null!, m_lbTeamOverall = null!, m_lbDateLastLogin = null!, m_lbJoinDate = null!;
    [Node] KivSpriteChanger m_sprChangerTeamGrade = null!;
    [Node] KivSwitch m_switchMemberGrade = null!;
    [Node] Node m_goBtnKick = null!, m_goBtnAppoint = null!;
    ClanTeam m_team = new(null);
    ClanManagementMember m_pTarget = null!;

    public void SetInfo(ClanTeam team, ClanManagementMember memberTab, bool isFullSubMaster, bool isForSubMaster)
    {
        (m_team, m_pTarget) = (team, memberTab);
        m_logoChangerLogo.SetInfo(team.badgeCode);
        m_logoChangerLogoShadow.SetInfo(team.badgeCode);
        m_sprChangerTeamGrade.SetSprite(TeamRoster.GetOverallGrade(team.overall));
        m_lbTeamName.Text = team.teamName;
        m_lbTeamOverall.Text = KivUtils.ConvertComma(team.overall);
        m_lbDateLastLogin.Text = team.lastLoginDate;
        m_lbJoinDate.Text = team.regDate;
        bool isOwn = GameContext.Instance.IsMyTeam(team.teamId);
        // What only the master may do isn't offered to his deputies.
        m_switchMemberGrade.SetCase(team.managerType switch { ClanTeam.TYPE_MASTER => "master", _ when isOwn => "own", ClanTeam.TYPE_SUBMASTER => isForSubMaster ? "own" : "subMaster", _ => isForSubMaster ? null : "none" });
        m_goBtnKick.Active = team.managerType == ClanTeam.TYPE_NONE && !isOwn;
        m_goBtnAppoint.Active = !isFullSubMaster;
    }

    void Ask(string popup, Action<Component?, int, KivNetAPI.SuccessCallback?, KivNetAPI.ErrorCallback?> send, KivNetAPI.SuccessCallback success)
    {
        ClanCommonConfirm.create(popup, m_team.teamName, () => send(this, m_team.teamId, success, UILobby.Instance.ProcessClanError));
    }

    void OnClickTransfer() => Ask("transferClanConfirm", KivNetAPI.TransferClan, data => UILobby.Instance.ChangeClanView(data, false));
    void OnClickDismiss() => Ask("clanDismissSubMaster", KivNetAPI.DismissClanTeam, m_pTarget.RefreshInfo);
    void OnClickAppoint() => Ask("clanAppointSubMaster", KivNetAPI.AppointClanTeam, m_pTarget.RefreshInfo);
    void OnClickKick() => Ask("clanDismissMember", KivNetAPI.KickClanTeam, m_pTarget.RefreshInfo);
}
