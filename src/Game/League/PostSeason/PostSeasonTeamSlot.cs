namespace Game;

/// <summary>A club's place in the bracket.</summary>
public sealed class PostSeasonTeamSlot : Component
{
    [Node] KivLogoChanger m_logoChangerTeamLogo = null!, m_logoChangerTeamLogoBack = null!;
    [Node] Label m_lbTeamName = null!;
    [Node("lbTeamName")] KivColorChanger m_colorChangerTeamName = null!;
    [Node(Optional = true)] Node? goMine;
    LeagueTeam? team;

    /// <summary>Without a club a dash stands there.</summary>
    public void SetInfo(LeagueTeam? team)
    {
        foreach (var logo in new[] { m_logoChangerTeamLogo, m_logoChangerTeamLogoBack })
        {
            logo.Node.Active = team is not null;
            if (team is not null) logo.SetInfo(team.badgeCode);
        }
        m_lbTeamName.Text = team?.teamName ?? "-";
        if (goMine != null) goMine.Active = team is { ownTeam: true };
        if (team is not null) this.team = team;
    }

    public void SetDrop(bool isDrop) => m_colorChangerTeamName.SetColor(isDrop ? 1 : 0);
}
