namespace Game;

/// <summary>What the main screens of the regular season and the post season share: the next game, and the ways around it.</summary>
public abstract class LeagueMainCommonLayer : CommonLayer
{
    [Node] KivSwitch switchEnergyTime = null!, switchIsAutoModeAtNormalTime = null!, switchIsAutoModeAtEnergyTime = null!;
    [Node] KivToggleButton autoToggleButton = null!;
    [Node] KivRemainTimer remainTimerEnergyTime = null!;
    [Node] Node autoPlate = null!, ways = null!, goNews_aos = null!, goNews_ios = null!;
    [Node] Label lbNewsBadge_aos = null!, lbNewsBadge_ios = null!;
    bool isAutoMode, isEnergyTime;

    protected static bool IsTutorial => TutorialManager.IsRunning;
    static AutoLeagueInfo Auto => AutoLeagueManager.Instance.info;

    /// <summary>Whether the start button begins a series of games; also told to the automatic league.</summary>
    public bool IsAutoMode { get => isAutoMode; set => isAutoMode = Auto.isAutoMode = value; }
    /// <summary>Whether games cost no energy now; also told to the automatic league.</summary>
    public bool IsEnergyTime { get => isEnergyTime; set => isEnergyTime = Auto.isEnergyTime = value; }

    protected override void OnStart()
    {
        base.OnStart();
        WhenFree(static () => AutoLeagueManager.Instance.TellGains());
        AskAfter(RestedAt, static () => { if (!AutoLeagueManager.Instance.IsNowAutoPlaying()) UILobby.Instance.Reopen(); });        // tired pitchers have rested
    }

    // ---- the start button

    public void SetStartButton()
    {
        IsAutoMode = Auto.isAutoMode;
        ShowStartButton();
        if (isEnergyTime) remainTimerEnergyTime.SetInfo(StatusBar.EnergyTimeEnd);
    }

    protected void ShowStartButton()
    {
        autoToggleButton.SetState(isAutoMode);
        IsEnergyTime = StatusBar.Instance != null && StatusBar.Instance.isEnergyTimeActive();
        switchEnergyTime.SetCase(isEnergyTime ? "TRUE" : "FALSE");
        (isEnergyTime ? switchIsAutoModeAtEnergyTime : switchIsAutoModeAtNormalTime).SetCase(isAutoMode ? "auto" : "normal");
    }

    /// <summary>While games are played automatically there is nothing to press but their own panel, which takes this place.</summary>
    public void SetButtonIsVisible(bool isVisible)
    {
        foreach (var control in new[] { autoPlate, ways, switchIsAutoModeAtNormalTime.Node, switchIsAutoModeAtEnergyTime.Node })
            control.LocalScale = isVisible ? Vector3.One : Vector3.Zero;
    }

    public void SetAutoStartButton()
    {
        if (AutoLeagueManager.Instance.IsNowAutoPlaying()) SetButtonIsVisible(false);
        else ShowStartButton();
    }

    public void OnClickAutoLeagueButton()
    {
        if (!AutoLeagueManager.Instance.info.isAvailableAutoPlay)
        {
            SetAutoStartButton();               // the toggle has turned by itself
            ServerErrorPopup.create(false, null, null, false, false);
            return;
        }
        IsAutoMode = !IsAutoMode;
        SetAutoStartButton();
    }

    public void OnClickAutoStartButton()
    {
        IsAutoMode = true;
        AutoLeagueManager.Instance.AutoLeagueStart();
    }

    public void onMsg(Msg msg)
    {
        if (msg.msgType == (int)MSG_TYPE.LEAGUEMAINLAYER_FEVERTIME_REFRESH) SetStartButton();
    }

    // ---- playing

    public void OnClickGameStart()
    {
        KivNetAPI.PlayLeague(this, false, processGame, processGameError);
    }

    void processGame(JsonNode data)
    {
        if (IsTutorial) Popup.Instance.Hide();
        else GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.LEAGUE_PLAY));
        if (JsonUtils.GetNode(data, "team") is not { } team)                // the season has moved on
        {
            UILobby.Instance.LeagueControllerProcessLeague(data);
            return;
        }
        NativeManager.Instance.IncrementAchievements(Achievements.Games);
        GameContext.Instance.updateTeam(new(team), true);
        UILobby.Instance.SetLayerType(LAYER_TYPE.GAME_LOADING, data);
    }

    bool processGameError(string errorCode, JsonNode? errorParams)
    {
        switch (errorCode)
        {
            case "INVALID_STARTING_PITCHER":
                KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_League_Common_002, null, false);
                return true;
            case "EXIST_INJURY_PLAYER":
                CommonYesNoPopup.create(KivUtils.InjuryQuestion(errorParams), onInjuryPlayerConfirm, null, false, false, "League_PlayBall");
                return true;
            default: return UILobby.Instance.processLeagueMainError(errorCode, errorParams);
        }
    }

    void onInjuryPlayerConfirm()
    {
        Popup.Instance.HideAll();
        KivNetAPI.PlayLeague(this, true, processGame, processGameError);
    }

    // ---- ways

    void OnClickRoster()
    {
        LayerChangeHelper.Create<DefaultRosterLayerChangeHelper>().ChangeLayer(null);
    }

    void OnClickSchedule()
    {
        KivNetAPI.GetLeagueSchedule(this, UILobby.Instance.processSchedule, UILobby.Instance.leagueControllerProcessError);
    }

    void OnClickRecord()
    {
        KivNetAPI.GetLeagueRanks(this, UILobby.Instance.processRanks, UILobby.Instance.leagueControllerProcessError);
    }

    void OnClickFeed()
    {
        KivNetAPI.GetFeeds(this, processClubHouse);
    }

    void processClubHouse(JsonNode data) => UILobby.Instance.gotoNewsLayer(data, NewsLayer.FROM_LAYER.LEAGUE);

    public void SetFeedBadge()
    {
        int count = JsonUtils.GetInt(GameData.Instance.CurrentLeagueData, "feedCnt");
        goNews_aos.Active = goNews_ios.Active = count > 0;
        if (count > 0) lbNewsBadge_aos.Text = lbNewsBadge_ios.Text = count.ToString();
    }
}
