using static Game.LAYER_TYPE;

namespace Game;

// Ways to the main screen, the club, the shop and the games that are shown.
public sealed partial class UILobby
{
    public void gotoMain(JsonNode? data)
    {
        if (m_goCommonController != null) m_goCommonController.SetAuthRefreshEnable(true);
        StatusBar.Return();                                 // it may have left for a game that didn't come about
        SetLayerType(MAIN, data);
    }

    /// <summary>Shows a game that has been decided.</summary>
    public void OnLive()
    {
        if (!Open(LIVE_TOTAL, null, isShowIndicator: false)) return;
        SlideStatusBarUp();                     // it is there when a game goes on that was left
        if (LiveTotalLayer is var live && live != null) live.SetInfo(LiveTotalLayer.LAYER_TYPE.LIVE_ENTER);
    }

    /// <summary>A game that was left before its end comes first, after what the club has achieved. Its result leads back to the mode.</summary>
    public void GoOnWithGame(JsonNode answer, GameData.MATCH_TYPE type) => CompleteAchvPopup.Announce(CompleteAchv.Of(answer), () =>
    {
        GameData.Instance.CurrentMatchType = type;
        GameData.Instance.SetGameResultHeader(new(JsonUtils.GetNode(answer, "gameResult")));
        GoOnLive();
    });

    void GoOnLive()
    {
        OnLive();
        ToastPopupManager.Instance.create(Texts.Of("Main_GameLeft"));
    }

    // ---- clubs

    public void processTeamInfo(JsonNode data)
    {
        GameData.Instance.CurrentTeamInfoData = data;
        ChangeTeamInfoView();
    }

    public void ChangeTeamInfoView()
    {
        if (GameData.Instance.CurrentTeamInfoData is { } data) SetLayerType(TEAMINFO, data); else gotoMain(null);
    }

    public void processOtherTeamInfo(JsonNode data) => OpenTwice(OTHER_TEAMINFO, data);

    /// <summary>
    /// Opens another club's page from any place that names it. The type says where that is: OTHER_TEAMINFO by itself, or its like for the
    /// league (which counts its clubs from 1 to 10), friend leagues, the tournament and the ladder.
    /// </summary>
    public void VisitClub(int team, LAYER_TYPE layerType = OTHER_TEAMINFO)
    {
        StackContext2.Instance.PushParam(layerType, team);
        AskForClub(team, layerType);
    }

    void AskForClub(int team, LAYER_TYPE layerType)
    {
        switch (layerType)
        {
            case OTHER_TEAMINFO_LEAGUE: KivNetAPI.GetLeagueTeamInfo(this, team, processLeagueTeamInfo); break;
            case OTHER_TEAMINFO_FRIENDLEAGUE: KivNetAPI.GetFriendLeagueTeamInfo(this, team, data => SetLayerType(layerType, data)); break;
            case OTHER_TEAMINFO_TOURNAMENT: KivNetAPI.GetTournamentTeam(this, team, ProcessVisitTour); break;
            case OTHER_TEAMINFO_LADDER: KivNetAPI.GetLadderTeamInfo(this, team, processLadderTeamInfo); break;
            default: KivNetAPI.GetTeamInfo(this, team, processOtherTeamInfo, ProcessClanError); break;
        }
    }

    /// <summary>Shows another club's line-up, for the mode that the player is in.</summary>
    public void MoveOtherRoster(JsonNode data)
    {
        bool Has(string member) => JsonUtils.IsNotNull(data, member);
        switch (GameData.Instance.CurrentMatchType)
        {
            case GameData.MATCH_TYPE.TOURNAMENT: OpenOtherRoster(ROSTER_OTHER_TEAM_TOURNAMENT, data); break;
            case GameData.MATCH_TYPE.LEAGUE or GameData.MATCH_TYPE.CLUB_MATCH: OpenOtherRoster(ROSTER_OTHER_TEAM_LEAGUE, data); break;
            case GameData.MATCH_TYPE.FRIEND_LEAGUE: OpenOtherRoster(ROSTER_OTHER_TEAM_FRIENDLEAGUE, data); break;
            case GameData.MATCH_TYPE.CLAN_CVC when Has("current") || Has("next"): SetLayerType(CLAN_CVC_ROSTER_LAYER, data); break;
            case GameData.MATCH_TYPE.CLAN_CVC when !Has("teamRoster") && !Has("roster"): KivUtils.CreateCommonOkPopup(LOCALIZINGID.E_NOT_EXIST_CVC_ROSTER, null, false); break;
            default: OpenOtherRoster(ROSTER_OTHER_TEAM, data); break;
        }
    }

    // The way back shows the same line-up: several requests lead here, also for the own one.
    void OpenOtherRoster(LAYER_TYPE layerType, JsonNode data)
    {
        StackContext2.Instance.PushParam(layerType, data);
        ShowOtherRoster(layerType, data);
    }

    void ShowOtherRoster(LAYER_TYPE layerType, JsonNode data) =>
        Open<OtherTeamRosterLayer>(layerType, layerType == ROSTER_OTHER_TEAM_LEAGUE ? data : null, screen => screen.SetInfo(data, PlayerCategory.PLAYER_CATEGORY_FIELDER));

    // ---- shop

    public void processShop(JsonNode data)
    {
        GameContext.Instance.setStoreStatus(GameContext.Instance.getMainInfo()?.shopStatus ?? "");
        KeepShop(data);
        SetLayerType(SHOP_MAIN);
    }

    internal static void KeepShop(JsonNode data)
    {
        GameData.Instance.CurrentShopData = data;
        GameData.Instance.ShopTime = GameData.Instance.ServerTime;
        GameData.Instance.CurrentEzoneData = JsonUtils.GetNode(data, "ezone");
    }

    /// <summary>The way out of a popup that misses something: a page of the shop, with all popups closed.</summary>
    public void EnterShop(LAYER_TYPE page, string wanted = "")
    {
        var from = KivUtils.GetCurrLayerType();
        GameContext.Instance.pushJob(() =>
        {
            KivNetAPI.GetShop(this, data =>
            {
                KeepShop(data);
                if (StatusBar.Instance != null && EnergyPopup.Shown is { } refill) StatusBar.Instance.AskForRefillsAfterShop(refill, from);
                Popup.Instance.HideAll();
                DataParameter.PushParam(ShopTeamLayer.Wanted, wanted);
                SetLayerType(page);
            });
            return true;
        }, true);
    }

    public void processPackageShop(JsonNode data) => SetLayerType(SHOP_PACKAGE, data);
    public void gotoShopCash(JsonNode? data) => SetLayerType(SHOP_CASH, data);
    public void gotoShopTeam(JsonNode? data) => SetLayerType(SHOP_TEAM, data);
    public void gotoShopEquipment(JsonNode? data) => SetLayerType(SHOP_EQUIPMENT, data);
    public void gotoShopPackage(JsonNode? data) => SetLayerType(SHOP_PACKAGE, data);
}
