namespace Game;

/// <summary>One of the clubs of a game.</summary>
public sealed class ClubMatchResultLayerMemberInfo : Component
{
    [Node] KivLogoChanger logoChangerBadge = null!;
    [Node] Label labelTeamName = null!;
    [Node] KivSpriteChanger spriteChangerResult = null!;

    public void SetInfo(ClanPlayTeam? team, bool isWin)
    {
        logoChangerBadge.SetInfo(team?.team.badgeCode);
        labelTeamName.Text = team?.team.teamName ?? "";
        spriteChangerResult.SetSprite(isWin ? "win" : "lose");
    }
}
