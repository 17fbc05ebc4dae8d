namespace Game;

/// <summary>Before a season: the clubs drawn into the league, and the choice to begin or to draw anew.</summary>
public sealed class LeagueStartLayer : CommonLayer
{
    const string ReviewPopupShown = "reviewPopupShown", TutorialName = "TutorialPopup021_leaguestart";
    const int LeastGradeForReview = 21, LeastGradeForQuestion = 2;

    [Node] LeagueStartLeft leagueStartLeft = null!;
    [Node] LeagueStartRight leagueStartRight = null!;
    [Node] Node goLeftBtn = null!, goRightBtn = null!, goTutorialBtn = null!;
    [Node] LeagueHeader leagueHeader = null!;
    LeagueCreateInfo pInfo = new(null);

    static bool IsTutorial => TutorialManager.IsRunning;

    public override void SetInfo(JsonNode data)
    {
        GameData.Instance.CurrentLeagueData = data;
        if (IsTutorial)
        {
            TutorialManager.Instance.CurrentServerStep = JsonUtils.GetInt(data, "tutorialStep");
            TutorialManager.Instance.SetTutorialPopup(TutorialName, static () => { }, false, false, goTutorialBtn, false, 0, 0);
        }
        pInfo = new(data);
        var teams = new LeagueTeamList(JsonUtils.GetNode(data, "teams"));
        var league = new League(JsonUtils.GetNode(data, "league"));
        leagueHeader.SetInfo(pInfo.gradeInfo?.grade ?? league.grade, league.nextRoundNo, league.maxRoundNo);
        if (JsonUtils.GetNode(data, "roster") is { } roster) UILobby.SetRoster(roster);
        goLeftBtn.Active = goRightBtn.Active = true;
        leagueStartLeft.SetInfo(pInfo, teams);
        leagueStartRight.SetInfo(pInfo, teams, this);
        AskForReview();
    }

    // Whoever has just risen, once for each installation.
    void AskForReview()
    {
        if (!GameContext.Instance.ReviewVisible || KivUserDefault.Instance.GetBoolForKey(ReviewPopupShown) || pInfo.records.Count == 0) return;
        if (pInfo.gradeInfo is not { grade: >= LeastGradeForReview and var grade } || pInfo.records[^1].grade >= grade) return;
        KivUserDefault.Instance.SetBoolForKey(ReviewPopupShown, true);
        ReviewConfirm.create(null, false);
    }

    // ---- beginning the season

    public void OnClickConfirm()
    {
        if (pInfo.renewalInfo is not { } renewal) return;
        if (!renewal.isFree || pInfo.gradeInfo is not { grade: >= LeastGradeForQuestion } || IsTutorial) proceedCurrentLeague();
        else KivUtils.CreateCommonYesNoPopup(LOCALIZINGID.Pop_League_Reconstitue_001, onOkBtnConfirm, isAccumulate: false, deed: "League_BeginSeason");
    }

    void onOkBtnConfirm() => proceedCurrentLeague();

    void proceedCurrentLeague() => KivNetAPI.ProceedLeague(this, processLeague, processError);

    void processLeague(JsonNode data)
    {
        if (IsTutorial) Popup.Instance.Hide();
        SetStateCreateLeague();
        UILobby.Instance.LeagueControllerProcessLeague(data);
    }

    bool processError(string errorCode, JsonNode? errorParams) => UILobby.Instance.leagueControllerProcessError(errorCode, errorParams);

    /// <summary>The server makes a league: until it is there, nothing can be chosen.</summary>
    public void SetStateCreateLeague()
    {
        leagueStartLeft.SetStateCreateLeague();
        leagueStartRight.SetStateCreateLeague();
        goLeftBtn.Active = goRightBtn.Active = false;
    }
}
