namespace Game;

/// <summary>The other games of the round, one after the other.</summary>
public sealed class GameResultOther : Component
{
    const float TimeForOne = 2;

    [Node] KivLogoChanger m_logoChangerAwayTeamLogo = null!, m_logoChangerHomeTeamLogo = null!;
    [Node] Label m_lbAwayTeamName = null!, m_lbHomeTeamName = null!, m_lbAwayScore = null!, m_lbHomeScore = null!;
    [Node("lbAwayScore")] KivColorChanger m_colorChangerAwayScore = null!;
    [Node("lbHomeScore")] KivColorChanger m_colorChangerHomeScore = null!;
    List<OtherGameResult> m_otherGameResults = [];
    int m_currentGameIndex;

    public void SetInfo(List<OtherGameResult> games)
    {
        (m_otherGameResults, m_currentGameIndex) = (games, 0);
        StopRoutines();
        Repeat(0, TimeForOne, ShowNext);
    }

    void ShowNext()
    {
        var game = m_otherGameResults[m_currentGameIndex];
        m_logoChangerAwayTeamLogo.SetInfo(game.awayBadgeCode);
        m_logoChangerHomeTeamLogo.SetInfo(game.homeBadgeCode);
        (m_lbAwayTeamName.Text, m_lbHomeTeamName.Text) = (game.awayTeamName, game.homeTeamName);
        (m_lbAwayScore.Text, m_lbHomeScore.Text) = ($"{game.awayScore}", $"{game.homeScore}");
        m_colorChangerAwayScore.SetColor(game.awayScore > game.homeScore ? 1 : 0);
        m_colorChangerHomeScore.SetColor(game.homeScore > game.awayScore ? 1 : 0);
        m_currentGameIndex = (m_currentGameIndex + 1) % m_otherGameResults.Count;
    }
}
