namespace Game;

/// <summary>Comes up when a run scores, and turns the digits that change.</summary>
public sealed class ScoreRunPanel : Component
{
    [Node] ScoreRunTeam m_scoreRunTeamAway = null!, m_scoreRunTeamHome = null!;
    /// <summary>Tens and ones of the away side, then of the home side.</summary>
    [Node] List<ScoreRunNumber> m_scoreRunNumber = [];
    bool m_bActive;

    public void SetInfo(SimpleTeam awayTeam, SimpleTeam homeTeam)
    {
        m_scoreRunTeamAway.SetInfo(awayTeam);
        m_scoreRunTeamHome.SetInfo(homeTeam);
    }

    public void SetActive(bool isActive) => Node.Active = m_bActive = isActive;
    public bool IsActive() => m_bActive;

    public void PlayAnimation(string type)
    {
        if (type is not ("START" or "END")) return;
        var player = Node.Get<ClipPlayer>()!;
        KivUtils.setAnimationSpeed(player);
        player.Play(type == "START" ? "scoreRunPanelStart" : "scoreRunPanel");
    }

    [FromClip] public void OnAnimationFinished() => Node.Active = false;

    public void setScoreRunNumber(int index, int number, bool isAnimated) => m_scoreRunNumber[index].Show(number, isAnimated);
}
