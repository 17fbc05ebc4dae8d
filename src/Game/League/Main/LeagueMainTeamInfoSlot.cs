namespace Game;

/// <summary>One of the two clubs of the next game.</summary>
public sealed class LeagueMainTeamInfoSlot : Component
{
    [Node] KivLogoChanger logoChangerBadge = null!, logoChangerBadgeShadow = null!;
    [Node] Label lbTeamName = null!, lbRank = null!;
    [Node] KivTierChanger tierChanger = null!;

    public void SetInfo(SimpleTeam team, int rank)
    {
        logoChangerBadge.SetInfo(team.badgeCode);
        logoChangerBadgeShadow.SetInfo(team.badgeCode);
        lbTeamName.Text = team.teamName ?? "";
        lbRank.Node.Active = rank > 0;
        lbRank.Fill(rank);
        tierChanger.SetInfo(team.tier);
        int color = team.teamName == GameContext.Instance.GetTeam().teamName ? 0 : 1;
        foreach (var changer in Node.All<KivColorChanger>()) changer.SetColor(color);
    }
}
