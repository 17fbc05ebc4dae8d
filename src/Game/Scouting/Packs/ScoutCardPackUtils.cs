namespace Game;

/// <summary>The rules that the screens of card packs share.</summary>
public static class ScoutCardPackUtils
{
    public enum CATEGORY_TYPE { CARDPACK_RECOMMEND, CARDPACK_SPECIAL, CARDPACK_ALLSTAR, CARDPACK_CLASSIC, CARDPACK_LIVE }
    /// <summary>A kind of pack that is free now.</summary>
    public enum TOKEN_TYPE { CLASSIC, RECOMMEND, NONE }

    public const string CARDPACK_CATEGORY_PARAM_KEY = "CARDPACK_CATEGORY", CARDPACK_MILEAGE_PARAM_KEY = "MILEAGE_INFO";
    internal const string Classic = "PACK_PLAYER_C_", ClassicPitchers = Classic + "BP", Live = "PACK_PLAYER_P_";
    const string ClubPicture = "cardPack_team", LivePicture = "cardPack_live", AllStarPicture = "cardPack_asg", League = "PACK_LEAGUE_", Club = "PACK_TEAM_", AllStar = "PACK_AS_",
        AllMonsters = "PACK_ALL_MONSTER", Stars = "PACK_PLAYER_M_STAR";
    internal const string All = "PACK_ALL", Tutorial = "PACK_TUTORIAL", Ultimate = "PACK_ULTIMATE";
    /// <summary>Told when no more of a pack can be bought.</summary>
    internal const string SoldOut = "cannotBuyCardpackPopup_001";
    static readonly string[] freeTokens = ["PACK_ALL_TOKEN", "PACK_LEAGUE_AL", "PACK_LEAGUE_NL"];

    static long Now => GameData.Instance.ServerTime;
    static TokenInventory? Tokens => GameContext.Instance.TokenInventory;

    /// <summary>The case of the widgets that show a price.</summary>
    public static string ComputePaymentTypeCaseString(PaymentType type) => type switch
    {
        PaymentType.PAYMENT_TYPE_AP => "ap",
        PaymentType.PAYMENT_TYPE_CASH => "cash",
        PaymentType.PAYMENT_TYPE_FREE => "free",
        PaymentType.PAYMENT_TYPE_ITEM => "item",
        _ => "",
    };

    /// <summary>What a pack's picture is dressed for: a club, a league, a position …</summary>
    public static string GetCardPackCode(string code) =>
        code.Contains(Classic) ? code.Replace(Classic, "")
        : code is AllMonsters or Stars ? code
        : code.Contains(All) || code.Contains(Tutorial) ? All
        : code.Contains(League) ? code.Replace(League, "")
        : code.Contains(Club) ? code.Replace(Club, "")
        : code.Contains(Live) ? code.Replace("PACK_PLAYER_", "")
        : code;

    /// <summary>Whether the pack shows more than its kind: the colours and crest of a club, a year or positions.</summary>
    public static bool IsDressed(string code) => GetPictureName(GetCardPackCode(code)) is ClubPicture or LivePicture or AllStarPicture;

    /// <summary>The template that draws the pack of such a short code.</summary>
    public static string GetPictureName(string cardPackCode) => cardPackCode switch
    {
        "AL" or "NL" => "cardPack_alnl",
        All => "cardPack_all",
        AllMonsters => "cardPack_allMonster",
        Stars => "cardPack_popularMonster",
        Ultimate => "cardPack_allUltimate",
        _ when GameContext.Instance.CardPackColor is var colours && colours != null && colours.GetColorList(cardPackCode) is not null => ClubPicture,
        _ when cardPackCode.StartsWith("P_") => LivePicture,
        _ when cardPackCode.Contains(AllStar) => AllStarPicture,
        _ => "cardPack_classic_" + cardPackCode,
    };

    /// <summary>The plain picture of a pack, for shows that tear it open.</summary>
    public static string GetSpriteName(string code) => "item/pack-" + GetCardPackCode(code) switch
    {
        _ when code == Tutorial => "starter",
        "AL" => "aurora", "NL" => "nocturne", All => "all", AllMonsters => "monster", Stars => "star", Ultimate => "ultimate",
        _ when code == ClassicPitchers => "classic-pitch",
        _ when code.Contains(Classic) => "classic-bat",
        _ when code.Contains(Live) => "live",
        _ when code.Contains(AllStar) => "allstar",
        _ => "team",
    };

