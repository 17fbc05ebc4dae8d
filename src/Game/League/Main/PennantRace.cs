namespace Game;

/// <summary>Lets the clubs climb, one place of the table after the other, from where they stood before the last round to where they stand now.</summary>
public sealed class PennantRace : Component
{
    const float SecondsBefore = .6f;
    [Node] KivGrid m_grid = null!;
    LeagueTeamList m_pTeamList = new(null);
    List<LeagueMainListslot> m_listLeagueMainListSlot = [];
    int m_rank;                                 // the place being settled
    int m_aniSlotCnt;                           // rows that still move

    public void SetLeagueRankingInfo(LeagueTeamList teamList, List<LeagueMainListslot> slots, bool isPostVisible)
    {
        (m_pTeamList, m_listLeagueMainListSlot) = (teamList, slots);
        double top = GetTopWinScore();
        for (int place = 1; place <= teamList.teams.Count; place++)
        {
            var team = findTeamByPrevRank(place);
            team.winScoreDiff = (float)(top - team.winScore);
            var slot = slots[place - 1];
            slot.SetInfo(team, isPostVisible, onSlotMoveFinished, m_grid.IntervalY);
            slot.Node.LocalPosition = new(0, -m_grid.IntervalY * (place - 1), 0);
        }
        m_rank = 1;
        StopRoutines();
        animationStart().Forget(this);
    }

    public double GetTopWinScore() => findTeamByRank(1).winScore;
    public LeagueTeam findTeamByRank(int rank) => m_pTeamList.teams.Find(t => t.rank == rank) ?? new();
    public LeagueTeam findTeamByPrevRank(int prevRank) => m_pTeamList.teams.Find(t => t.prevRank == prevRank) ?? new();

    async Task animationStart()
    {
        await Seconds(SecondsBefore);
        animateSlots();
    }

    // One step: a club rises to its place, and all that it passes fall by one. Where ranks repeat, nobody may move: then the next place follows.
    void animateSlots()
    {
        m_aniSlotCnt = 0;
        for (; m_rank <= m_pTeamList.teams.Count; m_rank++)
        {
            var team = findTeamByRank(m_rank);
            if (team.prevRank == team.rank) continue;
            for (int place = team.prevRank - 1; place >= m_rank; place--) changeTeamPrevRank(findTeamByPrevRank(place), place + 1);
            changeTeamPrevRank(team, m_rank);
            if (m_aniSlotCnt > 0) return;
        }
    }

    void changeTeamPrevRank(LeagueTeam team, int place)
    {
        var slot = m_listLeagueMainListSlot.Find(s => s.getTeamId() == team.teamId);
        if (slot == null) return;
        m_aniSlotCnt++;
        team.prevRank = place;
        slot.refresh(team, true);
        slot.EnableTweenPosition(place);
    }

    void onSlotMoveFinished(LeagueTeam team)
    {
        if (--m_aniSlotCnt > 0) return;
        m_rank++;
        animateSlots();
    }
}
