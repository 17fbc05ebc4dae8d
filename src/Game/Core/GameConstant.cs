using System.Runtime.CompilerServices;

namespace Game;

/// <summary>The game's tuning values. Most come with each login; what stands here holds until then.</summary>
public static partial class GameConstant
{
    static ServerConstants All => Stage.Current.One<ServerConstants>();

    // A member that the server leaves out falls to nothing with Sent, and stays with Kept.
    static int Sent(int first = 0, [CallerMemberName] string key = "") => All.Sent(key, first);
    static int Kept(int first = 0, [CallerMemberName] string key = "") => All.Kept(key, first);

    /// <summary>Takes over the member "constants" of an answer.</summary>
    public static void Init(JsonNode? data) => All.Read(data);

    // ---- overall ratings
    public static int contactWeight => Sent();
    public static int powerWeight => Sent();
    public static int battingEyeWeight => Sent();
    public static int speedWeight => Sent();
    public static int dfWeight => Sent();
    public static int movementWeight => Sent();
    public static int controlWeight => Sent();
    public static int oslgWeight => Sent();
    public static int mtWeight => Sent();
    public static int staminaWeight => Sent();
    public static float weightScale => All.weightScale;
    public static int constDf => Sent();
    public static int feelingG2Overall => Sent();
    public static int feelingG1Overall => Sent();
    public static int feelingB1Overall => Sent();
    public static int feelingB2Overall => Sent();
    public static int feelingB3Overall => Sent();
    public static int tiredCritical => Sent();
    public static int tired => Sent();
    public static float injuryOverall => All.injuryOverall;
    public static int dfGradeXR => Sent();
    public static int dfGradeR => Sent();
    public static int dfGradeSSS => Sent();
    public static int dfGradeSS => Sent();
    public static int dfGradeS => Sent();
    public static int dfGradeA => Sent();
    public static int dfGradeB => Sent();
    public static int dfGradeC => Sent();
    public static int overallGradeUR => Kept(2500);
    public static int overallGradeXRPlus => Kept(2300);
    public static int overallGradeXR => Kept(2000);
    public static int overallGradeSR => Kept(1900);
    public static int overallGradeR => Kept(1800);
    public static int overallGradeSSS => Kept(1700);
    public static int overallGradeSS => Kept(1600);
    public static int overallGradeS => Kept(1500);
    public static int overallGradeA => Kept(1400);
    public static int overallGradeB => Kept(1300);
    public static int overallGradeC => Kept(1200);
    public static int overallGradeD => Kept(1100);
    public static int arenaMinOverall => 1500;

    // ---- rosters and clubs
    public static int maxRosterJokerFielder => Sent(2, "maxRosterJokerPlayerF");
    public static int maxRosterJokerPitcher => Sent(2, "maxRosterJokerPlayerP");
    public static int maxRosterMonsterPlayer => Sent(10);
    public static int maxRosterFaFielder => Sent(1, "maxRosterFaPlayerF");
    public static int maxRosterFaPitcher => Sent(1, "maxRosterFaPlayerP");
    public static int maxRosterPreviewPlayer => Sent(1);
    public static int maxRosterPreviewPlayerP => Sent(1);
    public static int maxRosterPreviewPlayerF => Sent(1);
    public static int maxRosterUltimatePlayer => Sent(10);
    public static int maxRoster => Kept(200);
    public static int maxFriend => Sent();
    public static int maxFriendRequest => Sent();
    public static int minTeamNameLength => Kept(2);
    public static int maxTeamNameLength => Kept(6);
    public static int finalGrade => Kept(99);
    public const int EXTEND_ROSTER_AMOUNT = 20;

