using System.Globalization;
using System.Security.Cryptography;

namespace Game;

/// <summary>
/// The store of this machine. It takes no money, so the shop's own question is enough; else it does what a store does: it knows the
/// prices, and tells of each purchase again until the game has delivered it.
/// </summary>
public sealed class StoreModule(string target)
{
    const int Ready = 1;
    const string UnknownProduct = "4", NotSaved = "6";      // errors

    readonly Dictionary<string, ItemList> products = [];
    string appId = "";
    string[] sold = [];
    StorePurchase? told;                                    // the one that the game heard of last

    static StorePurchases Purchases => StorePurchases.Instance;

    public int iapInitialize(int billingTarget, string[] pids, string appid, bool autoVerify)
    {
        (appId, sold) = (appid, pids);
        products.Clear();
        iapStoreStart();
        return Ready;
    }

    /// <summary>The prices come with the start of the program, and with the shop if they got lost then.</summary>
    public void iapStoreStart()
    {
        if (sold.Length > 0 && products.Count == 0) LoadPrices().Forget();
    }

    public void iapRestoreItem(string uid)
    {
        if (Purchases.FirstOf(uid) is { } purchase) Tell("RESTORE_SUCCESS", purchase);
        else Answer("NOT_OWNED", "", uid);
    }

    public void iapBuyItem(string pid, int quantity, string uid, string additionalInfo)
    {
        if (!products.TryGetValue(pid, out var product)) Answer("BUY_FAILED", pid, uid, UnknownProduct, pid, "the store doesn't have this product");
        else Buy(product, quantity, uid, additionalInfo);
    }

    /// <summary>The next one that waits is told of now: the game has room for one.</summary>
    public void iapBuyFinish()
    {
        if (told is not { } delivered) return;
        told = null;
        Purchases.Remove(delivered);
        if (Purchases.FirstOf(delivered.Uid) is { } next) Tell("RESTORE_SUCCESS", next);
    }

    public void iapSelectTarget() => PlatformModules.Answer(target, "setTARGETING_SUCCESS", $"{QmxInAppPluginInterface.GooglePlayBilling}");
    public int iapRequestBalance(string uid) => 0;
    public string getVersion() => "1";

    // Purchases are there all the time, and nothing is written down.
    public void iapUninitialize() { }
    public void iapStoreEnd() { }
    public void iapUseTestServer() { }
    public void setLogged(bool isLogged) { }
    public void setUseGoogleAccountId(bool isUsed) { }
    public void onActivityResumed() { }
    public void onActivityPaused() { }

    async Task LoadPrices()
    {
        var command = $"/store/products?country={KivUtils.GetCountry()}&language={KivUtils.GetLanguage()}";
        var answer = KivNet.Response.Read(command, await KivNet.Query(command, null, KivNet.HttpMethod.HttpMethodGet));
        foreach (var product in JsonUtils.GetList(answer.data, "products", Read).Where(p => sold.Contains(p.productID))) products[product.productID] = product;
        if (products.Count > 0) Answer("GET_ITEM_LIST", "", "", [.. products.Values.SelectMany(Fields)]);

        static ItemList Read(JsonNode? p) => new(JsonUtils.GetString(p, "productId"), JsonUtils.GetString(p, "price"), JsonUtils.GetString(p, "title"),
            JsonUtils.GetString(p, "descr"), JsonUtils.GetString(p, "currency"), (long)JsonUtils.GetULong(p, "micros"));
        static string[] Fields(ItemList p) => [p.productID, p.formattedString, p.localizedTitle, p.localizedDescription, p.currencyCode, p.amountMicros.ToString(CultureInfo.InvariantCulture)];
    }

    void Buy(ItemList product, int quantity, string uid, string additionalInfo)
    {
        var order = "FL-" + RandomNumberGenerator.GetHexString(24);
        var receipt = new JsonObject
        {
            ["orderId"] = order, ["packageName"] = appId, ["productId"] = product.productID, ["quantity"] = quantity,
            ["purchaseTime"] = Stage.Current.TimeProvider.GetUtcNow().ToUnixTimeMilliseconds(), ["currency"] = product.currencyCode, ["micros"] = product.amountMicros,
        };
        try
        {
            var purchase = StorePurchase.Make(uid, additionalInfo, receipt);
            Purchases.Add(purchase);
            Tell("BUY_SUCCESS", purchase);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Answer("BUY_FAILED", product.productID, uid, NotSaved, product.productID, e.Message);
        }
    }

    void Tell(string state, StorePurchase purchase)
    {
        told = purchase;
        var values = new string[QmxInAppPluginInterface.GOOGLEPLAY_SIGNATURE + 1];
        values[QmxInAppPluginInterface.MARKET_NUMBER] = $"{QmxInAppPluginInterface.GooglePlayBilling}";
        (values[QmxInAppPluginInterface.GOOGLEPLAY_RECEIPT], values[QmxInAppPluginInterface.GOOGLEPLAY_SIGNATURE]) = (purchase.Receipt, purchase.Signature);
        PlatformModules.Answer(target, "setAdditionalInfo", purchase.AdditionalInfo);
        PlatformModules.Answer(target, "setQuantity", $"{purchase.Quantity}");
        Answer(state, purchase.ProductId, purchase.Uid, values);
    }

    void Answer(string state, string pid, string uid, params string[] values)
    {
        PlatformModules.Answer(target, "setPid", pid);
        PlatformModules.Answer(target, "setUid", uid);
        if (values.Length > 0) PlatformModules.Answer(target, "setStateValue", string.Join('\t', values));
        PlatformModules.Answer(target, "sendCallback", state);
    }
}
