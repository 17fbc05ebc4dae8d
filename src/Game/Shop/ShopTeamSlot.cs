namespace Game;

/// <summary>An item of the shop with its price, and how many may be bought.</summary>
public sealed class ShopTeamSlot : Component
{
    const string STR_CASE_SALE = "sale", STR_CASE_HIT = "hit", STR_CASE_NEW = "new", STR_CASE_TIME = "time", STR_CASE_END = "end";

    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbItemName = null!, m_lbDescr = null!, _labelBuyCount = null!, m_lbExtra = null!;
    [Node] KivSwitch m_switchCondition = null!, _switchIsSale = null!, _switchSaleTime = null!;
    [Node] List<KivSwitch> _listSwitchPaymentType = [];
    [Node] List<Label> _listLabelBeforeSalePrice = [], _listPrice = [];
    [Node] KivRemainTimer _timerSaleEndTimer = null!;
    Item m_info = null!;
    [Node("btnPay")] List<KivButton> m_pay = [];
    ShopCommonLayer m_shopCommonLayer = null!;

    public string ItemAttrCode => m_info.itemAttrCode;

    public void SetInfo(Item info, ShopCommonLayer shopCommonLayer)
    {
        m_shopCommonLayer = shopCommonLayer;
        m_lbItemName.Text = info.name;
        m_lbDescr.Text = info.descr;
        KivUtils.SetTexture(info.imgPath, m_texItem);
        m_switchCondition.SetCase(info.isSale ? STR_CASE_SALE : ConditionOf(info));
        Update(info);
    }

    /// <summary>The mark of an item that isn't on sale.</summary>
    public static string? ConditionOf(Item info) => info.isHit ? STR_CASE_HIT : info.isNew ? STR_CASE_NEW : null;

    // After a purchase the answer has its new state.
    void Update(Item info)
    {
        m_info = info;
        _switchIsSale.SetCase(info.isSale ? "True" : "False");
        KivUtils.SetSwitchList(_listSwitchPaymentType, info.paymentType switch { PaymentType.PAYMENT_TYPE_AP => "AP", PaymentType.PAYMENT_TYPE_CASH => "CASH", PaymentType.PAYMENT_TYPE_FREE => "FREE", _ => null });
        KivUtils.SetTextUILabelList(_listLabelBeforeSalePrice, KivUtils.ConvertComma(info.getPrice()));
        KivUtils.SetTextUILabelList(_listPrice, KivUtils.ConvertComma(info.GetSalePrice()));
        m_lbExtra.Node.Active = info.isBonus;
        m_lbExtra.Fill(KivUtils.ConvertComma(info.bonusAmount));
        SetSaleCondition();
    }

    void SetSaleCondition()
    {
        bool isLimited = m_info.limitCntType != Item.LimitCntType.UNLIMIT;
        _labelBuyCount.Node.Active = isLimited;
        _labelBuyCount.Id = "Shop_Limit_" + m_info.limitCntType;
        _labelBuyCount.Fill(m_info.limitCnt);
        bool isEnding = isLimited && m_info.sellingEndDate > 0, isSoldOut = m_info.IsSoldOut;
        _switchSaleTime.SetCase(isSoldOut ? STR_CASE_END : isEnding ? STR_CASE_TIME : null);
        SetBuyable(!isSoldOut);
        if (isEnding) _timerSaleEndTimer.SetInfo(m_info.sellingEndDate, () =>
        {
            _switchSaleTime.SetCase(STR_CASE_END);
            SetBuyable(false);
        });
    }

    void SetBuyable(bool isBuyable)
    {
        foreach (var button in m_pay) button.SetEnable(isBuyable, "E_EXCEED_SHOP_ITEM_LIMIT");
    }

    void BuyItem()
    {
        m_shopCommonLayer.AskToBuy(m_info, bought =>
        {
            if (this != null) Update(bought);
        });
    }
}
