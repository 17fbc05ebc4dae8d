namespace Game;

// The card of the league: it sells the next game.
public sealed partial class MainLayer
{
    [Node] Label m_lbLeagueRound = null!, m_lbLeagueGrade = null!, m_lbLeagueRank = null!, m_lbLeagueRecord = null!, m_lbOwnTeamName = null!, m_lbOtherTeamName = null!;
    [Node] NextGameClub m_nextOwn = null!, m_nextOther = null!;
    [Node] KivSwitch m_switchNextGame = null!, m_switchNextTime = null!;
    [Node] KivRemainTimer m_timerNextGame = null!;

    void ShowLeague()
    {
        SetActiveEnergyTimeNoti();
        var league = Info?.leagueInfo;
        foreach (var label in (Label[])[m_lbLeagueRound, m_lbLeagueGrade, m_lbLeagueRank, m_lbLeagueRecord]) label.Node.Active = league is not null;
        m_lbLeagueRound.Id = league is { isPostSeason: true } ? "League_PostSeasonKey" : "Main_RoundOf";
        m_lbLeagueRound.Fill(league?.roundNo ?? 7, league?.maxRoundNo ?? 9);
        m_switchNextGame.SetCase(league is { opponentName: not "" } ? "game" : league is { isOver: true } ? "over" : league is { gameWaits: true } ? "left" : league is { IsPlayed: true } ? "ends" : "pause");
        var club = GameContext.Instance.GetTeam();
        (m_lbOwnTeamName.Text, m_lbOtherTeamName.Text) = (club?.teamName ?? "", league?.opponentName ?? "");
        m_nextOwn.SetInfo(club?.badgeCode ?? "", GameContext.Instance.GetRoster()?.GetOverall() ?? 0);
        if (league is null) return;
        m_nextOther.SetInfo(league.opponentBadgeCode, league.opponentOverall);
        m_lbLeagueGrade.Text = league.gradeName;
        m_lbLeagueRank.Node.Active = league.winCnt + league.drawCnt + league.loseCnt > 0;       // before the first game nobody has a place
        m_lbLeagueRank.Fill(league.rank);
        m_lbLeagueRecord.Fill(league.winCnt, league.drawCnt, league.loseCnt);
    }

    // A game can be played as soon as there is energy for it.
    void ShowNextTime()
    {
        var energy = GameContext.Instance.GetTeam()?.energy;
        int missing = (Info?.leagueInfo?.energy ?? 0) - (energy?.currCnt ?? 0);
        bool isPause = Info?.leagueInfo is { opponentName: "" }, waits = energy is not null && missing > 0 && !isPause && !m_goSpriteEnergyNoti.Active;
        bool hasBegun = Info?.leagueInfo is not { winCnt: 0, drawCnt: 0, loseCnt: 0, isPostSeason: false, isOver: false, gameWaits: false };
        m_switchNextTime.SetCase(!isPause ? waits ? "wait" : "now" : hasBegun ? "pause" : "begin");
        if (waits) m_timerNextGame.SetInfo(energy!.TimeFor(missing), ShowNextTime);
    }

    public void SetActiveEnergyTimeNoti()
    {
        var bar = StatusBar.Instance;
        m_goSpriteEnergyNoti.Active = StatusBar.IsEnergyFree;
        ShowNextTime();
        if (bar != null && StatusBar.GetPeriodItems is null) bar.UpdatePeriodItems(_ =>
        {
            if (this != null) SetActiveEnergyTimeNoti();
        });
    }
}
