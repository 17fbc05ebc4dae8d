namespace Game;

/// <summary>Which league this is: its kind, its title, who founded it and who may play.</summary>
public sealed class FriendLeagueHead : Component
{
    [Node] KivSpriteChanger m_changerMode = null!;
    [Node] Label m_lbTitle = null!, m_lbHostTeamName = null!, m_lbTeamOverall = null!;
    [Node] KivLogoChanger m_logoHost = null!, m_logoDeck = null!;
    [Node] Node m_goAny = null!;

    public void SetInfo(FriendLeague league)
    {
        m_changerMode.SetSprite(FriendLeague.ModeOf(league.typeCategory));
        m_lbTitle.HasMarks = m_lbHostTeamName.HasMarks = false;
        (m_lbTitle.Text, m_lbHostTeamName.Text, m_lbTeamOverall.Text) = (league.title, league.creater.teamName ?? "", FriendLeague.LimitOf(league.deckTeamCode, league.overallTypeName));
        m_logoHost.SetInfo(league.creater.badgeCode);
        m_goAny.Active = league.deckTeamCode == "";
        m_logoDeck.SetInfo(league.deckTeamCode);
    }
}
