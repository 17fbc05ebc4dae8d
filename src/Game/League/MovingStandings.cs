namespace Game;

/// <summary>Standings that begin as they were before the last round; then one club after the other moves to its place.</summary>
public abstract class MovingStandings : Component
{
    const float SecondsBefore = .6f;
    [Node] protected KivGrid m_grid = null!;
    protected LeagueTeamList m_pTeamList = new(null);
    IReadOnlyList<StandingRow> rows = [];
    int m_rank;                                 // the place being settled
    int m_aniSlotCnt;                           // rows that still move
    string standings = "";

    /// <summary>The standings after the last move; whoever comes back to them finds everybody in his place.</summary>
    sealed class Settled
    {
        public string Standings = "";
    }

    public LeagueTeam findTeamByRank(int rank) => m_pTeamList.teams.Find(t => t.rank == rank) ?? new();
    public LeagueTeam findTeamByPrevRank(int prevRank) => m_pTeamList.teams.Find(t => t.prevRank == prevRank) ?? new() { prevRank = prevRank };

    /// <summary>The best club is the measure of all others.</summary>
    public double GetTopWinScore() => m_pTeamList.teams.Select(t => t.winScore).Append(0).Max();

    protected void Show(LeagueTeamList teamList, IReadOnlyList<StandingRow> rows, bool isPostVisible)
    {
        (m_pTeamList, this.rows) = (teamList, rows);
        standings = string.Join(' ', teamList.teams.Select(t => $"{t.teamId}:{t.rank}:{t.getGameCnt()}"));
        if (Stage.Current.One<Settled>().Standings == standings) foreach (var team in teamList.teams) team.prevRank = team.rank;
        PlaceAll(teamList.teams);
        double top = GetTopWinScore();
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].Node.Active = i < teamList.teams.Count;
            if (!rows[i].Node.Active) continue;
            var team = findTeamByPrevRank(i + 1);
            team.winScoreDiff = (float)(top - team.winScore);
            rows[i].SetInfo(team, isPostVisible, onSlotMoveFinished, m_grid.IntervalY);
        }
        m_rank = 1;
        StopRoutines();
        animationStart().Forget(this);
    }

    // Each club needs a row to begin in. Before a first round, or where places are shared, that is its present one.
    static void PlaceAll(List<LeagueTeam> teams)
    {
        if (teams.Select(t => t.prevRank).Order().SequenceEqual(Enumerable.Range(1, teams.Count))) return;
        foreach (var (index, team) in teams.OrderBy(t => t.rank).Index()) team.prevRank = index + 1;
    }

    // Nothing covers it; the coach stays before the table.
    static bool IsSeen() => TutorialManager.IsRunning || !Popup.Instance.IsPopupActivating();

    async Task animationStart()
    {
        do
        {
            await Until(IsSeen);
            await Seconds(SecondsBefore);
        }
        while (!IsSeen());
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
            for (int place = Math.Min(team.prevRank, m_pTeamList.teams.Count + 1) - 1; place >= m_rank; place--) changeTeamPrevRank(findTeamByPrevRank(place), place + 1);
            changeTeamPrevRank(team, m_rank);
            if (m_aniSlotCnt > 0) return;
        }
        Stage.Current.One<Settled>().Standings = standings;
    }

    void changeTeamPrevRank(LeagueTeam team, int place)
    {
        var row = rows.FirstOrDefault(r => r.getTeamId() == team.teamId);
        if (row == null) return;
        m_aniSlotCnt++;
        team.prevRank = place;
        row.refresh(team, true);
        row.EnableTweenPosition(place);
    }

    void onSlotMoveFinished(LeagueTeam team)
    {
        if (--m_aniSlotCnt > 0) return;
        m_rank++;
        animateSlots();
    }
}
