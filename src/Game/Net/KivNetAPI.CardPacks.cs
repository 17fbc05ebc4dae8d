namespace Game;

// Card packs, live previews and classic packs.
public static partial class KivNetAPI
{
    /// <summary>GET /previewScout</summary>
    public static void PreviewScout(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/previewScout", handler, success, error);

    /// <summary>GET /classicPacks</summary>
    public static void ClassicScout(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/classicPacks", handler, success, error);

    /// <summary>GET /classicPacks/{playerPackCode}</summary>
    public static void ClassicScoutPackInfo(Component? handler, string playerPackCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/classicPacks/{playerPackCode}", handler, success, error);

    /// <summary>POST /classicPacks/{playerPackCode}</summary>
    public static void ClassicScoutPackBuyRequest(Component? handler, string playerPackCode, int playerCount,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/classicPacks/{playerPackCode}", new() { { "playerCount", playerCount } }, handler, success, error);

    /// <summary>GET /cardPack</summary>
    public static void GetScoutCardPackMain(Component? handler, SuccessCallback? success) => Get("/cardPack", handler, success);

    /// <summary>GET /cardPack/packs/{itemAttrCode}/players</summary>
    public static void GetScoutCardPackPlayerList(Component? handler, string itemAttrCode, SuccessCallback? success) =>
        Get($"/cardPack/packs/{itemAttrCode}/players", handler, success);

    /// <summary>POST /cardPack/mileage</summary>
    public static void RecvScoutMileageReward(Component? handler, SuccessCallback? success) => Post("/cardPack/mileage", handler, success);
}
