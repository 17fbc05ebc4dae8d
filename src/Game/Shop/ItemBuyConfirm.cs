namespace Game;

/// <summary>Asks before an item is bought, and how many of those that are sold in numbers.</summary>
public sealed class ItemBuyConfirm : UIConfirmPopup
{
    const string SoldInNumbers = "CNT_CTL";
    const int MostAtOnce = 99;

    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbItemName = null!, m_lbWhat = null!, m_lbBonus = null!, m_lbAp = null!, m_lbCash = null!, m_lbBeforeSaleCash = null!, m_lbAfterSaleCash = null!, m_lbBeforeSaleAp = null!, m_lbAfterSaleAp = null!;
    [Node] KivLabelParser m_labelParserSaleCount = null!;
    [Node] KivSwitch m_switchPaymentItemBuyType = null!;
    [Node] Node m_frame = null!, m_goCount = null!, m_btnCount = null!, m_btnConfirm = null!;
    [Node] KivSlider m_sliderCountGauge = null!;
    ShopCommonLayer? m_shopCommonLayer;
    Item m_item = null!;
    int m_buyCount = 1, m_maxBuyCount;

    /// <summary>Without a page the OK action buys, and always one.</summary>
    public static void Create(Item item, int hasItemCount, Callback? ok, Callback? cancel, ShopCommonLayer? shopCommonLayer, bool isAccumulate, bool isUpdateBlackBg)
    {
        var popup = Open<ItemBuyConfirm>("itemBuyConfirm", isAccumulate);
        popup.SetInfo(ok, cancel, bAutoClose: true);
        popup.Show(item, hasItemCount, shopCommonLayer);
    }

    // Where there is no number to choose, its line is missing.
    protected override void OnStart()
    {
        if (!m_goCount.Active) m_frame.SetSize(m_frame.Width, m_frame.Height - m_goCount.Height - 8);
    }

    public void ShowSample(JsonNode data)
    {
        Show(new(data), 0, null);
        (m_maxBuyCount, m_goCount.Active) = (JsonUtils.GetInt(data, "maxCount"), true);
        SetCount(JsonUtils.GetInt(data, "count"));
    }

    void Show(Item item, int hasItemCount, ShopCommonLayer? page)
    {
        (m_item, m_shopCommonLayer) = (item, page);
        CloseAtMidnight();              // other days have other prices, bonuses and limits
        (m_lbItemName.Text, m_lbWhat.Text) = (item.name, item.descr);
        KivUtils.SetTexture(item.imgPath, m_texItem);
        m_lbBonus.Node.Active = item.isBonus;
        if (item.isBonus) m_lbBonus.Fill(item.bonusAmount);
        bool isLimited = item.limitCntType != Item.LimitCntType.UNLIMIT;
        m_labelParserSaleCount.Node.Active = isLimited;
        if (isLimited) m_labelParserSaleCount.SetString($"{item.buyCnt}", $"{item.limitCnt}");
        var team = GameContext.Instance.GetTeam();
        var table = MetaInfoManager.Instance.GetMetaInfoInventory();
        int held = table?.dictItem.GetValueOrDefault(item.itemAttrCode)?.maxCnt ?? 0;
        m_maxBuyCount = MaxCount(item, item.paymentType == PaymentType.PAYMENT_TYPE_AP ? team.ap : team.cash, hasItemCount, held);
        m_goCount.Active = page != null && m_maxBuyCount > 1 && item.itemType == SoldInNumbers;
        SetCount(m_goCount.Active && isLimited ? m_maxBuyCount : 1);
    }

    /// <summary>How many the club can pay for, keep and still have. A limit that is reached exactly is left to the server, which tells it.</summary>
    public static int MaxCount(Item item, int money, int hasItemCount, int maxHasItemCount)
    {
        int price = item.GetSalePrice(), most = Math.Min(price > 0 ? money / price : 0, (maxHasItemCount > 0 ? maxHasItemCount : MostAtOnce) - hasItemCount);
        if (item.limitCntType != Item.LimitCntType.UNLIMIT)
        {
            int left = item.limitCnt - item.buyCnt;
            if (left < 0) return 0;
            if (left > 0) most = Math.Min(most, left);
        }
        return Math.Clamp(most, 0, MostAtOnce);
    }

    // ---- the number

    void SetCount(int count)
    {
        m_sliderCountGauge.Stops = m_maxBuyCount;
        m_sliderCountGauge.Value = (count - 1f) / Math.Max(1, m_maxBuyCount - 1);
        ShowCount(count);
    }

    void OnSlide(float value) => ShowCount((int)MathF.Round(value * (m_maxBuyCount - 1)) + 1);

    void ShowCount(int count)
    {
        m_buyCount = count;
        SetText(m_btnCount, $"{count}");
        if (m_goCount.Active) SetText(m_btnConfirm, Texts.Of("Shop_BuyCount", count));
        m_lbAp.Text = m_lbBeforeSaleAp.Text = m_lbCash.Text = m_lbBeforeSaleCash.Text = KivUtils.ConvertComma(m_item.getPrice() * count);
        m_lbAfterSaleAp.Text = m_lbAfterSaleCash.Text = KivUtils.ConvertComma(m_item.GetSalePrice() * count);
        m_switchPaymentItemBuyType.SetCase((m_item.paymentType, m_item.isSale) switch
        {
            (PaymentType.PAYMENT_TYPE_AP, true) => "APSale", (PaymentType.PAYMENT_TYPE_AP, _) => "AP", (_, true) => "CashSale", _ => "CASH",
        });
    }

    static void SetText(Node button, string text) => button.GetBelow<Label>()!.Text = text;

    void OnClickCount() => CommonCalculatorPopup.create(m_buyCount, m_maxBuyCount, count => SetCount(Math.Clamp(count, 1, m_maxBuyCount)), null);

    void OnClickConfirm()
    {
        onOkClick();
        if (m_shopCommonLayer != null) m_shopCommonLayer.RequestBuy(m_item, m_buyCount);
    }
}