    /// <summary>The free offer while it can be taken, else the smallest of the others.</summary>
    public static ScoutCardPackInfo? ComputeDisplayScoutCardPackInfo(ScoutCardPackInfoPack pack) =>
        pack.GetFreePack() is { } free && IsFreeBuyableCardPack(free) ? free : pack.GetItems().FirstOrDefault(o => !o.IsFree);

    /// <summary>Unknown categories come last.</summary>
    public static int SortCardPackCategory(string a, string b) => Order(a).CompareTo(Order(b));
    static int Order(string category) => Enum.TryParse(category, out CATEGORY_TYPE type) ? (int)type : int.MaxValue;

    /// <summary>How often the rare cards are in a pack, for servers that don't tell. A day with more monsters raises only the small numbers.</summary>
    public static List<PackOdds> UsualOdds(ScoutCardPackInfoPack pack)
    {
        int times = pack.GetMonsterEvent() is { } more ? KivUtils.ChangeMultiplyFromPercent(more.monsterProbRatio) : 1;
        var (ultimate, monster) = pack.itemAttrCode switch
        {
            All => (0, times),
            AllMonsters or Stars => (0, 100),
            Ultimate => (10, 90),
            var code when code.Contains(League) => (0, 3 * times),
            var code when code.Contains(AllStar) => (0, 100),
            var code when code.Contains(Club) => (.1, 5 * times),
            _ => (0, 0),
        };
        return new List<PackOdds> { new(PlayerType.ULTIMATE, ultimate), new(PlayerType.MONSTER, monster) }.FindAll(o => o.prob > 0);
    }

    // ---- free packs

    public static bool IsFreeBuyableCardPack(ScoutCardPackInfo offer) => GetFreeTokenEndDate(offer.freeTokenCode) is var end && (end == 0 || Now >= end);
    public static long GetFreeTokenEndDate(string tokenCode) => (long)(Tokens?.GetToken(tokenCode)?.GetTokenEndTime() ?? 0);
    /// <summary>When the pack is free again; 0 if it is, or never will be.</summary>
    public static long GetFreeCardPackEndDate(ScoutCardPackInfoPack pack) => pack.GetFreePack() is { } free && !IsFreeBuyableCardPack(free) ? GetFreeTokenEndDate(free.freeTokenCode) : 0;

    static bool IsBuyableFreeToken(string prefix) => Tokens?.GetTokenContainTokenCode(prefix) is not { } token || (long)token.GetTokenEndTime() < Now;

    public static TOKEN_TYPE GetBuyableTokenTypeAtPriority() =>
        IsBuyableFreeToken(Classic) ? TOKEN_TYPE.CLASSIC : Array.Exists(freeTokens, IsBuyableFreeToken) ? TOKEN_TYPE.RECOMMEND : TOKEN_TYPE.NONE;

    /// <summary>When the next pack is free; -1 if one is now. Other tokens don't count.</summary>
    public static long GetFreeTypeTokenMinTime() => GetBuyableTokenTypeAtPriority() != TOKEN_TYPE.NONE ? -1
        : freeTokens.Append(Classic).Select(c => (long)Tokens!.GetTokenContainTokenCode(c)!.GetTokenEndTime()).Min();

    /// <summary>For the missions a pack is a pack, wherever it was bought.</summary>
    public static void CountPurchase(string code)
    {
        foreach (var action in new[] { ActionCode.CARDPACK_BUY, GetBuyAction(code) }) GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(action));
    }

    /// <summary>Packs out of a reward count as well; the server has done it.</summary>
    public static void FollowGifts()
    {
        GuideMissionManager.Instance.Follow(ActionCode.CARDPACK_BUY);
        NuMissionManager.Instance.Follow(ActionCode.CARDPACK_BUY);
    }

    static ActionCode GetBuyAction(string code) =>
        code.Contains(Classic) ? ActionCode.CLASSIC_CARDPACK_BUY : code.Contains(All) ? ActionCode.ALL_CARDPACK_BUY
        : code.Contains(League + "AL") ? ActionCode.AL_CARDPACK_BUY : code.Contains(League + "NL") ? ActionCode.NL_CARDPACK_BUY : ActionCode.NONE;
}
