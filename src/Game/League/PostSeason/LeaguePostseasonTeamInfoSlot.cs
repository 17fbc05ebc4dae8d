namespace Game;

/// <summary>One of the two clubs of a series, and how many games it has won.</summary>
public sealed class LeaguePostseasonTeamInfoSlot : Component
{
    [Node] KivSpriteChanger _spriteChangerScore = null!;
    [Node] Label _lbTeamName = null!;
    [Node] KivTierChanger _tierChanger = null!;
    [Node] KivLogoChanger _logoChangerBadge = null!;

    public void SetInfo(SimpleTeam team, int winCount, bool isOwnTeam)
    {
        _spriteChangerScore.SetSprite(winCount.ToString());
        _lbTeamName.Text = team.teamName!;
        _logoChangerBadge.SetInfo(team.badgeCode);
        _tierChanger.SetInfo(team.tier);
        SetColor(isOwnTeam ? 0 : 1);
    }

    void SetColor(int colorIndex) => _lbTeamName.Node.Get<KivColorChanger>()!.SetColor(colorIndex);
}
