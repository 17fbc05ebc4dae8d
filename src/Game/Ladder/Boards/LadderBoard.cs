namespace Game;

/// <summary>One of the rankings: its group's name, its rows and the way to other groups.</summary>
public abstract class LadderBoard<TRow, TEntry> : Component where TRow : Component
{
    [Node] KivLabelParser _lbGroup = null!;
    [Node] Label _lbCondition = null!;
    [Node] Node goEventNotice = null!;
    [Node] TRow goSlot = null!;
    [Node] Node emptyLabelObjectMine = null!;
    [Node] internal ScrollView scrollView = null!;
    readonly List<TRow> rows = [];
    List<LadderGroup> groups = [];

    protected LadderGroup Group { get; private set; } = new(null);

    protected void Show(LadderGroup group, List<LadderGroup> groups, List<TEntry> entries, Action<TRow, TEntry> show)
    {
        (Group, this.groups) = (group, groups);
        _lbGroup.SetString(group.GetStrClass(), group.GetStrGroup());
        _lbCondition.Fill(group.condDescr);
        goEventNotice.Active = group.eventGroup;
        emptyLabelObjectMine.Active = entries.Count == 0;
        Rows.Fill(rows, goSlot, entries, show);
        scrollView.ResetPosition();
    }

    void OnClickOtherRank()
    {
        LadderSelectGroupPopup.create(groups, Group.ladderGroupCode, group => Node.GetAbove<LadderLeaderboardLayer>()!.Ask(group.ladderGroupCode), false);
    }
}

/// <summary>The season's ranking, in two pages.</summary>
public sealed class LadderLeaderBoardNormal : LadderBoard<LadderLeaderBoardNormalSlot, LadderTeam>
{
    [Node] Label _lbHeader = null!;
    [Node] KivRemainTimer _remainTimer = null!;
    [Node] Node goBtnPage = null!, ownTeam = null!;
    [Node] List<KivLabelChangerParser> listLbChangerPage = [];
    [Node] LadderLeaderBoardNormalSlot ownTeamSlot = null!;
    int m_page;

    internal int Page => Math.Max(1, m_page);

    public void SetInfo(LadderLeaderboard board)
    {
        _lbHeader.Fill(board.year, board.no);
        _remainTimer.SetInfo(board.endDate, true);
        ownTeam.Active = board.team is not null;
        if (board.team is { } own) ownTeamSlot.SetInfo(own);
        Show(board.group, board.groups, board.teams, (row, team) => row.SetInfo(team));
        m_page = board.page == 1 && board.teams.Count >= board.listSize ? 1 : board.page == 2 ? 2 : 0;
        goBtnPage.Active = m_page > 0;
        goBtnPage.Index = m_page == 2 ? 0 : goBtnPage.Parent!.Children.Count - 1;
        if (m_page > 0) foreach (var label in listLbChangerPage) label.SetLabel(m_page - 1);
    }

    void OnClickOtherRankCheck() => KivNetAPI.GetLadderLeaderboard(this, Group.ladderGroupCode, m_page == 1 ? 2 : 1, Node.GetAbove<LadderLeaderboardLayer>()!.SetRightPanel);
}

/// <summary>Who has won the most points today.</summary>
public sealed class LadderLeaderboardJump : LadderBoard<LadderLeaderboardJumpSlot, LadderJumpUp>
{
    [Node] Label _lbSeason = null!;

    public void SetInfo(LadderJumpUpBoard board)
    {
        _lbSeason.Text = board.today;
        Show(board.group, board.groups, board.teams, (row, team) => row.SetInfo(team));
    }
}

/// <summary>The champions of past seasons.</summary>
public sealed class LadderLeaderboardHistory : LadderBoard<LadderLeaderboardHistorySlot, LadderWinner>
{
    public void SetInfo(LadderWinnerBoard board) => Show(board.group, board.groups, board.winners, (row, winner) => row.SetInfo(winner));
}
