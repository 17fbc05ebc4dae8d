using static Game.LAYER_TYPE;

namespace Game;

// Ways to scouting, training and missions, and to the records with their albums.
public sealed partial class UILobby
{
    /// <summary>The player whose profile opens once the roster's events are there.</summary>
    public OffManager.Parameter? playerProfileParam;

    // ---- scouting

    public void processScoutMain(JsonNode data) => gotoScoutMain(data);
    public void gotoScoutMain(JsonNode? data) => OpenWith<ScoutMainLayerChangeHelper>();
    public void processNormalScoutingReport(JsonNode data) => SetLayerType(SCOUT_REPORT_NORMAL, data);
    public void processSpecialScoutingReport(JsonNode data) => SetLayerType(SCOUT_REPORT_SPECIAL, data);
    public void processPosting(JsonNode data) => SetLayerType(SCOUT_REPORT_POSTING, data);
    public void processTrade(JsonNode data) => SetLayerType(SCOUT_REPORT_TRADE, data);
    public void gotoScoutReportTrade(JsonNode data) => SetLayerType(SCOUT_REPORT_TRADE, data);
    public void gotoScoutClassic() => KivNetAPI.ClassicScout(this, ProcessClassic, ProcessErrorClassic);
    public void ProcessClassic(JsonNode data) => SetLayerType(SCOUT_CLASSIC, data);

    public void GotoPremiumDraftLobby() => KivNetAPI.GetPremiumDraftLobby(this, ProcessPremiumDraftLobby, ProcessErrorPremiumDraft);

    /// <summary>Goes on with the pack that is being drafted, else lets one be chosen.</summary>
    public void ProcessPremiumDraftLobby(JsonNode data)
    {
        var draft = new PremiumDraft(data);
        if (draft.teamDraft is not { } pack)
        {
            ProcessPremiumDraftPackSelectLayer(data);
            return;
        }
        PremiumDraftCardSelectLayer._bDraftPackOpened = PremiumDraftCardSelectLayer._bBackButtonLayerForceEdit = true;
        PremiumDraftCardSelectLayer._premiumDraft = draft;
        KivNetAPI.GetPremiumDraftPrevResult(this, pack.draftId, pack.packCode, ProcessPremiumDraftCardSelectLayer, ProcessErrorPremiumDraft);
    }

    public void ProcessPremiumDraftPackSelectLayer(JsonNode data) => SetLayerType(PREMIUMDRAFT_PACK_SELECT_LAYER, data);
    public void ProcessPremiumDraftCardSelectLayer(JsonNode data) => SetLayerType(PREMIUMDRAFT_CARD_SELECT_LAYER, data);

    // ---- growth and missions

    public void processTraining(JsonNode data)
    {
        SetRoster(JsonUtils.GetNode(data, "roster"));
        SetLayerType(TRAINING, data);
    }

    public void ProcessPlayerAdvanceMain(JsonNode data) => SetLayerType(ADVANCE_MAIN_LAYER, data);
    public void processRecordExchange(JsonNode data) => SetLayerType(RECORDEXCHAGE_MAIN_LAYER, data);
    public void ProcessRecordExchangeNegotiation(JsonNode data) => SetLayerType(RECORDEXCHAGE_MAIN_LAYER, data);
    public void ProcessMissionTotal(JsonNode data) => SetLayerType(MISSION_TOTAL, data);
    public void ProcessMissionAttendance(JsonNode data) => SetLayerType(MISSION_ATTENDANCE, data);
    public void ProcessMissionAchievement(JsonNode data) => SetLayerType(MISSION_ACHIEVEMENT, data);
    public void processMission(JsonNode data) => ChangeClanView(data, false);

    // ---- records and albums, which share the place of their last answer

    public void ChangeTotalMainView() => KivNetAPI.GetPreviewScoutAlbumCollecting(this, GameConstant.previewYear, ProcessTotalRankingLayer);

