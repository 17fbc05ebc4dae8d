namespace Game;

/// <summary>Where screens report what the player does. Nothing of it leaves the machine.</summary>
public sealed class TrackingManager : SingletonBehaviour<TrackingManager>
{
    /// <summary>A category, then the name of the event.</summary>
    public enum TRACKNAME
    {
        MAIN_LEAGUE, MAIN_LADDER, MAIN_CLUB, MAIN_RECRUIT, MAIN_TEAM, MAIN_SHOP, MAIN_FRIENDS, MAIN_BOOKS, MAIN_MISSION, MAIN_PROMOTION, MAIN_COMBINE,
        MAIN_RECOMMEND_ITEMS, MAIN_LIVE_EVENT, MAIN_TOURNAMENT_DAILY_PICK, MAIN_OPTION, MAIN_EVENT, MAIN_INBOX, MAIN_MAIN_AP, MAIN_MAIN_CASH, STORE_STORE_B_RECOMMEND,
        STORE_STORE_B_DAILY1, STORE_STORE_B_DAILY2, STORE_STORE_B_REBUILDING, STORE_STORE_B_DYNASTY_B, STORE_STORE_B_DYNASTY, STORE_STORE_B_MSHOP,
        STORE_STORE_B_NEW_REBUILDING, STORE_STORE_B_PLAYER_SCOUT, STORE_STORE_B_PLAYER_POWER_UP, STORE_STORE_B_SKILL_CHANGE, STORE_STORE_CASH, STORE_M_SHOP,
        STORE_EQUIPMENT, STORE_BADGE, STORE_TEAM_AP, RECRUIT_CLASSIC_B, RECRUIT_LIVEPAYER_B, RECRUIT_DRAFT_B, RECRUIT_FA_MARKET, RECRUIT_SCOUT, RECRUIT_SPECIAL_SCOUT,
        RECRUIT_TRADE, RECRUIT_LIVE_LIVE_BOOK, RECRUIT_FA_RECORD, RECRUIT_NORMAL_SCOUT_SET, RECRUIT_NORMAL_SCOUT_LIST, RECRUIT_SPECTIAL_SCOUT_SET,
        RECRUIT_SPECIAL_SCOUT_LIST, RECRUIT_SPECIAL_SCOUT_Mileage_Stage_popup, RECRUIT_TRADE_OPTION, TEAM_TEAM, TEAM_INVENTORY, TEAM_RECORD, TEAM_BADGE, TEAM_ROSTER,
        TEAM_TRAINING, TEAM_FA_NEGOTIATION, ROSTER_FIELDER, ROSTER_PITCHER, ROSTER_EQUIPMENT, ROSTER_GAME_PLAN, ROSTER_ALL_PLAYERS, ROSTER_AUTO_SET, ROSTER_SAVE_LOAD,
        ROSTER_RANK, LEAGUE_ROSTER, LEAGUE_SCHEDULE, LEAGUE_STATS, LEAGUE_GM_ROOM, LADDER_ROSTER, LADDER_LADDER_RANK, LADDER_LADDER_RANK_WEEKLY_RANK,
        LADDER_LADDER_RANK_FORMER_1ST_PLACE, LADDER_SEASON_GRADE, LADDER_SEASON_GRADE_SEASON_RANK, LADDER_SEASON_GRADE_FORMER_1ST_PLACE, LADDER_REWARD_INFO,
        LADDER_POINT_INFO, LADDER_TOP10, LADDER_RECENT, LADDER_DEFENSE, CLUB_CLUB_HOUSE, CLUB_CLUB_HOUSE_CLUB_INFO, CLUB_CLUB_HOUSE_PARTICIPATION_POPUP, CLUB_CLUB_SHOP,
        CLUB_CLUB_SHOP_SCOUT, CLUB_CLUB_SHOP_ITEM, CLUB_CVC, CLUB_CVC_SUBMITTED, CLUB_CVC_SUMMARY, CLUB_CVC_PROGRESS_STATUS, CLUB_CVC_MY_TEAM_LIST,
        CLUB_CVC_OTHER_TEAM_LIST, CLUB_RANK, CLUB_RANK_TROPHY, CLUB_RANK_TROPHY_ALL, CLUB_RANK_TROPHY_AL_EAST, CLUB_RANK_TROPHY_AL_CENTRAL, CLUB_RANK_TROPHY_AL_WEST,
        CLUB_RANK_TROPHY_NL_EAST, CLUB_RANK_TROPHY_NL_CENTRAL, CLUB_RANK_TROPHY_NL_WEST, CLUB_CREATE, CLUB_JOIN, CLUB_JOIN_VISIT, CLUB_JOIN_INSTANTLY_JOIN_CLUB,
        CLUB_JOIN_RECOMMENDATIONS, CLUB_JOIN_REQUEST_STATUS,
    }

    public static new TrackingManager Instance => GetOrCreateInstance();

    // The first one stays.
    protected override void OnCreate()
    {
        if (IsSecond) Node.IsKept = true; else base.OnCreate();
    }

    public static string GetCategory(TRACKNAME eTrackName) => $"{eTrackName}".Split('_', 2)[0];
    public static string GetName(TRACKNAME eTrackName) => $"{eTrackName}".Split('_', 2)[1];

    public void TrackEvent(TRACKNAME eTrackName, long value) { }
    public void TrackEvent(string name, long value) { }
    public void TrackEvent(string category, string name, long value) { }
    public void TrackEvent(string category, string name, string parameter1, string parameter2, long value) { }
    public void TrackEvent(string category, string name, string parameter1, string parameter2, string value1Name, long value1, string value2Name, long value2, string value3Name, long value3) { }
    public void TrackPurchase(string productId, string currencyCode, double productPrice, string campaignId) { }
    public void TrackPurchaseInAppleAppStore(string productId, string currencyCode, double productPrice, string transactionId, string campaignId) { }
    public void TrackPurchaseInGooglePlayStore(string skuDetails, string purchaseData, string dataSignature, string campaignId) { }
    public void TrackEventShopBanner(string strProductAttrCode) { }
}
