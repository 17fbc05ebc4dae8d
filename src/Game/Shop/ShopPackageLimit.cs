namespace Game;

/// <summary>A package that is sold for a time, or a few times.</summary>
public sealed class ShopPackageLimit : ShopPackageBoard
{
    [Node] Node m_goRemainTime = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    [Node] Label m_lbPurchasedCount = null!;

    protected override void Show(ProductAttrInfo info)
    {
        m_goRemainTime.Active = info.endDate > 0;
        if (m_goRemainTime.Active) m_remainTimer.SetInfo(info.endDate, true, () => m_btnPurchase.SetEnable(false, "Shop_OfferOver"));
        m_lbPurchasedCount.Node.Active = info.maxBuyCnt > 1;
        m_lbPurchasedCount.Fill(info.buyCnt, info.maxBuyCnt);
    }
}
