using static Game.LAYER_TYPE;

namespace Game;

/// <summary>Follows a link: a key out of news, missions and popups that names a place of the game.</summary>
public sealed partial class LinkController : Component
{
    public enum CALL_BACK_TYPE { NONE, HIDE_POPUP, HIDE_POPUP_ALL, OTHER }

    public const string LINK_LEAGUE = "LEAGUE", LINK_LADDER = "LADDER", LINK_ROSTER = "ROSTER", LINK_ROSTER_FIELDER = "FIELDER_ROSTER",
        LINK_ROSTER_PITCHER = "PITCHER_ROSTER", LINK_FRIEND = "FRIEND", LINK_FRIENDS = "FRIENDS", LINK_FRIEND_REQUESTS = "FRIEND_REQUESTS", LINK_PLAYER_ALBUM = "PLAYER_ALBUM",
        LINK_PLAYER_ALBUM_J = "PLAYER_ALBUM_J", LINK_SHOW_OVERALL = "SHOW_OVERALL", LINK_TRAINING = "TRAINING", LINK_SCOUTING = "SCOUTING",
        LINK_NORMAL_SCOUTING = "NORMAL_SCOUTING", LINK_TRADE = "TRADE", LINK_ACHIEVEMENT = "ACHIEVEMENT", LINK_TEAM_INFO = "TEAM_INFO",
        LINK_TEAM_INFO_BADGE = "TEAM_INFO_BADGE", LINK_MISSION = "MISSION", LINK_OPEN_LIVE_EVENT = "LIVE_EVENT", LINK_CLAN_LOBBY = "CLAN_LOBBY",
        LINK_SHOP_COMMON = "SHOP_", LINK_CHANGE_FIELDER = "FIELDER_CHANGE", LINK_CHANGE_PITCHER = "PITCHER_CHANGE", LINK_LEAGUE_RANK = "LEAGUE_RANK",
        LINK_LEAGUE_RANK_FIELDER = "LEAGUE_FIELDER_RANK", LINK_LEAGUE_RANK_PITCHER = "LEAGUE_PITCHER_RANK", LINK_USER_LOGIN = "USER_LOGIN",
        LINK_SKILL_ALBUM = "SKILL_ALBUM", LINK_EQUIPMENT = "EQUIPMENT", LINK_DAILYPICK = "DAILY_PICK", LINK_MAIN = "MAIN", LINK_CARDPACK = "CARDPACK",
        LINK_CARDPACK_CLASSIC = "CARDPACK_CLASSIC", LINK_CARDPACK_RECOMMEND = "CARDPACK_RECOMMEND", LINK_DRAFT = "DRAFT",
        LINK_GUIDE_MISSION = "GUIDE_MISSION", LINK_GUIDE_MISSION_REQUEST = "GUIDE_MISSION_REQUEST", LINK_ADVERTISING = "ADVERTISING",
        LINK_GROWTH_MISSION = "GROWTH_MISSION", LINK_OPERATIONAL_POLICY = "OPERATIONALPOLICY", LINK_STATS_PITCHER = "PITCHER_STATS",
        LINK_STATS_FIELDER = "FIELDER_STATS", LINK_SKILL_PITCHER = "PITCHER_SKILL", LINK_SKILL_FIELDER = "FIELDER_SKILL",
        LINK_POTENTIAL_PITCHER = "PITCHER_POTENTIAL", LINK_POTENTIAL_FIELDER = "FIELDER_POTENTIAL", LINK_FA_MARKET = "FA_MARKET", LINK_ARENA = "ARENA",
        LINK_PLAYER_SKILL = "PLAYER_SKILL", LINK_PLAYER_RECORD = "PLAYER_RECORD";
    /// <summary>Names the tab on which the club's screen opens.</summary>
    public const string PARAM_TEAM_INFO_TAB = "PARAM_TEAM_INFO_TAB";
    const int BadgeTab = 3;

    string _link = "";
    CALL_BACK_TYPE _callBackType;
    string? _strSelectedSkillName;
    TeamPlayer? _teamPlayer;

    public static PlayerCategory playerCategory => PlayerCategory.NONE;

    /// <summary>That of the lobby, for who may be gone when the answer comes.</summary>
    public static LinkController Instance => Lobby.Node.GetOrAdd<LinkController>();
    static UILobby Lobby => UILobby.Instance;

