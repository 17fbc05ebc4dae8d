namespace Game;

/// <summary>The opponent of an event's match.</summary>
public sealed class LiveEventMatchTeamSlot : Component
{
    [Node] KivLogoChanger logoChangerLogo = null!, logoChangerLogoShadow = null!;
    [Node] Label lbTeamName = null!, lbOverall = null!, lbDeck = null!;
    [Node] KivSpriteChanger sprGrade = null!, sprDeck = null!;

    public void SetInfo(LiveEventMatchTeamInfo team)
    {
        logoChangerLogo.SetInfo(team.badgeCode);
        logoChangerLogoShadow.SetInfo(team.badgeCode);
        lbTeamName.Text = team.teamName;
        lbOverall.Text = KivUtils.ConvertComma(team.overall);
        sprGrade.SetSprite(TeamRoster.GetOverallGrade(team.overall));
        new Deck { teamCode = team.deckTeamCode, year = team.deckYear, grade = team.deckGrade }.PrintDeck(sprDeck, lbDeck);
    }
}
