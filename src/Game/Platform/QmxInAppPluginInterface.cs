/*
 * Sets out the requests a store bridge must answer and the numbers shared with the platform's
 * side. The first group of constants names the stores for iapInitialize; the second gives the
 * places in the array that comes with BUY_SUCCESS. The places have gaps, and two are shared: 9 by
 * both THIRDPARTY names, 23 by AMAZON_PURCHASETOKEN and AMAZON_RECEIPTID. MAX_SUCCESS_STATE_VALUE
 * is 46, one above the highest place, 45.
 */
namespace Game;

/// <summary>What the game asks of a store, with the numbers that both sides know.</summary>
public abstract class QmxInAppPluginInterface : Component
{
    // ---- stores
    public const int TstoreBilling = 2, ollehMarketBilling = 3, OZstoreBilling = 4, ThirdPartyBilling = 5, qiipBilling = 6, HamiBilling = 7, LebiBilling = 8, PlasmaBilling = 9,
        AmazonBilling = 10, KDDIBilling = 11, MMBilling = 12, MBizBilling = 13, GooglePlayBilling = 15, SamsungInAppBilling = 16, HuaweiInAppBilling = 17;

    // ---- the places of a successful purchase's values
    public const int MARKET_NUMBER = 0, MARKET_NAME = 1, GOOGLEINAPP_RECEIPT = 2, GOOGLEINAPP_SIGNATURE = 3, TSTORE_TRANSACTION = 4, OLLEHMARKET_TRANSACTIONID = 6,
        OLLEHMARKET_DATELOCAL = 7, OZSTORE_DATELOCAL = 8, THIRDPARTY_ORDERKEY = 9, THIRDPARTY_ADDITIONALINFO = 9, QIIP_DATELOCAL = 10, HAMI_DATELOCAL = 11, LEBI_BILLINGNUM = 12,
        PLASMA_PAYMENTID = 13, PLASMA_PURCHASEID = 14, PLASMA_ITEMID = 15, PLASMA_VERIFYURL = 16, PLASMA_PARAM1 = 17, PLASMA_PARAM2 = 18, PLASMA_PARAM3 = 19, PLASMA_PURCHASEDATE = 20,
        AMAZON_PRODUCTID = 21, AMAZON_USERID = 22, AMAZON_PURCHASETOKEN = 23, AMAZON_RECEIPTID = 23, AMAZON_REQUESTID = 24, KDDI_TRANSACTION = 25, KDDI_SIGNATURE = 26,
        MM_ORDERID = 27, MM_PURCHASEDATE = 28, MBIZ_EMONEY = 29, MBIZ_PURCHASEDATE = 30, GOOGLEPLAY_RECEIPT = 35, GOOGLEPLAY_SIGNATURE = 36, OZSTORE_UKEY = 37, OZSTORE_TXID = 38,
        AMAZON_MARKETPLACE = 40, AMAZON_ITEMPRICE = 41, GALAXYSTORE_TRANSACTION = 42, ONESTORE_INIT_FAILED = 43, HUAWEI_TRANSACTION = 44, HUAWEI_SIGNATURE = 45, MAX_SUCCESS_STATE_VALUE = 46;

    /// <summary>
    /// Comes first: in QmxInAppPlugin it creates the object that the requests go to.
    /// </summary>
    public abstract void createPlugin();
    /// <summary>
    /// One receiver at a time; a later call replaces the earlier one.
    /// </summary>
    public abstract void setCallback(IInAppCallback IinAppCallback);
    /// <summary>1 when the store is ready.</summary>
    public abstract int iapInitialize(int billingTarget, string[] pids, string appid, bool autoVerify);
    public abstract void iapUninitialize();
    public abstract void iapStoreStart();
    public abstract void iapStoreEnd();
    public abstract void iapRestoreItem(string uid);
    /// <summary>
    /// Returns nothing. The outcome arrives through the callback as BUY_SUCCESS, BUY_FAILED or
    /// BUY_CANCELED.
    /// </summary>
    public abstract void iapBuyItem(string pid, int quantity, string uid, string additionalInfo);
    public abstract void iapUseTestServer();
    /// <summary>The purchase that the store told of last has been delivered.</summary>
    public abstract void iapBuyFinish();
    public abstract int iapRequestBalance(string uid);
    /// <summary>
    /// Answered on the given callback, not on the one from setCallback.
    /// </summary>
    public abstract void iapSelectTarget(ISelectTargetCallback selectTargetCallback);
    public abstract void setLogged(bool b);
    public abstract void onActivityResumed();
    public abstract void onActivityPaused();
    public abstract string getVersion();
    public abstract void iapCheckPromotePurchase();
    public abstract void setUseGoogleAccountId(bool b);
}