    public void SetInfo(string link, CALL_BACK_TYPE callBackType)
    {
        (_link, _callBackType, _strSelectedSkillName, _teamPlayer) = (link, callBackType, null, null);
        MoveLayer();
    }

    /// <summary>Opens the skill book at a skill, or with none selected when its name is empty.</summary>
    public void MoveSelectedSkillAlbum(string skillName, TeamPlayer teamPlayer, bool isTeamSkill, CALL_BACK_TYPE callBackType)
    {
        (_link, _callBackType, _strSelectedSkillName, _teamPlayer) = (LINK_SKILL_ALBUM, callBackType, skillName.ToUpperInvariant(), teamPlayer);
        MoveLayer();
    }

    /// <summary>Follows the link. A key that isn't known does nothing.</summary>
    public void MoveLayer()
    {
        LegacyLog.Log("MoveLayer : " + _link);
        if (StatusBar.Instance != null)
        {
            StatusBar.Instance.ResetPosition(0);
            StatusBar.Instance.setEnabled(true);
        }
        switch (_link)
        {
            case var key when key.Contains(LINK_SHOP_COMMON): KivNetAPI.GetShop(this, Then(data => OpenShop(key, data))); break;
            case LINK_LEAGUE: KivNetAPI.GetCurrentLeague(this, Then(Lobby.LeagueControllerProcessLeague), Lobby.leagueControllerProcessError); break;
            case LINK_LADDER: KivNetAPI.GetCurrentLadder(this, Then(Lobby.processLadder), Lobby.processLadderError); break;
            case LINK_ROSTER or LINK_ROSTER_FIELDER or LINK_ROSTER_PITCHER: OpenRoster(_link == LINK_ROSTER_PITCHER); break;
            case LINK_FRIEND or LINK_FRIENDS or LINK_FRIEND_REQUESTS when GameContext.Instance.getAuthType() == AuthType.AUTH_TYPE_GUEST: OfferAccount(); break;
            case LINK_FRIEND or LINK_FRIENDS or LINK_FRIEND_REQUESTS:
                bool isAsked = _link == LINK_FRIEND_REQUESTS;
                KivNetAPI.GetFriends(this, Then(data =>
                {
                    if (isAsked) DataParameter.PushParam(FriendMainLayer.TabParameter, (int)FriendMainLayer.FriendTabType.NUM_RECIEVE);
                    Lobby.processFriend(data);
                }));
                break;
            case LINK_PLAYER_ALBUM: KivUtils.RequestPlayerAlbum(Then(Lobby.processPlayerAlbum)); break;
            case LINK_PLAYER_ALBUM_J: RequestSeasonAlbum(this, Then(Lobby.processSeasonPlayerAlbum)); break;
            case LINK_SHOW_OVERALL:
                HidePopup();
                if (StatusBar.Instance != null) StatusBar.Instance.ClickOverall();
                break;
            case LINK_TRAINING: KivNetAPI.getInstructInfo(this, Then(Lobby.processTraining)); break;
            case LINK_SCOUTING: KivNetAPI.GetScoutInfo(this, Then(Lobby.processScoutMain)); break;
            case LINK_NORMAL_SCOUTING: KivNetAPI.GetNormalScoutingReport(this, Then(Lobby.processNormalScoutingReport)); break;
            case LINK_TRADE: KivNetAPI.GetTradeInfo(this, Then(Lobby.gotoScoutReportTrade)); break;
            case LINK_ACHIEVEMENT: KivNetAPI.GetMissionAchievement(this, Then(Lobby.ProcessMissionAchievement)); break;
            case var key when key.Contains(LINK_TEAM_INFO):
                KivNetAPI.GetTeamInfo(this, Then(data =>
                {
                    if (key == LINK_TEAM_INFO_BADGE) DataParameter.PushParam(PARAM_TEAM_INFO_TAB, BadgeTab);
                    Lobby.processTeamInfo(data);
                }));
                break;
            case LINK_MISSION: KivNetAPI.GetMissions(this, Then(Lobby.ProcessMissionTotal)); break;
            case LINK_OPEN_LIVE_EVENT: OpenLiveEvent(); break;
            case LINK_CLAN_LOBBY: KivNetAPI.GetClanLobby(this, Then(Lobby.processClanLobby), Lobby.ProcessClanError); break;
            case LINK_CHANGE_FIELDER or LINK_CHANGE_PITCHER:
                bool isFielder = _link == LINK_CHANGE_FIELDER;
                KivNetAPI.GetRoster(this, Then(data => GoToChangeLayer(data, isFielder)));
                break;
            case LINK_LEAGUE_RANK or LINK_LEAGUE_RANK_FIELDER or LINK_LEAGUE_RANK_PITCHER:
                var category = _link == LINK_LEAGUE_RANK_PITCHER ? PlayerCategory.PLAYER_CATEGORY_PITCHER : PlayerCategory.PLAYER_CATEGORY_FIELDER;
                KivNetAPI.GetLeagueRanks(this, Then(data => Lobby.gotoPlayerRank(data, category)), Lobby.processLeagueMainError);
                break;
            case LINK_USER_LOGIN:
                HidePopup();
                OnConfirmNexoLogin();
                break;
            case LINK_SKILL_ALBUM: KivNetAPI.getSkillBooksAll(this, Then(ProcessLinkSkillAlbum)); break;
            case LINK_EQUIPMENT:
                HidePopup();
                LayerChangeHelper.Create<DefaultRosterLayerChangeHelper>().ChangeLayer(new() { ["isAutoEquipPopup"] = true });
                break;
            case LINK_DAILYPICK: KivNetAPI.GetDailyPickLobby(this, Then(Lobby.ProcessDailyPick)); break;
            case LINK_DRAFT: KivNetAPI.GetPremiumDraftLobby(this, Then(Lobby.ProcessPremiumDraftLobby), Lobby.ProcessErrorPremiumDraft); break;
            case LINK_MAIN:
                HidePopup();
                Lobby.ReturnToMain();
                break;
            case var key when key.Contains(LINK_CARDPACK):
                HidePopup();
                void OpenPacks() => LayerChangeHelper.Create<ScoutCardPackMainLayerChangeHelper>().ChangeLayer(null);
                if (key is LINK_CARDPACK_CLASSIC or LINK_CARDPACK_RECOMMEND) DataParameter.PushParam(ScoutCardPackUtils.CARDPACK_CATEGORY_PARAM_KEY, key, OpenPacks); else OpenPacks();
                break;
            case var key when key.Contains(LINK_GUIDE_MISSION) || key == LINK_GROWTH_MISSION:
                HidePopup();
                GuideMissionLayerChangeHelper.Open(key is LINK_GUIDE_MISSION_REQUEST or LINK_GROWTH_MISSION ? GuideMissionLayer.requestTabKey : "");
                break;
            case LINK_ADVERTISING: OpenAdvertising(); break;
            case LINK_ARENA: OpenArena(); break;
            case LINK_PLAYER_SKILL: KivNetAPI.GetRoster(this, Then(OpenSkills)); break;
            case LINK_PLAYER_RECORD: KivNetAPI.GetOwnTraitItem(this, items => KivNetAPI.GetRoster(this, Then(roster => OpenRecords(items, roster)))); break;
            case LINK_FA_MARKET:
                HidePopup();
                LayerChangeHelper.Create<FANegotiationMainLayerChangeHelper>().ChangeLayer(null);
                break;
            case LINK_OPERATIONAL_POLICY or LINK_STATS_PITCHER or LINK_STATS_FIELDER or LINK_SKILL_PITCHER or LINK_SKILL_FIELDER or LINK_POTENTIAL_PITCHER or LINK_POTENTIAL_FIELDER:
                var link = _link;
                KivNetAPI.GetRoster(this, Then(data => OpenProfile(link, data)));
                break;
        }
    }

    // Each answer belongs to the link that asked for it, also when another has been followed since.
    KivNetAPI.SuccessCallback Then(KivNetAPI.SuccessCallback open)
    {
        var hidden = _callBackType;
        return data =>
        {
            HidePopup(hidden);
            GameData.Instance.LeaveArena();
            open(data);
        };
    }

    public void HidePopup() => HidePopup(_callBackType);

    static void HidePopup(CALL_BACK_TYPE which)
    {
        if (which == CALL_BACK_TYPE.HIDE_POPUP_ALL) Popup.Instance.HideAll();
        else if (which == CALL_BACK_TYPE.HIDE_POPUP) Popup.Instance.Hide(null);
    }
}
