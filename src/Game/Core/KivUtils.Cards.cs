using System.Globalization;

namespace Game;

// Kinds of cards and codes of items, as the server, the colours and the pictures call them.
public sealed partial class KivUtils
{
    /// <summary>The kind behind the letter of a record; an unknown letter means a normal card.</summary>
    public static PlayerType GetPlayerType(string letter) => letter switch
    {
        "J" => PlayerType.SEASON,
        "S" => PlayerType.SPECIAL,
        "M" => PlayerType.MONSTER,
        "P" => PlayerType.PREVIEW,
        "A" => PlayerType.FRANCHISE,
        "F" => PlayerType.FA,
        "C" => PlayerType.CLASSIC,
        "U" => PlayerType.ULTIMATE,
        "V" => PlayerType.ULTIMATE_FA,
        _ => PlayerType.NORMAL,
    };

    public static int GetPlayerTypeColorIndex(PlayerType type) => type switch
    {
        PlayerType.SEASON => 1,
        PlayerType.SPECIAL => 2,
        PlayerType.MONSTER => 3,
        PlayerType.PREVIEW => 4,
        PlayerType.FRANCHISE => 5,
        PlayerType.FA => 6,
        PlayerType.CLASSIC => 7,
        PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA => 8,
        _ => 0,
    };

    public static string GetPlayerCardBGName(PlayerType type) => type switch
    {
        PlayerType.NORMAL => "normal",
        PlayerType.SEASON => "season",
        PlayerType.SPECIAL => "special",
        PlayerType.MONSTER => "monster",
        PlayerType.PREVIEW => "live",
        PlayerType.FRANCHISE => "franchise",
        PlayerType.ACE => "ace",
        PlayerType.LIVE => "liveCard",          // "live" is the preview's
        PlayerType.FA => "fa",
        PlayerType.CLASSIC => "classic",
        PlayerType.ULTIMATE => "ultimate",
        PlayerType.ULTIMATE_FA => "ultimate_FA",
        _ => "",
    };

    // ---- items

    public static bool IsCashItemAttrCode(string itemAttrCode) => itemAttrCode.Contains("cash_", StringComparison.OrdinalIgnoreCase);
    public static bool IsApItemAttrCode(string itemAttrCode) => itemAttrCode.Contains("ap_", StringComparison.OrdinalIgnoreCase);

    public static void GetNameAndImagePathFromItemAttrCode(string itemAttrCode, out string name, out string imgPath) =>
        (name, imgPath) = (MetaInfoItem.NameOf(itemAttrCode), $"itemAttr/{itemAttrCode}.png");

    // ---- all-star games

    /// <summary>Early years share one badge.</summary>
    public static string GetAllstarYear(int year, bool bCommonLogo) =>
        bCommonLogo && year < GameConstant.ALLSTAR_COMMON_BADGE_LIMIT_YEAR ? GameConstant.ALLSTAR_COMMON_BADGE_YEAR_CODE : year.ToString(CultureInfo.InvariantCulture);
    public static string GetAllstarTeamCode(string allstarYear, int year = 0, bool bCommonLogo = false) => "ASG" + allstarYear;

    // ---- albums

    /// <summary>Asks for the album with the filter that the player used last.</summary>
    public static void RequestPlayerAlbum(KivNetAPI.SuccessCallback success)
    {
        var store = KivUserDefault.Instance;
        var teamCode = store.GetStringForKey("paTeamCode");
        int year = store.GetIntForKey("paYear");
        bool isAL = store.GetBoolForKey("allstarAL");
        if (year == 0 || teamCode == "") KivNetAPI.GetPlayerAlbum(null, success);
        else if (isAL || store.GetBoolForKey("allstarNL")) KivNetAPI.GetAllstarPlayerAlbum(null, isAL ? "AL" : "NL", year, success);
        else KivNetAPI.GetPlayerAlbum(null, teamCode, year, store.GetBoolForKey("paTypeSeason"), success);
    }

    public static bool IsChargingUser() => GameContext.Instance.GetTeam().IsPurchase();

    /// <summary>Every order is as likely.</summary>
    public static void ShuffleList<T>(IList<T> list)
    {
        for (int i = 0; i < list.Count - 1; i++)
        {
            int j = Stage.Current.Random.Next(i, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
