namespace Game;

/// <summary>A member with his games in the club match.</summary>
public sealed class ClubMatchInfoMemberSlot : Component
{
    [Node] KivLogoChanger logoChangerBadge = null!;
    [Node] Label lbName = null!, lbOverall = null!, lbCntAttack = null!, lbCntDefence = null!, lbContribution = null!;
    [Node] KivSpriteChanger sprChangerGrade = null!;
    [Node] KivSwitch switchIsMyTeam = null!;
    ClanTeam m_team = new(null);

    public void SetInfo(ClanTeam team)
    {
        m_team = team;
        lbName.Text = team.teamName;
        lbOverall.Text = KivUtils.ConvertComma(team.overall);
        lbCntAttack.Fill(KivUtils.ConvertComma(team.winCnt));
        lbCntDefence.Fill(KivUtils.ConvertComma(team.loseCnt));
        lbContribution.Text = team.winRatio;
        logoChangerBadge.SetInfo(team.badgeCode);
        sprChangerGrade.SetSprite(TeamRoster.GetOverallGrade(team.overall));
        bool isOwn = GameContext.Instance.IsMyTeam(team.teamId);
        switchIsMyTeam.SetCase(isOwn ? "true" : null);
        ButtonTouch.Enable(Node, !isOwn);
    }

    void OnClickTeam() => CommonLayer.LeaveFrom(this, () => KivNetAPI.GetClanWarOtherRoster(this, m_team.teamId, UILobby.Instance.MoveOtherRoster, UILobby.Instance.ProcessClanError));
}
