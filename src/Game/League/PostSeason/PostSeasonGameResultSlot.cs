namespace Game;

/// <summary>A game of a series. The clubs keep their sides, whoever is at home.</summary>
public sealed class PostSeasonGameResultSlot : Component
{
    [Node] KivSwitch m_switchStatus = null!;
    [Node] Label m_lbRoundNum = null!, m_lbScoreLeft = null!, m_lbScoreCenter = null!, m_lbScoreRight = null!;
    [Node("lbScoreLeft")] KivColorChanger m_colorChangerScoreLeft = null!;
    [Node("lbScoreRight")] KivColorChanger m_colorChangerScoreRight = null!;
    [Node] KivSpriteChanger m_sprChangerLeft = null!, m_sprChangerRight = null!;

    public void SetInfo(LeagueGame game)
    {
        switch (game.status)
        {
            case LeagueGameStatus.LEAGUE_GAME_STATUS_READY: SetEmpty(game.roundNo); break;
            case LeagueGameStatus.LEAGUE_GAME_STATUS_CANCEL: m_switchStatus.SetCase("cancel"); break;
            default:
                m_switchStatus.SetCase("finished");
                var (left, right) = game.roundNo % 2 == 1 ? (game.awayScore, game.homeScore) : (game.homeScore, game.awayScore);
                (m_lbScoreLeft.Text, m_lbScoreRight.Text) = (left.ToString(), right.ToString());
                bool hasLeftWon = left > right;
                m_colorChangerScoreLeft.SetColor(hasLeftWon ? 1 : 0);
                m_colorChangerScoreRight.SetColor(hasLeftWon ? 0 : 1);
                m_sprChangerLeft.SetSprite(hasLeftWon ? "win" : "lose");
                m_sprChangerRight.SetSprite(hasLeftWon ? "lose" : "win");
                break;
        }
    }

    /// <summary>A game to come.</summary>
    public void SetEmpty(int roundNo)
    {
        m_switchStatus.SetCase("ready");
        m_lbRoundNum.Fill(roundNo);
    }
}
