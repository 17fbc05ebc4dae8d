namespace Game;

/// <summary>A game of the club's series, with both clubs.</summary>
public sealed class PostSeasonGameSlot : Component
{
    [Node] Node m_goInfo = null!, m_texCurrRound = null!;
    [Node] Label m_lbRoundNum = null!, m_lbAwayTeamName = null!, m_lbHomeTeamName = null!;
    [Node] KivLogoChanger m_logoChangerAwayTeamLogo = null!, m_logoChangerHomeTeamLogo = null!;
    /// <summary>Tens and units of the away score, then of the home score.</summary>
    [Node] Label m_lbScore01 = null!, m_lbScore02 = null!, m_lbScore03 = null!, m_lbScore04 = null!;
    [Node] KivSpriteChanger m_sprChangerResult = null!;
    int otherTeamNo = -1;

    public void SetInfo(League league, LeagueGame game, LeagueTeam home, LeagueTeam away)
    {
        m_goInfo.Active = true;
        ButtonTouch.Enable(Node, true);
        m_texCurrRound.Active = game.roundNo == league.nextRoundNo;
        m_lbRoundNum.Fill(game.roundNo);
        (m_lbHomeTeamName.Text, m_lbAwayTeamName.Text) = (home.teamName, away.teamName);
        m_logoChangerHomeTeamLogo.SetInfo(home.badgeCode);
        m_logoChangerAwayTeamLogo.SetInfo(away.badgeCode);
        bool isOver = game.status != LeagueGameStatus.LEAGUE_GAME_STATUS_READY;
        Show(m_lbScore01, m_lbScore02, game.awayScore, isOver);
        Show(m_lbScore03, m_lbScore04, game.homeScore, isOver);
        m_sprChangerResult.SetSprite(!isOver ? null : PostSeasonGameList.WinnerOf(game) == league.ownTeamId ? "win" : "lose");
        otherTeamNo = (home.ownTeam ? away : home).no;
    }

    public void SetEmpty()
    {
        m_goInfo.Active = false;
        ButtonTouch.Enable(Node, false);
    }

    static void Show(Label tens, Label units, int score, bool isOver) => (tens.Text, units.Text) = isOver ? ($"{score / 10}", $"{score % 10}") : ("-", "-");

    void OnClickSlot() => UILobby.Instance.VisitClub(otherTeamNo, LAYER_TYPE.OTHER_TEAMINFO_LEAGUE);
}
