namespace Game;

/// <summary>The final board, which fills column by column.</summary>
public sealed class GameFinish : Component
{
    [Node] List<Label> m_listLabelAwayScore = [], m_listLabelHomeScore = [], m_listLabelAwayRecords = [], m_listLabelHomeRecords = [];
    [Node] KivLogoChanger m_logoChangerAwayTeamLogo = null!, m_logoChangerHomeTeamLogo = null!, m_logoChangerAwayTeamLogoLarge = null!,
        m_logoChangerAwayTeamLogoLargeShadow = null!, m_logoChangerHomeTeamLogoLarge = null!, m_logoChangerHomeTeamLogoLargeShadow = null!;
    [Node] Label m_lbAwayTeamName = null!, m_lbHomeTeamName = null!, m_lbAwayTeamNameLarge = null!, m_lbHomeTeamNameLarge = null!;
    LiveResultLayer m_liveResultLayer = null!;
    KivAnimationSpeed m_ani = null!;

    protected override void OnCreate() => m_ani = Node.Get<KivAnimationSpeed>()!;

    public void SetInfo(GameResultHeader game, ScoreBoard board, LiveResultLayer screen)
    {
        m_liveResultLayer = screen;
        foreach (var logo in new[] { m_logoChangerAwayTeamLogo, m_logoChangerAwayTeamLogoLarge, m_logoChangerAwayTeamLogoLargeShadow }) logo.SetInfo(game.awayTeam.badgeCode!);
        foreach (var logo in new[] { m_logoChangerHomeTeamLogo, m_logoChangerHomeTeamLogoLarge, m_logoChangerHomeTeamLogoLargeShadow }) logo.SetInfo(game.homeTeam.badgeCode!);
        m_lbAwayTeamName.Text = m_lbAwayTeamNameLarge.Text = game.awayTeam.teamName!;
        m_lbHomeTeamName.Text = m_lbHomeTeamNameLarge.Text = game.homeTeam.teamName!;
        Fill(board, true, m_listLabelAwayScore, m_listLabelAwayRecords);
        Fill(board, false, m_listLabelHomeScore, m_listLabelHomeRecords);
        foreach (bool isHome in new[] { false, true }) ShowColumn(isHome, -1, false);
    }

    /// <summary>One side's row: a dash for a half that wasn't played, nothing after the last inning.</summary>
    public static void Fill(ScoreBoard board, bool isUp, List<Label> innings, List<Label> records)
    {
        var (runs, totals) = (board.InningsOf(isUp), board.RecordsOf(isUp));
        for (int i = 0; i < innings.Count; i++) innings[i].Text = i >= board.lastInning ? "" : runs[i] < 0 ? "-" : $"{runs[i]}";
        for (int i = 0; i < records.Count; i++) records[i].Text = $"{totals[i]}";
    }

    /// <summary>Column -1 means all, with the totals. What is still hidden keeps its place under its title.</summary>
    public void ShowColumn(bool isHome, int column, bool isVisible)
    {
        var labels = isHome ? m_listLabelHomeScore : m_listLabelAwayScore;
        for (int i = 0; i < labels.Count; i++) if (column == -1 || i == column) labels[i].Alpha = isVisible ? 1 : 0;
        if (column == -1) foreach (var total in isHome ? m_listLabelHomeRecords : m_listLabelAwayRecords) total.Alpha = isVisible ? 1 : 0;
    }

    public void PlayAnimation(string name)
    {
        KivUtils.setKivAnimationMaxSpeed(m_ani);
        m_ani.Play(name);
    }

    [FromClip] public void OnAnimationFinished() => m_liveResultLayer.OnScoreBoardAnimationFinished();
}
