namespace Game;

/// <summary>The line score.</summary>
public sealed class GameResultScore : Component
{
    [Node] KivLogoChanger m_logoChangerAwayTeamLogoScore = null!, m_logoChangerHomeTeamLogoScore = null!;
    [Node] Label m_lbAwayTeamNameScore = null!, m_lbHomeTeamNameScore = null!;
    [Node] List<Label> m_listLabelAwayRecords = [], m_listLabelHomeRecords = [], m_listLabelAwayScore = [], m_listLabelHomeScore = [];

    public void SetInfo(GameResultHeader game, ScoreBoard board)
    {
        m_logoChangerAwayTeamLogoScore.SetInfo(game.awayTeam.badgeCode!);
        m_logoChangerHomeTeamLogoScore.SetInfo(game.homeTeam.badgeCode!);
        (m_lbAwayTeamNameScore.Text, m_lbHomeTeamNameScore.Text) = (game.awayTeam.teamName!, game.homeTeam.teamName!);
        GameFinish.Fill(board, true, m_listLabelAwayScore, m_listLabelAwayRecords);
        GameFinish.Fill(board, false, m_listLabelHomeScore, m_listLabelHomeRecords);
    }
}
