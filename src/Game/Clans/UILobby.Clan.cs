using static Game.LAYER_TYPE;

namespace Game;

// Ways to the clan's screens and to its games.
public sealed partial class UILobby
{
    // ---- lobby

    /// <summary>Members come to their clan, others to where they find one.</summary>
    public void processClanLobby(JsonNode data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.CLAN;
        SetLayerType(new ClanNewLobbyInfo(data).joined ? CLAN_MAIN_LAYER : CLAN_INITIAL_LAYER, data);
    }

    public void RefreshClanLobby() => KivNetAPI.GetClanLobby(this, processClanLobby, ProcessClanError);
    public void RefreshClan() => KivNetAPI.GetClan(this, processClan, ProcessClanError);
    public void OnClanLockConfirm() => RefreshClan();

    public void processOtherClan(JsonNode data) => SetLayerType(CLAN_INFO_OTHER, data);

    /// <summary>Opens another clan's page from any place that names it.</summary>
    public void VisitClan(int clan)
    {
        StackContext2.Instance.PushParam(CLAN_INFO_OTHER, clan);
        KivNetAPI.GetClan(this, clan, processOtherClan);
    }

    public void processHistory(JsonNode data) => SetLayerType(CALN_INFO_DETAIL, data);
    public void processClanCreateInfo(JsonNode data) => SetLayerType(CLAN_CREATE_LAYER, data);
    public void processClanJoin(JsonNode data) => SetLayerType(CLAN_JOIN_LAYER, data);
    public void processClanWaitingList(JsonNode data) => SetLayerType(CLAN_APPLY_STATUS_LAYER, data);

    // ---- management

    public void processClanManage(JsonNode data) => Manage(CLAN_MANAGEMENT_INFO, data, ClanManagementLayer.TAB_TYPE.INFO);
    public void processClanTeams(JsonNode data) => Manage(CLAN_MANAGEMENT_MEMBER, data, ClanManagementLayer.TAB_TYPE.MEMBER);
    public void processClanTeamsSub(JsonNode data) => Manage(CLAN_MANAGEMENT_MEMBER, data, ClanManagementLayer.TAB_TYPE.MEMBER);
    public void processClanRecv(JsonNode data) => Manage(CLAN_MANAGEMENT_RECEIVE, data, ClanManagementLayer.TAB_TYPE.RECEIVE, refreshes: true);
    public void processClanRecvSub(JsonNode data) => Manage(CLAN_MANAGEMENT_RECEIVE, data, ClanManagementLayer.TAB_TYPE.RECEIVE, refreshes: true);
    public void processApplicant(JsonNode data) => Manage(CLAN_MANAGEMENT_RECEIVE, data, ClanManagementLayer.TAB_TYPE.RECEIVE);

    void Manage(LAYER_TYPE layerType, JsonNode data, ClanManagementLayer.TAB_TYPE tab, bool refreshes = false) =>
        Open<ClanManagementLayer>(layerType, data, screen =>
        {
            screen.SwitchTab(tab);
            if (refreshes) screen.ChangeTab();
        });

    // ---- the clan's own game

    public void processClan(JsonNode data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.CLAN;
        ChangeClanView(data, false);
    }

    public void ChangeClanView(JsonNode? data, bool showAni)
    {
        if (IsMissing(data)) return;
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.CLAN;
        GameData.Instance.CurrentClanData = data;
        switch (JsonUtils.GetString(data, "type"))
        {
            case "MAIN": SetLayerType(CLAN_INFO_MAIN, data); break;
            case "PLAYING": SetLayerType(GAME_LOADING, data); break;
            case "KEY_PLAYER":
                GameContext.Instance.TakeTeam(data, isDelayed: true);
                Open<KeyPlayerLayer>(KEY_PLAYER, null, screen => screen.SetInfo(KeyPlayerLayer.MATCH_TYPE.CLAN, new ClanKeyPlayerInfo(data)));
                break;
            case "GAME_RESULT": ShowResult(data); break;
            case "null": gotoMain(null); break;
        }
    }

    // ---- the game of two clubs against two others

    public void ChangeClubMatchView(JsonNode? data)
    {
        if (IsMissing(data)) return;
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.CLUB_MATCH;
        GameData.Instance.CurrentClubMatchData = data;
        var type = JsonUtils.GetString(data, "type");
        LegacyLog.LogWarning("club match: " + type);
        switch (type)
        {
            case "GAME_MAIN": OpenWith<ClubMatchInfoMainLayerChangeHelper>(); break;
            case "MATCHING": ClubMatchingPopup.Create(new(data), true); break;
            case "PLAY" when JsonUtils.GetBool(data, "finished"): OpenWith<ClubMatchResultLayerChangeHelper>(); break;
            case "PLAY": OpenWith<ClubMatchLayerChangeHelper>(); break;
            case "KEY_PLAYER": Open<KeyPlayerLayer>(KEY_PLAYER, null, screen => screen.SetInfo(KeyPlayerLayer.MATCH_TYPE.CLUB_MATCH, new ClanKeyPlayerInfo(data))); break;
            case "PLAYING": Open<GameLoadingLayer>(GAME_LOADING, null, screen => screen.SetInfoLiveEvent(data)); break;
            case "GAME_RESULT": ShowResult(data); break;
            case "null": gotoMain(null); break;
        }
    }

    // ---- what their games share

    // The club after the game, then the game, which may have been left before its end.
    void ShowResult(JsonNode data, bool wasLeft = false)
    {
        SetTeam(data);
        GameData.Instance.SetGameResultHeader(new(JsonUtils.GetNode(data, "gameResult")));
        if (wasLeft) GoOnLive(); else OnLive();
    }

    static void SlideStatusBarUp()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.slideUp();
    }
}
