using static Game.LAYER_TYPE;

namespace Game;

// The way back. A screen is never kept: it is opened anew, mostly with a new answer of the server.
public sealed partial class UILobby
{
    Routine? waitingForMain;

    public void gotoBack(DataContext? data = null) => LayerBackHelper.Instance.GotoBack(data);

    /// <summary>Notes the screen that opens; some begin the way back anew.</summary>
    public void addStack(LAYER_TYPE layerType)
    {
        var back = LayerBackHelper.Instance;
        switch (layerType)
        {
            case MAIN: back.Clear(); break;
            case LEAGUE_MAIN_POSTSEASON when back.GetFromLayer() != MISSION_TOTAL:
            case LEAGUE_RESULT or SHOP_MAIN or CLAN_MAIN_LAYER:
                BackToMainOnly();
                break;
            case NEWS when back.GetLayer(1) is LEAGUE_START or TITLE_HOLDER:
                BackToMainOnly();
                back.Add(LEAGUE_MAIN);
                break;
            case LEAGUE_START when back.GetFromLayer() == LEAGUE_RESULT: back.RemoveLast(LayerBackHelper.REMOVE_TYPE.LAYER_TYPE, false); break;
            case >= TOURNAMENT_ROUND and <= TOURNAMENT_RESULT: back.RemoveSince(layerType); break;         // such as the news that led to a game
            case CLAN_INFO_MAIN: ClanManagementLayer.Forget(); break;                // who handed the clan over may not return there
            case FRIEND_MAIN: back.RemoveAllAnyCase(FRIEND_MAIN); break;
            case >= FRIEND_LEAGUE_LIST and <= FRIEND_LEAGUE_RESULT: ForgetFriendLeague(); break;
        }
        back.Add(layerType, currentLayerChangeHelper);
    }

