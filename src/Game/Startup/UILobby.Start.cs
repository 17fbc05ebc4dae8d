namespace Game;

// How each phase of the game begins: the title, the founding of a club, and the lobby.
public sealed partial class UILobby
{
    const string StatusBarPlace = "TopLeft";
    CommonController? m_goCommonController;

    protected override void OnDestroy()
    {
        if (m_goCommonController != null) m_goCommonController.Node.Destroy();
        foreach (var bundle in listPrevAssetBundleName.Append(m_nowAssetBundleName)) if (bundle != "") AssetLoader.Instance.UnloadAssetBundle(bundle);
    }

    /// <summary>Shows a title screen, without anything of the lobby.</summary>
    public void StartTitle(LAYER_TYPE layerType)
    {
        if (StatusBar.Instance != null) StatusBar.Instance.Node.LocalScale = default;
        GameContext.Instance.SetStatusBarRefresh(false);
        GuideMissionManager.Instance.BannerHide();
        StopBlocking();
        if (m_goCommonController == null) m_goCommonController = CommonController.create(null, false).Get<CommonController>();
        else m_goCommonController.SetAuthRefreshEnable(false);
        SetLayerType(layerType);
    }

    public void StartFound()
    {
        StatusBar.Leave();                                  // that of a developer's other club
        PrepareCards();
        SetLayerType(LAYER_TYPE.TEAM_SELECT);
    }

    /// <summary>After the login.</summary>
    public async Task StartLobby()
    {
        LegacyLog.Log("[StartLobby] Start");
        BannerMissionManager.Instance.BannerDestroy();
        await AskForLobby();
        ProcessStartLobby();
        LegacyLog.Log("[StartLobby] End");
    }

    // What the main screen and its banners show. A failed request stops nothing.
    async Task AskForLobby()
    {
        if (GameContext.Instance.guideMissionAttendanceAvailable)
            await Try(() => KivNetAPI.RequestGuideMissionAttend(this, ProcessGuideMissionAttend, ProcessErrorGuideMissionAttend));
        await Try(() => KivNetAPI.GetArenaLobby(this, ProcessArenaLobby, ProcessErrorArenaLobby, OnMsgArenaLobby));
        await Try(GuideMissionManager.Instance.RefreshMissionInfo);
        await Try(() => KivNetAPI.GetFriendZundInviteMissions(this, ProcessFriendZundInviteMissionData));
        await Try(BannerMissionManager.Instance.RequestMissionInfo);
        await Try(NuMissionManager.Instance.RequestMissionStateInfo);
        await Try(() => KivNetAPI.GetTokenInventory(this, GameContext.Instance.OnProcessTokenInventory));
    }

    // The request has told the player already.
    async Task Try(Func<Task> request)
    {
        try
        {
            await Own(request());
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Stage.Log("[StartLobby] " + (e is RequestFailedException ? e.Message : e));         // else the answer was of no use
        }
    }

    public void ProcessStartLobby()
    {
        LegacyLog.Log("[ProcessStartLobby] Start");
        GameContext.Instance.SetStatusBarRefresh(true);
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.MAIN;
        if (StatusBar.Instance != null) StatusBar.Instance.BeginSession();
        else if (AssetLoader.Instance.LoadFromFile("commonui.prefab", "statusBar") is var bar && bar != null) bar.Copy();
        PrepareCards();
        OnLobby();
        LegacyLog.Log("[ProcessStartLobby] End");
    }

    /// <summary>Shows the lobby with the screen of the mode that the player is in, also after a game.</summary>
    public void OnLobby()
    {
        LegacyLog.Log("[OnLobby] Start");
        if (StatusBar.Instance != null)
        {
            var bar = StatusBar.Instance;
            if (Stage.Current.Root.Find(StatusBarPlace) is var place && place != null) bar.Node.SetParent(place);
            bar.ResetPosition(0);
            bar.Node.LocalScale = Vector3.One;
        }
        StopBlocking();
        var data = GameData.Instance;
        switch (data.CurrentMatchType)
        {
            case GameData.MATCH_TYPE.LEAGUE: ChangeLeagueView(); break;
            case GameData.MATCH_TYPE.LADDER: ChangeLadderView(); break;
            case GameData.MATCH_TYPE.TOURNAMENT: processTournament(data.CurrentTournamentData); break;
            case GameData.MATCH_TYPE.CLAN or GameData.MATCH_TYPE.CLAN_CVC: ChangeCvCView(data.CurrentCvCData, false); break;
            case GameData.MATCH_TYPE.FRIEND or GameData.MATCH_TYPE.FRIEND_LEAGUE: ChangeFriendLeagueView(data.CurrentFriendData); break;
            case GameData.MATCH_TYPE.MAIN or GameData.MATCH_TYPE.CLASSIC:           // the classic mode has no screen of its own
                GuideMissionManager.Instance.BannerShow();
                gotoMain(null);
                break;
        }
        LegacyLog.Log("[OnLobby] End");
    }

    static void StopBlocking()
    {
        Indicator.Instance.hide();
        KivUICollider.Instance.hide();
    }

    static void PrepareCards()
    {
        SceneObjectPool.GetOrCreateInstance();
        var language = LanguageManager.GetOrCreateInstance();
        if (language.CurrentLangTypeObejct == null) language.loadAssetBundleToLangType();
        CardComponentGenerator.Instance.LoadObjectPool();
    }

    // ---- answers

    void ProcessGuideMissionAttend(JsonNode data) { }
    bool ProcessErrorGuideMissionAttend(string errorCode, JsonNode? data) => true;

    public void ProcessFriendZundInviteMissionData(JsonNode data) => GameData.Instance.currentFriendZundInvite = new(data);

    public void RequestArenaLobby() => KivNetAPI.GetArenaLobby(this, ProcessArenaLobby, ProcessErrorArenaLobby, OnMsgArenaLobby).Forget(this);
    public void ProcessArenaLobby(JsonNode data) => ArenaManager.Instance.ArenaList = new(data);

    public bool ProcessErrorArenaLobby(string errorCode, JsonNode? errorParams)
    {
        KivUtils.CreateDefaultErrorPopup(errorCode, RequestArenaLobby);
        return true;
    }

    public void OnMsgArenaLobby(Msg msg)
    {
        if (msg.msgType == (int)MSG_TYPE.SERVER_ERROR) RequestArenaLobby();
    }
}
