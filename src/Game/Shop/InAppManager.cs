using System.Globalization;

namespace Game;

/// <summary>
/// The game's one way to the store. It keeps the store's prices and the purchase that the game server hasn't credited yet, and tells
/// whoever sells last what became of a purchase.
/// </summary>
public sealed partial class InAppManager : SingletonBehaviour<InAppManager>
{
    public delegate void SuccessBuyCallback();
    public delegate void FailBuyCallback(string errorCode, string errorValue);

    /// <summary>A purchase of the store, with what proves it.</summary>
    public sealed record InAppBuyProductInfo(string ProductId, string Receipt, string Signature);

    public const string KoreanCurrencyCode = "KRW", RussianCurrencyCode = "RUB";
    const double KoreanTax = 1.1, RussianTax = 1.18, Micros = 1_000_000;

    readonly Dictionary<string, string> _authenticProductList = [];
    readonly Dictionary<string, long> _authenticProductAmountMicros = [];
    QmxInAppPlugin inAppPlugin = null!;
    List<string> _productIdList = [];
    string _currencyCode = "";
    bool _bTaxInclusive;
    InAppBuyProductInfo? _buyProductInfo;
    SuccessBuyCallback? _successBuyCallabck;
    FailBuyCallback? _failBuyCallback;

    public static new InAppManager Instance => GetOrCreateInstance();

    /// <summary>The store is ready. Before that its successes count for nothing.</summary>
    public bool successInitalizeInapp { get; set; }
    /// <summary>A success was told, and neither a failure nor the game server has answered it.</summary>
    public bool SuccessBuyProduct { get; set; }

    protected override void OnCreate()
    {
        if (IsSecond)
        {
            Destroy();
            return;
        }
        base.OnCreate();
        inAppPlugin = Node.Add<QmxInAppPlugin>();
        inAppPlugin.createPlugin();
        inAppPlugin.setCallback(new InAppCB(this));
        inAppPlugin.setLogged(false);
    }

    protected override void OnPause(bool paused)
    {
        if (paused) inAppPlugin.onActivityPaused(); else inAppPlugin.onActivityResumed();
    }

    protected override void OnDestroy()
    {
        if (inAppPlugin != null) inAppPlugin.iapUninitialize();
    }

    // ---- the store

    public void setProductIds(JsonArray ids) => _productIdList = [.. ids.Select(id => $"{id}")];

    public void initializeInApp() =>
        successInitalizeInapp |= inAppPlugin.iapInitialize(QmxInAppPluginInterface.GooglePlayBilling, [.. _productIdList], CsConfig.APP_ID, false) == 1;

    public void iapStoreStart() => inAppPlugin.iapStoreStart();
    public void iapStoreEnd() => inAppPlugin.iapStoreEnd();
    /// <summary>Lets the store tell of purchases that were paid but never credited.</summary>
    public void iapRestoreItem() => inAppPlugin.iapRestoreItem(GameContext.Instance.getUserId());

    public void requestBuyItem(string productId)
    {
        if (!Indicator.Instance.isVisible()) Indicator.Instance.show();
        inAppPlugin.iapBuyItem(productId, 1, GameContext.Instance.getUserId(), "");
    }

    /// <summary>The game server has credited the purchase.</summary>
    public void finishBuyProduct() => inAppPlugin.iapBuyFinish();

    // ---- prices

    public void SetTaxInclusive(bool inclusive) => _bTaxInclusive = inclusive;
    public bool GetTaxInclusive() => _bTaxInclusive;
    /// <summary>Empty until the store has sent its prices.</summary>
    public string getCurrencyCode() => _currencyCode;
    public string getAuthenticPriceByProductId(string productId) => _authenticProductList.GetValueOrDefault(productId, "");
    public string getResultPriceByProductId(string productId) => getAuthenticPriceByProductId(productId);

    string getPriceCalcVAT(string price, long amountMicros) => _currencyCode switch
    {
        KoreanCurrencyCode => "￦ " + Number(amountMicros * KoreanTax / Micros),
        RussianCurrencyCode => $"{RussianCurrencyCode} {Number(amountMicros * RussianTax / Micros)}",
        _ => price,
    };

    static string Number(double value) => value.ToString("G15", CultureInfo.InvariantCulture);

    // ---- the purchase on its way to the game server

    public void setBuyProductInfo(string productId, string receipt, string signature) => _buyProductInfo = new(productId, receipt, signature);
    public InAppBuyProductInfo? getBuyProductInfo() => _buyProductInfo;
    public void setSuccessBuyCallback(SuccessBuyCallback? callback) => _successBuyCallabck = callback;
    public void setFailBuyCallback(FailBuyCallback? callback) => _failBuyCallback = callback;

    /// <summary>Forgets who no longer sells, unless another has taken over.</summary>
    public void Release(object seller)
    {
        if (_successBuyCallabck?.Target == seller) _successBuyCallabck = null;
        if (_failBuyCallback?.Target == seller) _failBuyCallback = null;
    }
}
