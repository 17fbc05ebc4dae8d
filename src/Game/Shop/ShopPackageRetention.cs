namespace Game;

/// <summary>A package that is paid once and pays every day.</summary>
public sealed class ShopPackageRetention : ShopPackageBoard
{
    [Node] KivSwitch m_switchPurchased = null!;
    [Node] Label m_lbRemainCount = null!, m_lbRemainCountTime = null!;

    protected override void Show(ProductAttrInfo info)
    {
        m_switchPurchased.SetCase(info.buyable ? "false" : "true");
        m_lbRemainCount.Fill(info.receiveDay);
        m_lbRemainCountTime.Id = info.receiveDay < info.maxReceiveDay ? "Shop_DaysLeft" : "Shop_DaysOver";
        m_lbRemainCountTime.Fill(info.maxReceiveDay - info.receiveDay);
    }
}
