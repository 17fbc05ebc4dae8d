namespace Game;

// The daily prediction game.
public static partial class KivNetAPI
{
    public static void GetDailyPickLobby(Component? handler, SuccessCallback? success) => Get("/live", handler, success);

    public static void GetDailyPickWMain(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/live/wtp", handler, success, error);

    /// <summary>Although it only gets, it sends a pick, which counts when the answer is lost, too.</summary>
    public static void DailyPickMPPredict(Component? handler, int gameNo, string teamCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Watch(() => Now.isClubOld = true, () => Get($"/live/wtp/bettings/{gameNo}/{teamCode}", handler, success, error));

    public static void DailyPickPredicts(Component? handler, string bettingPairs, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/live/wtp/bettings", new() { { "bettingPairs", bettingPairs } }, handler, success, error);

    public static void GetDailyPickMPResult(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/live/wtp", handler, success, error);

    public static void GetDailyPickPMain(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/live/prp", handler, success, error);

    public static void GetLiveRpPlayerList(Component? handler, int gameNo, string teamCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/live/prp/players/{gameNo}/{teamCode}", handler, success, error);

    public static void ResetDailyPickPPlayerList(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/live/prp/bettings/cancel", handler, success, error);

    public static void BetDailyPickPPlayerList(Component? handler, int gameNo, string teamCode, string bettings,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/live/prp/bettings/{gameNo}/{teamCode}", new() { { "bettings", bettings } }, handler, success, error);

    public static void GetDailyPickPResult(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/live/prp/bettings", handler, success, error);

    public static void GetDailyPickDPShop(Component? handler, SuccessCallback? success) => Get("/live/shop", handler, success);

    public static void BuyDPItem(Component? handler, int liveShopItemId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/live/shop/buy/{liveShopItemId}", handler, success, error);

    public static void GetDailyPickLeaderboard(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/live/leaderboards", handler, success, error);

    public static void GetDailyPickLeaderboard(Component? handler, string rankType, int page, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/live/leaderboards/{rankType}?page={page}", handler, success, error);

    public static void PostDailyPickLeaderboardReward(Component? handler, string rankType, SuccessCallback? success) =>
        Post($"/live/leaderboards/{rankType}/reward", handler, success);
}
