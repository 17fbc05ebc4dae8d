namespace Game;

/// <summary>An amount of cash with what comes on top.</summary>
public sealed class ShopCashSlot : Component
{
    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbName = null!, m_lbDescr = null!, m_lbMileage = null!, m_lbMileageBonus = null!, m_lbRealFirst = null!, m_lbMonthFirst = null!, m_lbBonus = null!;
    [Node] Node m_goHit = null!, m_goSelect = null!, m_btnBuy = null!;
    [Node] KivSwitch m_switchBonus = null!;
    Product m_product = null!;
    ShopCashLayer m_page = null!;
    string m_bonus = "";

    public void SetInfo(Product product, ShopCashLayer page, bool isThere)
    {
        (m_product, m_page) = (product, page);
        KivUtils.SetTexture(product.imgPath, m_texItem);
        m_lbName.Text = product.name;
        m_lbDescr.Text = product.descr;
        ProductPrice.Show(m_btnBuy, product);
        m_btnBuy.Get<KivButton>()!.SetEnable(isThere);
        m_goHit.Active = product.isHit;
        m_lbMileage.Text = KivUtils.ConvertComma(product.mileage);
        m_lbMileageBonus.Node.Active = product.existMileageBonus;
        m_lbMileageBonus.Fill(product.GetBonus());
        m_lbRealFirst.Fill(product.firstBonusAmount);
        m_lbMonthFirst.Fill(product.firstBonusAmount);
        m_lbBonus.Fill(product.bonusAmount);
        ShowBonus();
    }

    void ShowBonus() => m_switchBonus.SetCase(m_bonus = m_product.GetBonusType());

    // A bonus may end while it is shown.
    protected override void OnUpdate()
    {
        if (m_bonus == Product.BONUSTYPE_BONUS && GameData.Instance.ServerTime >= (long)m_product.bonusEndDate) ShowBonus();
    }

    void OnPress(bool isDown) => m_goSelect.Active = isDown;

    void OnClickSlot() => m_page.Buy(m_product);
}
