namespace Game;

// The shop.
public static partial class KivNetAPI
{
    public static void GetShop(Component? handler, SuccessCallback? success) => Get("/shop", handler, success);

    public static void GetPackageShop(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/products/@special", handler, success, error);

    public static void GetPackageGrowReward(Component? handler,
        SuccessCallback? success, ErrorCallback? error, string productAttrCode, int rewardId) =>
        Post($"/products/@special/{productAttrCode}/reward", new() { { "rewardId", rewardId } }, handler, success, error);

    public static void BuyItem(Component? handler, int itemId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/items/{itemId}/buy", handler, success, error);

    public static void BuyItem(Component? handler, int itemId, int salePrice, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/items/{itemId}/buy", new() { { "salePrice", salePrice } }, handler, success, error);

    public static void BuyItem(Component? handler, int itemId, int cnt, int salePrice, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/items/{itemId}/buy", new() { { "cnt", cnt }, { "tag", "auto" }, { "salePrice", salePrice } }, handler, success, error);

    public static void AutoBuyItem(Component? handler, int itemID, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/items/{itemID}/buy", new() { { "tag", "AUTO" } }, handler, success, error);

    /// <summary>With what the store says of the purchase.</summary>
    public static void BuyProduct(Component? handler, string productId, string receipt, string signature,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/products/{productId}/buy", new()
        {
            { "productId", productId }, { "receipt", receipt }, { "signature", signature },
            { "country", GameContext.Instance.country }, { "deviceLanguage", KivUtils.GetLanguage() },
            { "deviceCurrency", InAppManager.Instance.getCurrencyCode() }, { "price", InAppManager.Instance.getAuthenticPriceByProductId(productId) },
        }, handler, success, error);

    public static void CheckProductBuyable(Component? handler, string productId, SuccessCallback? success) =>
        Get($"/products/{productId}/checkBuyable", handler, success);

    public static void BuyMileageItem(Component? handler, int mileageItemId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/mileageItems/{mileageItemId}/buy", handler, success, error);

    public static void UseExcitingZone(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/ezone", handler, success, error);

    public static void GetFreeRewards(Component? handler, SuccessCallback? success) => Get("/advertise/daily/rewards", handler, success);

    public static void FreeReward(Component? handler, int rewardId, int dateId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/advertise/daily/rewards/{rewardId}", new() { { "rewardId", rewardId }, { "dateId", dateId } }, handler, success, error);

    public static void RecommendProducts(Component? handler, string recommendType, SuccessCallback? success) =>
        Get($"/recommendProducts/{recommendType}", handler, success);
}
