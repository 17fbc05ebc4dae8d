using System.Globalization;

namespace Game;

/// <summary>
/// Sells a product for money: asks, lets the store take the money, and has the game server credit it. What was paid before and never
/// credited is posted again, by itself. It stands on whatever sells; the store's answers go to the one that started last.
/// </summary>
public sealed class ShopController : Component
{
    public delegate void Callback();

    public const float POLICY_CLICK_DELAY_SEC = 1;
    const int MostRetries = 2;

    Product? _product;
    int _tryCnt;
    Team? _team;
    TeamRoster? _roster;
    PurhcaseResult? _purchaseResult;
    InAppManager.InAppBuyProductInfo? _posted;          // until the game server answers
    bool _bPause;
    string _strInAppErrorCode = "";
    float _fTime;
    Callback? _buyResultCallback, _inappErrorValueCallback;

    static InAppManager Store => InAppManager.Instance;

    // ---- life

    protected override void OnStart()
    {
        Store.iapStoreStart();
        Store.iapRestoreItem();
        Store.setSuccessBuyCallback(OnStoreSuccess);
        Store.setFailBuyCallback(OnInAppBuyFail);
        GameContext.Instance.PreventAuthRefresh(this);
    }

    protected override void OnUpdate()
    {
        _fTime = Math.Max(0, _fTime - Stage.Current.Delta);
        if (_bPause || _strInAppErrorCode == "") return;
        PurchaseErrorPopup.create(_strInAppErrorCode, true);
        _strInAppErrorCode = "";
    }

    protected override void OnPause(bool paused)
    {
        _bPause = paused;
        if (!paused) OnInAppBuySuccess();
    }

    protected override void OnDisable() => Store.iapStoreEnd();
    protected override void OnDestroy() => Store.Release(this);

    // ---- for the screen

    public void SetBuyResultCallback(Callback? resultCallback, Callback? errorValueCallback) => (_buyResultCallback, _inappErrorValueCallback) = (resultCallback, errorValueCallback);
    public PurhcaseResult? GetPurchaseResult() => _purchaseResult;
    public Team? GetTeam() => _team;
    public TeamRoster? GetTeamRoster() => _roster;
    /// <summary>The store's price, or the server's until the store has told its own.</summary>
    public static string PriceOf(Product product) => Store.getResultPriceByProductId(product.productId) is not "" and var price ? price : product.priceTag;
    /// <summary>Korean shops tell the refund rules: on a page of the server's, or else with the terms of the game.</summary>
    public static bool HasPolicy => LanguageManager.Instance.getCurrentLangType() == LanguageManager.LangKOStr;
    public int GetMileage(Product product) => product.mileage + product.GetBonus();

    public void OnClickBuyProduct(Product product, bool isAccumulate)
    {
        if (_buyResultCallback is null) return;
        _product = product;
        var (popup, first, bonus) = product switch
        {
            { isFirstBonus: true } => ("productBonusBuyConfirm", product.firstBonusAmount, 0),
            { isBonus: true } when product.GetBonusType() != "" => ("productBonusBuyConfirm", 0, product.bonusAmount),
            _ => ("productBuyConfirm", 0, 0),
        };
        ProductBuyConfirm.create(popup, product.name, PriceOf(product), first, bonus, GetMileage(product), product.GetBonusType(), OnBuyConfirm, null, true, isAccumulate);
    }

    public void OnClickPolicy()
    {
        if (_fTime > 0) return;
        _fTime = POLICY_CLICK_DELAY_SEC;
        ActiveUser.Instance.showReturnPolicyTermsUI(KivUtils.GetProbUrl(PROB_URL_TYPE.POLICY));
    }

    // ---- before the store

    bool IsUnanswered => _posted is not null && Store.getBuyProductInfo() == _posted;

    // Whoever tries again after a lost answer has paid already.
    void OnBuyConfirm()
    {
        if (IsUnanswered && _posted!.ProductId == _product!.productId) PostAgain(); else CheckBuyable(_product!);
    }

    /// <summary>Sees to a purchase whose answer got lost.</summary>
    public void PostAgain()
    {
        if (IsUnanswered) OnInAppBuySuccess();
    }

