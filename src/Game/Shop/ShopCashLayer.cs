namespace Game;

/// <summary>The shop's page of cash.</summary>
public sealed class ShopCashLayer : ShopCommonLayer
{
    [Node] Node m_goSlot = null!, m_goPolicy = null!, m_goPaidCashInfo = null!;
    [Node] Label _lbFreeCash = null!, _lbPaidCash = null!, _lbWeek = null!;
    [Node] KivRemainTimer _timerWeek = null!;
    readonly List<ShopCashSlot> m_slots = [];

    protected override void Show()
    {
        Rows.Fill(m_slots, m_goSlot, m_shopData.products, (slot, product) => slot.SetInfo(product, this, m_shopData.IsThere(product)));
        _lbWeek.Node.Active = m_shopData.cashPerWeek > 0;
        _timerWeek.Node.Active = m_shopData.cashEndDate > 0;
        if (m_shopData.cashEndDate > 0) _timerWeek.SetInfo(KivUtils.TimeToAsk(m_shopData.cashEndDate), Reload);
        _lbWeek.Id = m_shopData.products.Exists(m_shopData.IsThere) ? "Shop_CashWeek" : "Shop_CashTaken";         // a rest may be too small for any
        _lbWeek.Fill(KivUtils.ConvertComma(m_shopData.cashLeft), KivUtils.ConvertComma(m_shopData.cashPerWeek));
        bool isDetailed = GameContext.Instance.IsCashDetailVisible();
        (m_goPaidCashInfo.Active, m_goPolicy.Active) = (false, !isDetailed && ShopController.HasPolicy);
        if (isDetailed) KivNetAPI.GetCashDetail(this, data =>
        {
            m_goPaidCashInfo.Active = true;
            _lbFreeCash.Text = KivUtils.ConvertComma(JsonUtils.GetInt(data, "freeCash"));
            _lbPaidCash.Text = KivUtils.ConvertComma(JsonUtils.GetInt(data, "paidCash"));
        });
    }


    public void Buy(Product product)
    {
        if (m_shopData.IsThere(product)) _shopController.OnClickBuyProduct(product, false); else ShopController.TellRation(product, m_shopData.cashEndDate);
    }
}
