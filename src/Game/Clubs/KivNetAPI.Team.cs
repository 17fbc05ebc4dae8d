namespace Game;

// The club, its items, its post box and its attendance.
public static partial class KivNetAPI
{
    public static void GetTeamInfo(Component? handler, SuccessCallback? success) => Get("/teams/@me", handler, success);

    public static void GetTeamInfo(Component? handler, int teamId, SuccessCallback? success) => Get($"/teams/{teamId}", handler, success);

    public static void GetTeamInfo(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error) =>
        Get($"/teams/{teamId}", handler, success, error);

    public static void SetCorePlayer(Component? handler, int category, int playerId, SuccessCallback? success) =>
        Post("/teams/@me/corePlayer", new() { { "category", category }, { "playerId", playerId } }, handler, success);

    public static void GetMainInfo(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/main", handler, success, error);

    public static void GetTeamNameChangeInfo(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/teams/@me/teamName", handler, success, error);

    public static void ChangeTeamName(Component? handler, string teamName, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/teams/@me/teamName", new() { { "teamName", teamName } }, handler, success, error);

    public static void ChangeGreeting(Component? handler, string greeting, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/teams/@me/greeting", new() { { "greeting", greeting } }, handler, success, error);

    public static void GetFeeds(Component? handler, SuccessCallback? success) => Get("/feeds", handler, success);

    public static void ReplyFeed(Component? handler, SuccessCallback? success, ErrorCallback? error, int feedNo, int replyNo) =>
        Post($"/feeds/{feedNo}/reply/{replyNo}", handler, success, error);

    public static void ReplyFeed(Component? handler, SuccessCallback? success, ErrorCallback? error, int feedNo, int replyNo, string replyStr) =>
        Post($"/feeds/{feedNo}/reply/{replyNo}", new() { { "replyStr", replyStr } }, handler, success, error);

    public static void SaveBadge(Component? handler, string badgeCode, SuccessCallback? success) =>
        Post("/teams/@me/badge", new() { { "badgeCode", badgeCode } }, handler, success);

    public static void GetItemCount(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/teams/@me/inventory", handler, success, error);

    public static void UseItem(Component? handler, SuccessCallback? success, ErrorCallback? error, string itemAttrCode) =>
        Post($"/teams/@me/inventory/{itemAttrCode}", handler, success, error);

    public static void AutoUseItem(Component? handler, string itemAttrCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/teams/@me/inventory/{itemAttrCode}", new() { { "tag", "AUTO" } }, handler, success, error);

    public static void GetCashDetail(Component? handler, SuccessCallback? success) => Get("/teams/@me/cash", handler, success);

    public static void GetCorePlayers(Component? handler, string teamCode, SuccessCallback? success) =>
        Get($"/corePlayers/{teamCode}?language={Language}", handler, success);

    public static void GetPostBox(Component? handler, SuccessCallback? success) => Get("/mailBox", handler, success);

    public static void ReceiveGift(Component? handler, int teamGiftId, string option, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/gifts/{teamGiftId}", new() { { "teamGiftId", teamGiftId }, { "option", option } }, handler, success, error);

    public static void RecvPostBoxReward(Component? handler, int teamMailId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/mailBox/{teamMailId}", handler, success, error);

    public static void RecvAllPostBoxReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/mailBox/@all", handler, success, error);

    public static void ReceiveAllGifts(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/gifts/@all", handler, success, error);

    public static void ReceiveNuAttendanceReward(Component? handler, SuccessCallback? success) => Post("/attendance/reward/nu", handler, success);

    public static void ReceiveRuAttendanceReward(Component? handler, SuccessCallback? success) => Post("/attendance/reward/ru", handler, success);

    public static void ReceiveAttendanceReward(Component? handler, SuccessCallback? success) => Post("/attendance/reward", handler, success);

    public static void GetInfoSpecialAttendances(Component? handler, SuccessCallback? success) => Get("/specialAttendances", handler, success);

    public static void GetRewardSpecialAttendances(Component? handler, int attendanceID, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/specialAttendances/{attendanceID}", handler, success, error);

    public static void GetEnergyInfo(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/teams/@me/refill/energy", handler, success, error);

    public static void GetTicketInfo(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/teams/@me/refill/ticket", handler, success, error);

    public static void GetPeriodItems(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/periodItems", handler, success, error);

    public static void ActivePeriodItem(Component? handler, string itemAttrCode, bool isActive, SuccessCallback? success, ErrorCallback? error = null)
    {
        if (!isActive) StatusBar.GetPeriodItems?.SetPauseServerTime(GameData.Instance.ServerTime);
        Post($"/periodItems/{itemAttrCode}/active", new() { { "active", isActive } }, handler, success, error);
    }

    public static void RequestEnergyTime(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/teams/@me/fever", handler, success, error);

    public static Task GetTokenInventory(Component? handler, SuccessCallback? success) => GetAsync("/tokenInventory", handler, success);
}
