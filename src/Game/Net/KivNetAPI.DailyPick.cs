namespace Game;

// The daily prediction game.
public static partial class KivNetAPI
{
    /// <summary>GET /live</summary>
    public static void GetDailyPickLobby(Component? handler, SuccessCallback? success) => Get("/live", handler, success);

    /// <summary>GET /live/wtp</summary>
    public static void GetDailyPickWMain(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/live/wtp", handler, success, error);

    /// <summary>GET /live/wtp/bettings/{gameNo}/{teamCode}</summary>
    public static void DailyPickMPPredict(Component? handler, int gameNo, string teamCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/live/wtp/bettings/{gameNo}/{teamCode}", handler, success, error);

    /// <summary>POST /live/wtp/bettings</summary>
    public static void DailyPickPredicts(Component? handler, string bettingPairs, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/live/wtp/bettings", new() { { "bettingPairs", bettingPairs } }, handler, success, error);

    /// <summary>POST /live/wtp</summary>
    public static void GetDailyPickMPResult(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/live/wtp", handler, success, error);

    /// <summary>GET /live/prp</summary>
    public static void GetDailyPickPMain(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/live/prp", handler, success, error);

    /// <summary>GET /live/prp/players/{gameNo}/{teamCode}</summary>
    public static void GetLiveRpPlayerList(Component? handler, int gameNo, string teamCode, SuccessCallback? success) =>
        Get($"/live/prp/players/{gameNo}/{teamCode}", handler, success);

    /// <summary>POST /live/prp/bettings/cancel</summary>
    public static void ResetDailyPickPPlayerList(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/live/prp/bettings/cancel", handler, success, error);

    /// <summary>POST /live/prp/bettings/{gameNo}/{teamCode}</summary>
    public static void BetDailyPickPPlayerList(Component? handler, int gameNo, string teamCode, string bettings,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/live/prp/bettings/{gameNo}/{teamCode}", new() { { "bettings", bettings } }, handler, success, error);

    /// <summary>POST /live/prp/bettings</summary>
    public static void GetDailyPickPResult(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/live/prp/bettings", handler, success, error);

    /// <summary>GET /live/shop</summary>
    public static void GetDailyPickDPShop(Component? handler, SuccessCallback? success) => Get("/live/shop", handler, success);

    /// <summary>POST /live/shop/buy/{liveShopItemId}</summary>
    public static void BuyDPItem(Component? handler, int liveShopItemId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/live/shop/buy/{liveShopItemId}", handler, success, error);

    /// <summary>GET /live/leaderboards</summary>
    public static void GetDailyPickLeaderboard(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/live/leaderboards", handler, success, error);

    /// <summary>GET /live/leaderboards/{rankType}</summary>
    public static void GetDailyPickLeaderboard(Component? handler, string rankType, int page, SuccessCallback? success) =>
        Get($"/live/leaderboards/{rankType}?page={page}", handler, success);

    /// <summary>POST /live/leaderboards/{rankType}/reward</summary>
    public static void PostDailyPickLeaderboardReward(Component? handler, string rankType, SuccessCallback? success) =>
        Post($"/live/leaderboards/{rankType}/reward", handler, success);
}
