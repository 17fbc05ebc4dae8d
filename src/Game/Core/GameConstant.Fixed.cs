namespace Game;

// What no server changes, and the look-ups.
public static partial class GameConstant
{
    public enum PotentialGrade { un, B = 2, A, S, SS, SSS = 7, R = 9, XR = 12 }

    public const int GAME_FPS = 40;

    public const int ALLSTAR_COMMON_BADGE_LIMIT_YEAR = 2008;
    public const string ALLSTAR_COMMON_BADGE_YEAR_CODE = "0000";

    public const string localPushTitle = "CL_Push_Title_001", localPushEnergyMsg = "CL_Push_Msg_001", localPushTicketMsg = "CL_Push_Msg_002",
        localPushSrMsg = "CL_Push_Msg_003", localPushTrainingMsg = "CL_Push_Msg_004", localPushTournamentMsg_Apply = "CL_Push_Msg_005",
        localPushTournamentMsg_Start = "CL_Push_Msg_006";

    public const string OVERALL_GRADE_UR = "UR", OVERALL_GRADE_XRPLUS = "XRPLUS", OVERALL_GRADE_XR = "XR", OVERALL_GRADE_SR = "SR",
        OVERALL_GRADE_R = "R", OVERALL_GRADE_SSS = "SSS", OVERALL_GRADE_SS = "SS", OVERALL_GRADE_S = "S", OVERALL_GRADE_A = "A",
        OVERALL_GRADE_B = "B", OVERALL_GRADE_C = "C", OVERALL_GRADE_D = "D", OVERALL_GRADE_E = "E";

    public const string PACKAGE_NEW_TEAM_PACK = "NEW_TEAM_PACK", PACKAGE_NEW_TEAM_PACK2 = "NEW_TEAM_PACK_2", PACKAGE_NEW_TEAM_PACK3 = "NEW_TEAM_PACK_3";
    public const string BANNER_LIMIT = "LIMIT";
    public const string TOKEN_BALL = "ADV_BALL_TOKEN", TOKEN_BAT = "ADV_BAT_TOKEN", TOKEN_GLOVE = "ADV_GLOVE_TOKEN",
        TOKEN_TROPHY = "ADV_TROPHY_TOKEN", TOKEN_ULITMATE = "ADV_ULTIMATE_TOKEN";
    public const string TUTORIAL_TAG01 = "TutorialFocus01", TUTORIAL_TAG02 = "TutorialFocus02";

    /// <summary>The record traits by their number.</summary>
    public static readonly string[] traitFielder =
        ["TH_AVG", "TH_HR", "TH_RBI", "TH_SB", "TH_OBP", "DONT_USED_1", "AS", "DONT_USED_2", "AD_MVP_F", "AD_ROY_F", "DONT_USED_3", "AD_GG", "AD_SS"];
    public static readonly string[] traitPitcher =
        ["TH_ERA", "TH_K", "TH_W", "TH_INN", "TH_HLD", "TH_SV", "AS", "TH_GAMES", "AD_MVP_P", "AD_ROY_P", "AD_REL", "AD_GG", "AD_SS"];
    public static readonly IReadOnlyDictionary<int, string> dictTraitFielderByIdx = ByIdx(traitFielder), dictTraitPitcherByIdx = ByIdx(traitPitcher);
    public static readonly IReadOnlyDictionary<string, int> dictTraitFielderByKey = ByKey(traitFielder), dictTraitPitcherByKey = ByKey(traitPitcher);

    /// <summary>Whether the reset of a scouting report still asks first.</summary>
    public static bool isResetReportPopupCreate { get => All.isResetReportPopupCreate; set => All.isResetReportPopupCreate = value; }

    /// <summary>The ticket that was last spent on a report, in words; empty before the first.</summary>
    public static string AgreedReportTicket { get => All.agreedReportTicket; set => All.agreedReportTicket = value; }

    public static string GetOverallGrade(int overall) =>
        overall >= overallGradeUR ? OVERALL_GRADE_UR
        : overall >= overallGradeXRPlus ? OVERALL_GRADE_XRPLUS
        : overall >= overallGradeXR ? OVERALL_GRADE_XR
        : overall >= overallGradeSR ? OVERALL_GRADE_SR
        : overall >= overallGradeR ? OVERALL_GRADE_R
        : overall >= overallGradeSSS ? OVERALL_GRADE_SSS
        : overall >= overallGradeSS ? OVERALL_GRADE_SS
        : overall >= overallGradeS ? OVERALL_GRADE_S
        : overall >= overallGradeA ? OVERALL_GRADE_A
        : overall >= overallGradeB ? OVERALL_GRADE_B
        : overall >= overallGradeC ? OVERALL_GRADE_C
        : overall >= overallGradeD ? OVERALL_GRADE_D
        : OVERALL_GRADE_E;

    public static int GetUpgradeStat(PlayerType type) => type switch
    {
        PlayerType.NORMAL => upgradeStatNormal,
        PlayerType.SEASON => upgradeStatSeason,
        PlayerType.SPECIAL => upgradeStatSpecial,
        PlayerType.MONSTER => upgradeStatMonster,
        PlayerType.PREVIEW => upgradeStatPreview,
        PlayerType.FRANCHISE => upgradeStatFranchise,
        PlayerType.ACE => upgradeStatAce,
        PlayerType.FA => upgradeStatFa,
        PlayerType.CLASSIC => upgradeStatClassic,
        PlayerType.ULTIMATE => upgradeStatUltimate,
        PlayerType.ULTIMATE_FA => upgradeStatUltimateFA,
        _ => 0,
    };

    public static int GetMaxBonusLevel(PlayerType type) => type switch
    {
        PlayerType.NORMAL => bonusMAXLVN,
        PlayerType.SEASON => bonusMAXLVJ,
        PlayerType.SPECIAL => bonusMAXLVS,
        PlayerType.MONSTER => bonusMAXLVM,
        PlayerType.PREVIEW => bonusMAXLVP,
        PlayerType.FRANCHISE or PlayerType.ACE => bonusMAXLVA,
        PlayerType.FA => bonusMAXLVF,
        PlayerType.CLASSIC => bonusMAXLVC,
        PlayerType.ULTIMATE => bonusMAXLVU,
        PlayerType.ULTIMATE_FA => bonusMAXLVV,
        _ => 0,
    };

    static Dictionary<int, string> ByIdx(string[] traits) => traits.Index().ToDictionary(t => t.Index, t => t.Item);
    static Dictionary<string, int> ByKey(string[] traits) => traits.Index().ToDictionary(t => t.Item, t => t.Index);
}
