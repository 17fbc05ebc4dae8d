namespace Game;

/// <summary>The base of the shop's pages: they show the last answer of the shop, and buy from it.</summary>
public abstract class ShopCommonLayer : CommonLayer
{
    public delegate void Callback(Item item);

    const string EXT_ROSTER_CODE = "EXTEND_ROSTER";

    protected ShopData m_shopData = new(null);
    protected ShopController _shopController = null!;
    int m_buyProductCount = 1;
    long m_time;                                // of what is shown
    Callback? _buyCallback;

    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(data!);
        _shopController = Node.Get<ShopController>()!;
        _shopController.SetBuyResultCallback(OnBuyResultCallback, null);
        m_time = GameData.Instance.ServerTime;
        Load(data);
    }

    // A new day brings other offers, and what was sold out is there again.
    protected override void OnUpdate()
    {
        if (KivUtils.IsTodayEvent((ulong)m_time)) return;
        m_time = GameData.Instance.ServerTime;
        WhenFree(Reload);
    }

    internal override void OnRefused() => WhenFree(() =>
    {
        Reload();
        _shopController.PostAgain();
    });

    protected virtual void Load(JsonNode? data)
    {
        if (data is JsonObject) UILobby.KeepShop(data);
        if (GameData.Instance.CurrentShopData is null) Reload(); else Fill();
    }

    void Fill()
    {
        m_time = GameData.Instance.ShopTime;
        m_shopData = new(GameData.Instance.CurrentShopData);
        m_shopData.ezone = GameData.Instance.CurrentEzoneData is { } zone ? new(zone) : m_shopData.ezone;
        Show();
    }

    /// <summary>Fills the page from its data.</summary>
    protected abstract void Show();

    /// <summary>What was bought with money changes the offers.</summary>
    protected virtual void Reload() => KivNetAPI.GetShop(this, ProcessShop);

    /// <summary>After something was bought or received: else the page would go on offering it.</summary>
    protected void Renew() => KivNetAPI.Repeat(this, Reload);

    void ProcessShop(JsonNode data)
    {
        UILobby.KeepShop(data);
        Fill();
    }

    // ---- for points and cash

    /// <summary>Asks how many the club has, then whether and how many are to be bought.</summary>
    public void AskToBuy(Item item, Callback? bought) => KivNetAPI.GetItemCount(this, data =>
        ItemBuyConfirm.Create(item, new TeamInventory(data["inventory"]).HasItemCount(item), () => _buyCallback = bought, null, this, false, true));

    /// <summary>For the price that the player has seen.</summary>
    public void RequestBuy(Item item, int count)
    {
        m_buyProductCount = count;
        if (count == 1) KivNetAPI.BuyItem(this, item.itemId, item.GetSalePrice(), processBuy, processError);
        else KivNetAPI.BuyItem(this, item.itemId, count, item.GetSalePrice(), processBuy, processError);
    }

    void processBuy(JsonNode data)
    {
        GameContext.Instance._bCallShopMainApi = true;
        GameContext.Instance.TakeTeam(data);
        if (JsonUtils.GetNode(data, "item") is not { } node) return;
        var item = new Item(node);
        GuideMissionManager.Instance.AddCountMission(new MissionCounterBuyShopItem(m_shopData, item.itemId));
        if (item.itemAttrCode == EXT_ROSTER_CODE) GameContext.Instance.GetRoster().rosterLimit += GameConstant.EXTEND_ROSTER_AMOUNT;
        if (JsonUtils.GetNode(data, "reward") is not null) CommonRecvRewardPopup.create("DEFAULT", data, null);
        else
        {
            var popup = UIAlertPopup.create("itemBuyResultPopup", item.isBonus ? $"{item.name} +{item.bonusAmount}" : item.name, m_buyProductCount, null, false);
            if (item.isBonus) popup.Find("Label_Value")!.Get<Label>()!.Text += "\n" + Texts.Of(LOCALIZINGID.Pop_Shop_Common_011);
            ShowBought(popup, item.imgPath);
        }
        _buyCallback?.Invoke(item);
    }

    bool processError(string errorCode, JsonNode? errorParams)
    {
        switch (errorCode)
        {
            case "CANNOT_EXTEND_MAX_ENERGY":
                CommonOKPopup.create(Texts.Of(LOCALIZINGID.Pop_Alert_Energy_001, JsonUtils.GetInt(errorParams, "limitDays")), null, false);
                return true;
            case "EXCEED_EXTEND_ROSTER": return Tell("exceedExtendRosterPopup", errorParams);
            case "EXCEED_MAX_TEAM_ITEM_CNT": return Tell("exceedMaxTeamItemPopup", errorParams);
            case "DUPLICATE_TEAM_BADGE":
                KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_TeamInfo_Badge_001);
                return true;
            // What the page shows is out of date.
            case "INVALID_SALE_PRICE" or "EXCEED_SHOP_ITEM_LIMIT" or "NOT_EXIST_PRODUCT":
                KivUtils.CreateDefaultErrorCommonOkPopup(errorCode, Renew);
                return true;
            default: return false;
        }
    }

    internal static bool Tell(string popup, JsonNode? errorParams)
    {
        UIAlertPopup.create(popup, $"{JsonUtils.GetInt(errorParams, "maxCnt")}", -1, null, false);
        return true;
    }

    // ---- for money

    void OnBuyResultCallback()
    {
        GameContext.Instance._bCallShopMainApi = true;
        var product = _shopController.GetPurchaseResult()!.product;
        int bonus = product.isFirstBonus ? product.firstBonusAmount : product.isBonus ? product.bonusAmount : 0;
        var popup = bonus == 0
            ? UIAlertPopup.create("itemBuyResultPopup", product.name, -1, OnAlertClosed, false)
            : UIAlertPopup.create("productBonusBuyResultPopup", product.name, product.isFirstBonus ? $"{bonus}" : null, product.isFirstBonus ? null : $"{bonus}", OnAlertClosed, false);
        if (product.info is null) ShowBought(popup, product.imgPath);
    }

    // A package has several things inside and stays a gift.
    static void ShowBought(Node popup, string imgPath)
    {
        var picture = popup.Find("texBought")!.Get<TextureWidget>()!;
        KivUtils.SetTexture(imgPath, picture);
        popup.Find("gift")!.Active = !(picture.Node.Active = picture.Texture is not null);
    }

    void OnAlertClosed()
    {
        if (_shopController.GetPurchaseResult()!.reward is { } reward)
            CommonRecvRewardPopup.create("PRODUCT", _shopController.GetTeam(), _shopController.GetTeamRoster(), reward, Node, Renew, 1, false);
        else Renew();
    }
}
