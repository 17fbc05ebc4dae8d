namespace Game;

// The template of each LAYER_TYPE, in the order of its numbers.
public sealed partial class UILobby
{
    static readonly string[] m_arrUiPrefabName =
    [
        // 0
        "test none", "layer_change_helper_use", "CiLayer", "CiLayer_android", "LoginLayer", "TitleLoadingLayer", "TestLoginLayer",
        "FoundTeamSelectLayer", "CorePlayerSelectLayer", "CorePlayerSelectLayer",
        // 10
        "RegisterLineUpLayerFielder", "RegisterLineUpLayerPitcher", "MainLayer", "LeagueMainLayer", "LeaguePostseasonLayer",
        "LeagueScheduleLayer", "LeagueScheduleLayer", "NewsLayer", "NewsLayer", "LeagueGameLoadingLayer",
        // 20
        "PlayerRankLayer", "RosterLayer2", "OtherTeamRosterLayer", "OtherTeamRosterLayer", "OtherTeamRosterLayer", "OtherTeamRosterLayer",
        "OtherTeamRosterLayer", "PlayerProfileLayer", "TitleHolderLayer", "LeagueResultLayer",
        // 30
        "LeagueStartLayer", "PostSeasonLayer", "PostSeasonLayer", "ChampionLayer", "PlayerChangeLayer", "ClassicModeSelectLayer",
        "ClassicSeriesSelectLayer", "ClassicMatchReadyLayer", "KeyPlayerLayer", "ClassicGameLodingLayer",
        // 40
        "PlayerListLayer", "TeamStrategyLayer", "LadderJoinLayer", "LadderMainLayer", "LadderMainLayer_ver2", "LadderLeaderboardLayer",
        "LadderStartingPitcherLayer", "LadderGameLoadingLayer", "TeamInfoLayer", "OtherTeamInfoLayer",
        // 50
        "OtherTeamInfoLayer", "OtherTeamInfoLayer", "OtherTeamInfoLayer", "OtherTeamInfoLayer", "ShopMainLayer", "ShopCashLayer",
        "ShopMileageLayer", "ShopEquipLayer", "ShopBadgeLayer", "ShopTeamLayer",
        // 60
        "ShopPackageProductLayer", "ShopExcitingZoneLayer", "TournamentApplyLayer", "TournamentRoundLayer", "TournamentFinalLayer",
        "TournamentResultLayer", "GameLoadingLayer", "FriendMainLayer", "FriendInviteLayer", "FriendSendReqLayer",
        // 70
        "FriendRecieveLayer", "FriendAddLayer", "FriendListLayer", "FriendLeagueListLayer", "FriendLeagueCreateLayer",
        "FriendLeagueReadyLayer", "FriendLeagueMainLayer", "FriendLeagueScheduleLayer", "FriendLeagueResultLayer", "ScoutMainLayer",
        // 80
        "ScoutReportNormalLayer", "ScoutReportSpecialLayer", "PostingLayer", "TradeLayer", "ScoutClassicMainLayer",
        "TotalRankingMainMenuLayer", "TotalRankingMainLayer", "TotalRankingSeasonLayer", "TotalRankingChampLayer", "AchievementLayer",
        // 90
        "PlayerAlbumLayer", "PlayerAlbumWishLayer", "SkillBookLayer", "SeasonPlayerAlbumLayer", "TrainingLayer", "GameLoadingLayer",
        "LiveTotalLayer", "LiveResultLayer", "ResultLayer", "LeaguePlayerExpListLayer",
        // 100
        "MissionTotalLayer", "MissionAchievementLayer", "MissionAttendanceLayer", "BadgeAlbumLayer", "ClanInfoMainLayer",
        "ClanDetailInfoLayer", "ClanManagementLayer", "ClanManagementLayer", "ClanManagementLayer", "ClanManagementSubLayer",
        // 110
        "ClanManagementSubLayer", "ClanMatchLeaderboardLayer", "ClanStadiumLeaderboardLayer", "OtherClanInfoLayer", "ClanShopLayer",
        "ClanTeasingLayer", "ClanInitialLayer", "ClanMainLayer", "ClanCreateLayer", "ClanjoinLayer",
        // 120
        "ClanApplyStatusLayer", "ClanImpossibleMatchLayer", "ClanMatchClosedLayer", "ClanMatchClosedLayer", "ClanMatchLayer",
        "ClanMatchUpAttackLayer", "ClanMatchUpDefenceLayer", "ClanMatchClosedLayer", "CVCRosterLayer", "LiveEventDailyChargeLayer",
        // 130
        "LiveEventSpecialChallengeLayer", "DailyPickMainLayer", "DailyPickImpossibleLayer", "DailyPickWTeamChoiceLayer",
        "DailyPickPTeamChoiceLayer", "DailyPickPRecordChoiceLayer", "DailyPickPPlayerChoiceLayer", "DailyPickDPShopLayer",
        "DailyPickRankLayer", "PremiumDraftPackSelectLayer",
        // 140
        "PremiumDraftCardSelectLayer", "PlayerAdvanceMainLayer", "PlayerAdvanceSelectLayer", "RecordExchangeLayer",
        "ClassicPlayerAlbumLayer", "ClassicAlbumWishLayer",
    ];

    public static string GetUIPrefabName(LAYER_TYPE layerType) => m_arrUiPrefabName[(int)layerType];
}
