namespace Game;

// Card packs, live previews and classic packs.
public static partial class KivNetAPI
{
    public static void PreviewScout(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/previewScout", handler, success, error);

    public static void ClassicScout(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/classicPacks", handler, success, error);

    public static void ClassicScoutPackInfo(Component? handler, string playerPackCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/classicPacks/{playerPackCode}", handler, success, error);

    public static void ClassicScoutPackBuyRequest(Component? handler, string playerPackCode, int playerCount,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/classicPacks/{playerPackCode}", new() { { "playerCount", playerCount } }, handler, success, error);

    public static void GetScoutCardPackMain(Component? handler, SuccessCallback? success) => Get("/cardPack", handler, success);

    public static void GetScoutCardPackPlayerList(Component? handler, string itemAttrCode, SuccessCallback? success) =>
        Get($"/cardPack/packs/{itemAttrCode}/players", handler, success);

    public static void RecvScoutMileageReward(Component? handler, SuccessCallback? success) => Post("/cardPack/mileage", handler, success);
}
