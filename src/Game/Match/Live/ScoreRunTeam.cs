namespace Game;

/// <summary>A club on the panel of runs.</summary>
public sealed class ScoreRunTeam : Component
{
    [Node] KivLogoChanger m_logoChangerTeamLogo = null!;
    [Node] Label m_lbTeamName = null!;

    public void SetInfo(SimpleTeam team)
    {
        m_logoChangerTeamLogo.SetInfo(team.badgeCode!);
        m_lbTeamName.Text = team.teamName!;
    }
}