    void CheckBuyable(Product product)
    {
        if (product.IsOver) KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Shop_Common_001);
        else Send(() => KivNetAPI.CheckProductBuyable(this, product.productId, data =>
        {
            if (JsonUtils.GetBool(data, "buyable")) Store.requestBuyItem(product.productId);
            else if (JsonUtils.GetBool(data, "rationed")) TellRation(product, JsonUtils.GetULong(data, "rationEndDate"));
            else KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Shop_Common_001);
        }));
    }

    // A page sees to a lost answer itself. An offer in a popup would be gone with it.
    void Send(Action request)
    {
        if (Node.Get<CommonLayer>() != null) request(); else KivNetAPI.Repeat(this, request);
    }

    /// <summary>The week's share has no room for it, and a limited package may be over by the next week.</summary>
    public static void TellRation(Product product, ulong end) => CommonOKPopup.create(Texts.Of(product.info switch
    {
        null => "Shop_CashRation", { endDate: > 0 and var last } when last <= end => "Shop_PackageMissed", _ => "Shop_PackageRation",
    }, In(end)), null, true);

    // Rounded down, as the page's clock does.
    static string In(ulong time)
    {
        var left = TimeSpan.FromMilliseconds((long)time - GameData.Instance.ServerTime);
        int hours = (int)left.TotalHours;
        return hours < 1 ? Texts.Of("Shop_InMinutes", Math.Max(1, left.Minutes)) : hours <= 24 ? Texts.Of("Shop_InHours", hours)
            : left.Days < 2 ? Texts.Of("Shop_InDayAndHours", left.Hours) : Texts.Of("Shop_InDays", left.Days);
    }

    // ---- after it

    // What was paid before waits on a page until the player has seen what came just now: its own popup would take that one's place.
    void OnStoreSuccess()
    {
        if (Popup.Instance.IsPopupActivating() && Node.Get<CommonLayer>() is var page && page != null) page.WhenFree(OnInAppBuySuccess); else OnInAppBuySuccess();
    }

    void OnInAppBuySuccess()
    {
        if (Store.getBuyProductInfo() is { ProductId: not "" } paid)
        {
            _posted = paid;
            Send(() => KivNetAPI.BuyProduct(this, paid.ProductId, paid.Receipt, paid.Signature, data => ProcessProductBuy(paid, data), (code, values) => ProcessProductBuyError(paid, code, values)));
        }
        Indicator.Instance.hide();
    }

    void OnInAppBuyFail(string errorCode, string errorValue)
    {
        Indicator.Instance.hide();
        if (Store.SuccessBuyProduct) Store.SuccessBuyProduct = false;
        else if (_bPause) _strInAppErrorCode = errorCode;
        else PurchaseErrorPopup.create(errorCode, true);
    }

    void ProcessProductBuy(InAppManager.InAppBuyProductInfo paid, JsonNode data)
    {
        _posted = null;
        Finish(paid);
        _tryCnt = 0;
        FloatingManager.ForgetMissed();
        (_team, _roster) = (JsonUtils.GetObject(data, "team", t => new Team(t)), null);
        _purchaseResult = new(JsonUtils.GetNode(data, "result"));
        if (_purchaseResult.reward is null) GameContext.Instance.TakeTeam(data);
        else if (JsonUtils.GetNode(data, "roster") is { } roster) _roster = new(roster);       // the reward's popup takes both over
        var log = _purchaseResult.log;
        TrackingManager.Instance.TrackPurchase(log.productId, log.currency, double.TryParse(log.USDPrice, CultureInfo.InvariantCulture, out double price) ? price : 0, "");
        _buyResultCallback?.Invoke();
    }

    bool ProcessProductBuyError(InAppManager.InAppBuyProductInfo paid, string errorCode, JsonNode? errorParams)
    {
        _posted = null;
        _tryCnt++;
        bool isShown = true;
        if (errorCode == "DUPLICATE_RECEIPT" && JsonUtils.GetNode(errorParams, "team") is { } team)
        {
            GameContext.Instance.updateTeam(new(team), false);
            isShown = Finish(paid) && !Store.SuccessBuyProduct;
        }
        Store.SuccessBuyProduct = false;
        if (isShown) PurchaseErrorPopup.create(errorCode, _tryCnt > MostRetries, OnInAppBuySuccess, () => _tryCnt = 0, false);
        return true;
    }

    // A purchase may be posted twice, as after a pause. Only its first answer finishes it: the store may have gone on to the next.
    static bool Finish(InAppManager.InAppBuyProductInfo paid)
    {
        if (Store.getBuyProductInfo() is not { } kept || kept.Receipt != paid.Receipt) return false;
        Store.finishBuyProduct();
        Store.setBuyProductInfo("", "", "");
        return true;
    }
}
