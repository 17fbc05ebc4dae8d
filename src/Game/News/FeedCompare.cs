namespace Game;

/// <summary>The next opponent beside the own club, and the way to the game.</summary>
public sealed class FeedCompare : CommonFeed
{
    [Node] FeedCompareGrid m_feedCompareGrid_away = null!, m_feedCompareGrid_home = null!;
    const int LastLesson = 14;                  // from here on the assistant plays the season to its end

    [Node] Node m_goIconTouch = null!, m_btnStart = null!;
    CompareFeedData data = null!;

    protected override void Show(TeamFeed feed)
    {
        data = (CompareFeedData)feed.data!;
        foreach (var (grid, team) in new[] { (m_feedCompareGrid_away, data.away), (m_feedCompareGrid_home, data.home) })
        {
            grid.Node.Active = team is not null;
            if (team is not null) grid.SetInfo(team);
        }
        m_btnStart.GetBelow<Label>()!.Id = IsTutorial && TutorialManager.Instance.CurrentServerStep >= LastLesson ? "News_SeeSeason" : "News_Play";
        Point(m_goIconTouch, data.focus);
    }

    void OnClickStart()
    {
        if (IsTutorial && !data.enable) return;
        KivNetAPI.GetCurrentLeague(this, UILobby.Instance.processLeagueMain, (code, errorParams) =>
        {
            GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;
            return UILobby.Instance.leagueControllerProcessError(code, errorParams);
        });
    }
}