    // ---- growth
    public static int upgradeStatNormal => Kept(1);
    public static int upgradeStatSeason => Kept(5);
    public static int upgradeStatSpecial => Kept(2);
    public static int upgradeStatAce => Kept(2);
    public static int upgradeStatMonster => Kept(3);
    public static int upgradeStatPreview => Kept(1);
    public static int upgradeStatFranchise => Kept(3, "upgradeStatAce");
    public static int upgradeStatFa => Kept(3);
    public static int upgradeStatClassic => 3;
    public static int upgradeStatLive => 3;
    public static int upgradeStatUltimate => Kept(3);
    public static int upgradeStatUltimateFA => 3;
    public static int maxUpgradeCnt => Sent(5);
    public static int maxPayUpgradeCnt => Sent(3);
    public static int maxStat => Sent();
    public static int minStat => Sent();
    public static int bonusMAXLVA => Kept(0, "bonusMaxLvA");
    public static int bonusMAXLVF => Kept(0, "bonusMaxLvF");
    public static int bonusMAXLVC => Kept(0, "bonusMaxLvC");
    public static int bonusMAXLVM => Kept(0, "bonusMaxLvM");
    public static int bonusMAXLVN => Kept(0, "bonusMaxLvN");
    public static int bonusMAXLVJ => Kept(0, "bonusMaxLvJ");
    public static int bonusMAXLVS => Kept(0, "bonusMaxLvS");
    public static int bonusMAXLVP => Kept(0, "bonusMaxLvP");
    public static int bonusMAXLVU => Kept(0, "bonusMaxLvU");
    public static int bonusMAXLVV => Kept(0, "bonusMaxLvV");
    public static int expBoosterMinGrade => Kept(7);
    public static int expBoosterCntForFielder => Kept(100);
    public static int expBoosterMaxCntForFielder => Kept(300);
    public static int expBoosterCntForSp => Kept(25);
    public static int expBoosterMaxCntForSp => Kept(75);
    public static int expBoosterCntForRcp => Kept(65);
    public static int expBoosterMaxCntForRcp => Kept(195);
    /// <summary>The grade's name by the number of its stats.</summary>
    public static Dictionary<int, string> potentialGradeInfos => All.potentialGradeInfos;
    public static Dictionary<int, string> potentialGradeInfos_ultimate => All.potentialGradeInfos_ultimate;
    /// <summary>By the stat's number.</summary>
    public static Dictionary<int, (int price, int prob)> potentialCostProbInfos => All.potentialCostProbInfos;
    public static Dictionary<int, (int price, int prob)> potentialCostProbInfos_ultimate => All.potentialCostProbInfos_ultimate;
    public static List<int> skillMileage => All.skillMileage;
    /// <summary>How often an instructor succeeds, in percent, by the upgrades that a card has.</summary>
    public static List<int> upgradeProbs => All.upgradeProbs;
    public static IReadOnlyList<int> skillChangeRewardMileages { get; } = [50, 100];
    /// <summary>What waits at such a mark.</summary>
    public static JsonNode? SkillGift(int mark) => JsonUtils.GetNode(JsonUtils.GetNode(All.Latest, "skillGifts"), $"{mark}");

    // ---- seasons, times and energy
    public static bool bPreviewPlayerExist => All.Latest is not { } data || JsonUtils.GetBool(data, "previewPlayerExist");
    public static int previewYear => Sent(2020);
    public static int previewStartYear => All.previewStartYear;
    public static int regularYear => Sent(2016);
    /// <summary>Milliseconds since 1970, as are the other dates.</summary>
    public static ulong ladderVer6StartDate => JsonUtils.GetULong(All.Latest, "ladderVer6StartDate");
    public static ulong clanShopPlayerRenewalOpenDate => JsonUtils.GetULong(All.Latest, "clanShopPlayerRenewalOpenDate");
    public const int LADDER_START_POINT = 1000;
    public static int ladderStartPoint => All.Latest is not { } data ? 0 : JsonUtils.IsEmpty(data, "ladderStartPoint") ? LADDER_START_POINT : Sent();
    public static int extendMaxEnergy => Kept(10);
    /// <summary>In seconds.</summary>
    public static int remainEnergyExtendTimeLimit => Kept(312000);
    public static int feverSeconds => Sent();
    public static int feverRefillHour => Sent();
    /// <summary>Refill items are offered while there is less energy.</summary>
    public const int NOT_ENOUGH_ENERGY_COUNT = 10;

    // ---- filters
    public static List<int> filterOveralls => All.filterOveralls;
    public static List<string> filterTeamCodes => All.filterTeamCodes;
    public static List<int> filterYears => All.filterYears;
    public static List<int> filterSeasonYear => All.filterSeasonYear;
    public static FamilyTeamCodes? familyTeamCodes => All.familyTeamCodes;
    public static FilterTeamYears? filterTeamYears => All.filterTeamYears;

    // ---- addresses
    public static string scoutPorbUrl => All.KeptText("scoutProbUrl");
    public static string skillProbUrl => All.KeptText("skillProbUrl");
    public static string upgradeProbUrl => All.KeptText("upgradeProbUrl");
    public static string policybUrl => All.KeptText("policyUrl");
    public static string trainingProbUrl => All.KeptText("trainingProbUrl");
    public static string liveProbUrl => All.KeptText("previewProbUrl");
    public static string korCommonProbUrl => All.KeptText("korCommonProbUrl");
    public static string? LineInviteUrl => All.Latest is { } data ? JsonUtils.GetString(data, "lineInviteUrl") : null;
    public static string? LineMsg => All.Latest is { } data ? JsonUtils.GetString(data, "lineMsg") : null;
    public static string? FbInviteUrl => null;
    public static string? FbName => null;
    public static string? FbImgUrl => null;
    public static string? FbMsg => null;
    /// <summary>The players' community page by language code.</summary>
    public static Dictionary<string, string> _communityUrlDic => All.communityUrls;
}
