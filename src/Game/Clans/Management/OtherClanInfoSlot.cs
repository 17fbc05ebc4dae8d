namespace Game;

/// <summary>A club of another clan.</summary>
public sealed class OtherClanInfoSlot : Component
{
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] Label m_lbTeamName = null!, m_lbOverall = null!, m_lbDeckName = null!, labelActivityPoint = null!;
    [Node] KivSpriteChanger m_sprChangerGrade = null!, m_sprChangerDeck = null!;
    [Node] KivSwitch m_switchIsMaster = null!, switch_IsActiveClan = null!;
    ClanTeam m_team = new(null);

    public void SetInfo(ClanTeam team)
    {
        m_team = team;
        m_switchIsMaster.SetCase(team.managerType);
        m_lbTeamName.Text = team.teamName;
        m_lbOverall.Text = KivUtils.ConvertComma(team.overall);
        switch_IsActiveClan.SetCase(team.activityPoint > 0 ? "true" : "false");
        labelActivityPoint.Text = team.activityPoint.ToString();
        m_logoChangerBadge.SetInfo(team.badgeCode);
        m_sprChangerGrade.SetSprite(TeamRoster.GetOverallGrade(team.overall));
        new Deck { teamCode = team.deckTeamCode, year = team.deckYear, grade = team.deckGrade }.PrintDeck(m_sprChangerDeck, m_lbDeckName);
    }

    void OnClickTeam() => CommonLayer.LeaveFrom(this, () => UILobby.Instance.VisitClub(m_team.teamId));
}
