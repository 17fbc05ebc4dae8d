namespace Game;

/// <summary>A regular season's home: the standings, and the next game with its starting pitchers.</summary>
public sealed class LeagueMainLayer : LeagueMainCommonLayer
{
    const string StartButton = "KivButton_gameStart", TutorialName = "TutorialPopup005_leaguemain";
    const int SecondGame = 10;                  // of the lessons' steps: how a game goes is known by then

    [Node] LeagueHeader leagueHeader = null!;
    [Node] LeagueMainLeft leagueMainLeft = null!;
    [Node] LeagueMainRight leagueMainRight = null!;

    public override void SetInfo(JsonNode data)
    {
        GameData.Instance.CurrentLeagueData = data;
        LayerBackHelper.Instance.Clear();
        LayerBackHelper.Instance.Add(LAYER_TYPE.MAIN);
        LayerBackHelper.Instance.Add(LAYER_TYPE.LEAGUE_MAIN);
        var league = new League(JsonUtils.GetNode(data, "league"));
        leagueMainLeft.SetInfo(new(JsonUtils.GetNode(data, "teams")));
        leagueMainRight.SetInfo(new(JsonUtils.GetNode(data, "mainInfo")), league.nextRoundNo > 1);
        leagueHeader.SetInfo(league.grade, league.nextRoundNo, league.maxRoundNo);
        SetFeedBadge();
        if (IsTutorial) ShowStart();
        else if (!AutoLeagueManager.Instance.IsNowAutoPlaying()) FloatingManager.create([FloatingManager.FLOATING_TYPE.LEAGUE], null);
        SetStartButton();
        SetAutoStartButton();
    }

    void ShowStart()
    {
        var button = Node.Find(StartButton);
        if (button == null) LegacyLog.LogWarning("no start button for the tutorial");
        else TutorialManager.Instance.SetTutorialPopup(TutorialManager.Instance.CurrentServerStep < SecondGame ? TutorialName : "TutorialPopup001_leaguemain", static () => { }, false, true, button, false, 0, 0);
    }

    /// <summary>The screen has opened.</summary>
    public void OnAnimFinished() => LegacyLog.Log("the league's main screen is open");
}
