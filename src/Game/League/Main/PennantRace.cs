namespace Game;

/// <summary>The standings of the main screen, in which the clubs change places after a round.</summary>
public sealed class PennantRace : MovingStandings
{
    public void SetLeagueRankingInfo(LeagueTeamList teamList, List<LeagueMainListslot> slots, bool isPostVisible)
    {
        m_pTeamList = teamList;
        double top = GetTopWinScore();
        for (int place = 1; place <= teamList.teams.Count; place++)
        {
            var team = findTeamByPrevRank(place);
            team.winScoreDiff = (float)(top - team.winScore);
            var slot = slots[place - 1];
            slot.SetInfo(team, isPostVisible, onSlotMoveFinished, m_grid.IntervalY);
            slot.Node.LocalPosition = new(0, -m_grid.IntervalY * (place - 1), 0);
        }
        Begin(slots);
    }

    public double GetTopWinScore() => findTeamByRank(1).winScore;
}