    // The bar asks for what the main screen shows; where none is, as before the lobby, it opens as it is.
    void GoToMain()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.onMsg(new BtnClickMsg("mbMainBtn")); else gotoMain(null);
    }

    /// <summary>The same without the bar's own conditions.</summary>
    internal void ReturnToMain()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.GoToMain(); else gotoMain(null);
    }

    /// <summary>Out of a game that can't go on. What it has brought is there all the same.</summary>
    internal void LeaveGame()
    {
        GameContext.Instance.updateTeamDelay((int)StatusBar.REFRESH_TYPE.ALL);
        GameContext.Instance.setPreventAuthRefresh(false);
        StatusBar.Return();
        ReturnToMain();
    }

    /// <summary>Asks for a screen before which the way back changes. If it doesn't come, the way is as before: else no key would lead out.</summary>
    public void OpenOnOtherWay(Action change, Action ask)
    {
        var (shown, restore) = (m_goUIObject, LayerBackHelper.Instance.Remember());
        change();
        KivNetAPI.Watch(() =>
        {
            if (m_goUIObject == shown) restore();
        }, ask, withNext: true);
    }

    /// <summary>Goes to the main screen and acts when it is there, unless another has asked for the same meanwhile.</summary>
    internal void WhenOnMain(bool isAlwaysNew, Action act)
    {
        waitingForMain?.Stop();
        var old = isAlwaysNew ? m_goUIObject : null;            // what it asks for would go with it
        var waiting = waitingForMain = Begin(async () =>
        {
            await Until(() => KivUtils.GetCurrLayerType() == MAIN && (old == null || m_goUIObject != old));
            act();
        });
        // Where the way there fails, nothing opens on a later visit.
        if (isAlwaysNew || KivUtils.GetCurrLayerType() != MAIN) KivNetAPI.Watch(waiting.Stop, ReturnToMain, withNext: true);
    }

    /// <summary>Opens the shown screen anew, as the server has it now and where the player was. One that can't be opened again stays.</summary>
    internal void Reopen() => KivNetAPI.Watch(StackContext2.Instance.Remember(), () => GameContext.Instance.pushJob(() =>
    {
        moveBackScene(m_layerType, null);
        return false;
    }, true));

    // The way back knows both only once, whichever came last.
    static string? SeenBracket(LAYER_TYPE layerType) => StackContext2.Instance.FindParams(layerType)?.GetObjValue(TournamentBracketLayer.Shown) as string;

    /// <summary>Opens a screen again on the way back; false when it can't be, so that the one before it is tried.</summary>
    public bool moveBackScene(LAYER_TYPE layerType, DataContext? data)
    {
        int saved = StackContext2.Instance.FindParamInt(layerType);
        switch (layerType)
        {
            case LAYER_CHANGE_HELPER_USE: currentLayerChangeHelper!.ChangeLayer(data); break;
            case MAIN: GoToMain(); break;
            case PLAYER_PROFILE: return ReopenProfile();
            case PLAYER_LIST: OpenPlayerList(PlayerCategory.PLAYER_CATEGORY_FIELDER); break;
            case SHOP_MAIN when IsShopOld: KivNetAPI.GetShop(this, processShop); break;
            case SHOP_MILEAGE or SHOP_EQUIPMENT or SHOP_BADGE or SHOP_TEAM or SHOP_EZONE when IsShopOld: KivNetAPI.GetShop(this, data => SetLayerType(layerType, data)); break;
            case TEAM_STRATEGY or SHOP_MAIN or SHOP_MILEAGE or SHOP_EQUIPMENT or SHOP_BADGE or SHOP_TEAM or SHOP_EZONE: SetLayerType(layerType); break;
            case SHOP_PACKAGE: KivNetAPI.GetPackageShop(this, processPackageShop); break;
            case TEAMINFO: KivNetAPI.GetTeamInfo(this, processTeamInfo); break;
            case OTHER_TEAMINFO or OTHER_TEAMINFO_LEAGUE or OTHER_TEAMINFO_FRIENDLEAGUE or OTHER_TEAMINFO_TOURNAMENT or OTHER_TEAMINFO_LADDER: AskForClub(saved, layerType); break;
            default: return ReopenMode(layerType, saved) || ReopenGrowth(layerType, saved) || ReopenClan(layerType, saved);
        }
        return true;
    }

    // Something was bought, or another day has begun.
    static bool IsShopOld => GameContext.Instance._bCallShopMainApi || GameData.Instance.CurrentShopData is null || !KivUtils.IsTodayEvent((ulong)GameData.Instance.ShopTime);

    // As he is now: further on he may have changed, or left.
    bool ReopenProfile()
    {
        var kept = StackContext2.Instance;
        if (kept.FindParamTeamPayer(PLAYER_PROFILE) is not { } shown || GameContext.Instance.GetRoster().GetPlayer(shown.playerId) is not { } player) return false;
        OpenProfile(player, kept.FindParamPlayerCategory(ROSTER), ProfileView.Last);
        return true;
    }

    // League, ladder, tournament, friends, daily picks and live events.
    bool ReopenMode(LAYER_TYPE layerType, int saved)
    {
        var kept = StackContext2.Instance;
        switch (layerType)
        {
            case LEAGUE_MAIN or LEAGUE_MAIN_POSTSEASON or TITLE_HOLDER or LEAGUE_RESULT or LEAGUE_START or POSTSEASON or CHAMPION:
                GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;
                KivNetAPI.GetCurrentLeague(this, LeagueControllerProcessLeague, leagueControllerProcessError);
                break;
            case LEAGUE_SCHEDULE or POSTSEASON_SCHEDULE: KivNetAPI.GetLeagueSchedule(this, processSchedule, processLeagueMainError); break;
            case LEAGUE_SCHEDULE_OTHER: KivNetAPI.GetLeagueSchedule(this, saved, processOtherTeamInfoSchedule); break;
            case NEWS: GameContext.Instance.pushJob(gotoNewsFeedJob, true); break;
            case NEWS_TOURNAMENT: KivNetAPI.GetTournamentFeeds(this, processTournamentClubHouse); break;
            case PLAYER_RANK: KivNetAPI.GetLeagueRanks(this, processRanks, processLeagueMainError); break;
            case ROSTER_OTHER_TEAM or ROSTER_OTHER_TEAM_LEAGUE or ROSTER_OTHER_TEAM_FRIENDLEAGUE or ROSTER_OTHER_TEAM_TOURNAMENT:
                if (kept.FindParam(layerType, typeof(JsonObject)) is not JsonObject roster) return false;
                ShowOtherRoster(layerType, roster);
                break;
            case LADDER_JOIN or LADDER_MAIN or LADDER_MAIN_VER2:
                GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LADDER;
                KivNetAPI.GetCurrentLadder(this, processLadder);
                break;
            case LADDER_LEADERBOARD: KivNetAPI.GetLadderLeaderboard(this, 1, processLadderMainRank); break;
            case TOURNAMENT_APPLY: KivNetAPI.GetTournamentApply(this, processTournament, processMainError); break;
            case TOURNAMENT_ROUND or TOURNAMENT_FINAL when (SeenBracket(layerType) ?? SeenBracket(layerType == TOURNAMENT_FINAL ? TOURNAMENT_ROUND : TOURNAMENT_FINAL)) is { } seen:
                KivNetAPI.GetTournamentRound(this, seen, ChangeTournamentView);
                break;
            case TOURNAMENT_ROUND or TOURNAMENT_FINAL or TOURNAMENT_RESULT: KivNetAPI.GetTournament(this, processTournament, processMainError); break;
            case FRIEND_MAIN: KivNetAPI.GetFriends(this, data => SetLayerType(FRIEND_MAIN, data)); break;
            // The league may have begun meanwhile: then the others are shown.
            case FRIEND_LEAGUE_WAIT when FriendLeagueVisit.Last is { } visit:
                visit.Begin(this, (_, _) =>
                {
                    FriendLeagueVisit.Forget();
                    if (m_layerType == FRIEND_LEAGUE_WAIT) Reopen(); else gotoBack();
                    return true;
                });
                break;
            case FRIEND_LEAGUE_LIST or FRIEND_LEAGUE_WAIT or FRIEND_LEAGUE_MAIN: KivNetAPI.GetFriendLeague(this, processFriendLeague); break;
            case FRIEND_LEAGUE_CREATE: KivNetAPI.GetFriendLeagueCreateInfo(this, processFriendLeagueCreateInfo); break;
            case FRIEND_LEAGUE_SCHEDULE: KivNetAPI.GetFriendLeagueSchedule(this, processFriendLeagueSchedule); break;
            case FRIEND_LEAGUE_RESULT: KivNetAPI.FinishFriendLeague(this, processFriendLeagueFinish); break;
            case LIVE_EVENT_DAILY_CHARGE or LIVE_EVENT_SPECIAL_CHALLENGE:
                var events = LiveEventManager.Instance;
                events.clicked = true;
                events.RequestSpecialChallengeCurrent(events.currentSpecialChallengeId);
                break;
            case DAILY_PICK_MAIN: KivNetAPI.GetDailyPickLobby(this, ProcessDailyPick); break;
            case DAILY_PICK_DP_SHOP: KivNetAPI.GetDailyPickDPShop(this, ProcessDailyPickShopLayer); break;
            case DAILY_PICK_RANK when kept.FindParams(layerType)?.GetObjValue(DailyPickRankLayer.Board) is (string board, int page):
                KivNetAPI.GetDailyPickLeaderboard(this, board, page, ProcessDailyPickRankLayer, ProcessErrorDailyPick);
                break;
            case DAILY_PICK_RANK: KivNetAPI.GetDailyPickLeaderboard(this, ProcessDailyPickRankLayer, ProcessErrorDailyPick); break;
            case DAILY_PICK_W_TEAM_CHOICE: GetDailyPickWMain(); break;
            case DAILY_PICK_P_TEAM_CHOICE or DAILY_PICK_P_RECORD_CHOICE or DAILY_PICK_P_PLAYER_CHOICE: GetDailyPickPMain(); break;
            default: return false;
        }
        return true;
    }

    // Scouting, growth, missions, records and albums.
    bool ReopenGrowth(LAYER_TYPE layerType, int saved)
    {
        switch (layerType)
        {
            case SCOUT_MAIN: KivNetAPI.GetScoutInfo(this, processScoutMain); break;
            case SCOUT_REPORT_NORMAL: KivNetAPI.GetNormalScoutingReport(this, processNormalScoutingReport); break;
            case SCOUT_REPORT_SPECIAL: KivNetAPI.GetSpecialScoutingReport(this, processSpecialScoutingReport); break;
            case SCOUT_REPORT_POSTING: KivNetAPI.GetPosting(this, processPosting); break;
            case SCOUT_REPORT_TRADE: KivNetAPI.GetTradeInfo(this, processTrade); break;
            case SCOUT_CLASSIC: gotoScoutClassic(); break;
            case PREMIUMDRAFT_CARD_SELECT_LAYER when PremiumDraftCardSelectLayer._draftId == 0:
            case PREMIUMDRAFT_PACK_SELECT_LAYER: KivNetAPI.GetPremiumDraftLobby(this, ProcessPremiumDraftPackSelectLayer, ProcessErrorPremiumDraft); break;
            case PREMIUMDRAFT_CARD_SELECT_LAYER:
                KivNetAPI.GetPremiumDraftPrevResult(this, PremiumDraftCardSelectLayer._draftId, PremiumDraftCardSelectLayer._packCode,
                    ProcessPremiumDraftCardSelectLayer, ProcessErrorPremiumDraft);
                break;
            case TRAINING: KivNetAPI.getInstructInfo(this, processTraining); break;
            case ADVANCE_MAIN_LAYER: KivNetAPI.GetPlayerAdvanceLobby(this, ProcessPlayerAdvanceMain, ProcessErrorPlayerAdvance); break;
            case RECORDEXCHAGE_MAIN_LAYER: KivNetAPI.GetOwnTraitItem(this, processRecordExchange); break;
            case MISSION_TOTAL: KivNetAPI.GetMissions(this, ProcessMissionTotal); break;
            case MISSION_ACHIEVEMENT: KivNetAPI.GetMissionAchievement(this, ProcessMissionAchievement); break;
            case ACHIEVEMENT: KivNetAPI.GetAchievements(this, processAchievement); break;
            case MISSION_ATTENDANCE: KivNetAPI.GetMissionAttendance(this, ProcessMissionAttendance); break;
            case TOTAL_MAINMENU: ChangeTotalMainView(); break;
            case TOTALRANKMAIN: KivNetAPI.GetTotalrankMain(this, processTotalRank); break;
            case TOTAL_RANKING_SEASON: KivNetAPI.GetTotalrankSeasons(this, saved, ProcessSeasonRank); break;
            case TOTALRANKCHAMP: KivNetAPI.GetTotalrankWinners(this, ProcessChampRank); break;
            case PLAYERALBUM: KivUtils.RequestPlayerAlbum(processPlayerAlbum); break;
            case PLAYERALBUMWISH: KivNetAPI.GetWishPlayers(this, processWish); break;
            case SKILLALBUM: KivNetAPI.getSkillBooksAll(this, processSkillBook); break;
            case SEASON_PLAYERALBUM: LinkController.RequestSeasonAlbum(this, processSeasonPlayerAlbum); break;
            case BADGE_ALBUM: KivNetAPI.GetBadgeAlbum(this, processBadgeAlbum); break;
            case CLASSIC_PLAYERALBUM: KivNetAPI.GetClassicPlayerAlbum(this, processClassicPlayerAlbum, ProcessErrorPreview); break;
            case CLASSIC_WISH: KivNetAPI.getWishClassicPlayers(this, processWishClassic); break;
            default: return false;
        }
        return true;
    }

    bool ReopenClan(LAYER_TYPE layerType, int saved)
    {
        switch (layerType)
        {
            case CLAN_INFO_MAIN: RefreshClan(); break;
            case CALN_INFO_DETAIL: KivNetAPI.GetClanHistory(this, processHistory); break;
            case CLAN_MANAGEMENT_INFO: KivNetAPI.GetClanManageInfo(this, processClanManage, ProcessClanError); break;
            case CLAN_MANAGEMENT_MEMBER: KivNetAPI.GetClanTeams(this, processClanTeams, ProcessClanError); break;
            case CLAN_MANAGEMENT_RECEIVE: KivNetAPI.GetClanTeams(this, processClanRecv, ProcessClanError); break;
            case CLAN_MANAGEMENT_MEMBER_SUB: KivNetAPI.GetClanTeams(this, processClanTeamsSub, ProcessClanError); break;
            case CLAN_MANAGEMENT_RECEIVE_SUB: KivNetAPI.GetClanTeams(this, processClanRecvSub, ProcessClanError); break;
            case CLAN_MATCH_LEADERBOARD: KivNetAPI.GetCvCLeaderboard(this, processCvCLeaderboard, ProcessClanError); break;
            case CLAN_STADIUM_LEADERBOARD when saved != 0: KivNetAPI.GetClanLeaderboard(this, saved, processClanStadiumLeaderboard); break;
            case CLAN_INFO_OTHER when saved != 0: KivNetAPI.GetClan(this, saved, processOtherClan); break;
            case CLAN_SHOP: LayerChangeHelper.Create<NewClanShopLayerChangeHelper>().ChangeLayer(null); break;
            case CLAN_INITIAL_LAYER or CLAN_MAIN_LAYER: RefreshClanLobby(); break;
            case CLAN_CREATE_LAYER: KivNetAPI.GetClanCreateInfo(this, processClanCreateInfo); break;
            case CLAN_JOIN_LAYER: KivNetAPI.GetRecommendClans(this, processClanJoin); break;
            case CLAN_APPLY_STATUS_LAYER: KivNetAPI.GetClanWaitingList(this, processClanWaitingList); break;
            case CLAN_IMPOSSIBLE_MATCH_LAYER or CLAN_MATCH_CLOSED_LAYER or CLAN_MATCH_READY_LAYER or CLAN_MATCH_LAYER: KivNetAPI.GetCvC(this, processCvC, ProcessClanError); break;
            case CLAN_MATCH_ATTACK_LAYER: KivNetAPI.GetCvCMatch(this, saved, ProcessCvCMatch, ProcessClanError); break;
            case CLAN_MATCH_DEFENSE_LAYER: KivNetAPI.GetCvCMatchLog(this, saved, ProcessCvCMatchLog, ProcessClanError); break;
            case CLAN_MATCH_RESULT_SUMMARY_LAYER: GotoCVCResultSummaryLayer(); break;
            case CLAN_CVC_ROSTER_LAYER:
                GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.CLAN_CVC;
                if (saved != 0) KivNetAPI.GetCvCOtherTeamRoster(this, MoveOtherRoster, saved); else KivNetAPI.GetCvCRoster(this, MoveOtherRoster, ProcessClanError);
                break;
            default: return false;
        }
        return true;
    }
}