    public void ProcessTotalRankingLayer(JsonNode data)
    {
        SetLayerType(TOTAL_MAINMENU, data);
        TrackingManager.Instance.TrackEvent(TrackingManager.TRACKNAME.MAIN_BOOKS, 0);
    }

    public void processTotalRank(JsonNode data)
    {
        if (new TotalrankMainInfo(data).teams.Count == 0) KivUtils.CreateCommonOkPopup(LOCALIZINGID.CL_commonPop_LadderMainLayer_003, null, false);
        else OpenRecords(TOTALRANKMAIN, data);
    }

    public void ProcessSeasonRank(JsonNode data) => OpenRecords(TOTAL_RANKING_SEASON, data);
    public void ProcessChampRank(JsonNode data) => OpenRecords(TOTALRANKCHAMP, data);
    public void processPlayerAlbum(JsonNode data) => OpenRecords(PLAYERALBUM, data);
    public void processWish(JsonNode data) => OpenRecords(PLAYERALBUMWISH, data);
    public void processSkillBook(JsonNode data) => OpenRecords(SKILLALBUM, data);
    public void processSeasonPlayerAlbum(JsonNode data) => OpenRecords(SEASON_PLAYERALBUM, data);
    public void processAchievement(JsonNode data) => OpenRecords(ACHIEVEMENT, data);
    public void processBadgeAlbum(JsonNode data) => OpenRecords(BADGE_ALBUM, data);
    public void processClassicPlayerAlbum(JsonNode data) => OpenRecords(CLASSIC_PLAYERALBUM, data);
    public void processWishClassic(JsonNode data) => SetLayerType(CLASSIC_WISH, data);

    internal void OpenSkillBook(JsonNode data, SkillBookLayer.SkillCategory category, string? skill) =>
        Open<SkillBookLayer>(SKILLALBUM, null, screen => screen.SetInfo(data, category, skill));

    void OpenRecords(LAYER_TYPE layerType, JsonNode data)
    {
        GameData.Instance.CurrentTotalRankData = data;
        SetLayerType(layerType, data);
    }

    // ---- profiles

    public void ProcessGetRosterEvents(JsonNode data)
    {
        KeepRosterEvents(data);
        if (playerProfileParam is { } param) _PlayerProfile(param);
    }

    /// <summary>The profile screen reads sales from there.</summary>
    internal static void KeepRosterEvents(JsonNode data)
    {
        var kept = new ParamsForLayer { DicObj = { ["RosterEvent"] = new RosterEvents(data) } };
        StackContext2.Instance.DelParam(ROSTER, typeof(ParamsForLayer));
        StackContext2.Instance.PushParam(ROSTER, kept);
    }

    /// <summary>Opens the profile of a starter out of a new line-up.</summary>
    public void _PlayerProfile(OffManager.Parameter param)
    {
        if (param.intParameter == 0) return;
        SetRoster(param.jsonDataParameter);
        var roster = GameContext.Instance.GetRoster();
        if (!roster.startings.Exists(s => s.playerId == param.intParameter) || roster.GetPlayer(param.intParameter) is not { } player) return;
        StackContext2.Instance.PushParam(ROSTER, PlayerCategory.PLAYER_CATEGORY_FIELDER);
        StackContext2.Instance.PushParam(PLAYER_PROFILE, player);
        OpenProfile(player, LinkController.playerCategory);
    }

    internal void OpenPlayerList(PlayerCategory playerCategory) => Open<PlayerListLayer>(PLAYER_LIST, null, screen => screen.SetInfo(playerCategory));

    internal void OpenProfile(TeamPlayer player, PlayerCategory playerCategory, string? tab = null) => Open<PlayerProfileLayer>(PLAYER_PROFILE, null, screen =>
    {
        StackContext2.Instance.PushParam(PLAYER_PROFILE, player);
        screen.SetInfo(player, true);
        if (tab is not null) screen.m_radioTab.PressedButtonKey = tab;
        screen.PlayerCategory = playerCategory;
    });
}
