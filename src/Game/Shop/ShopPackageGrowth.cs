namespace Game;

/// <summary>A package whose goals give a reward each.</summary>
public sealed class ShopPackageGrowth : ShopPackageBoard
{
    [Node] KivSwitch m_switchPurchased = null!;
    [Node] Node m_goRewardSlot = null!;
    readonly List<ShopPackageGrowthRewardSlot> m_slots = [];

    protected override void Show(ProductAttrInfo info)
    {
        m_switchPurchased.SetCase(info.buyable ? "false" : "true");
        bool isSecret = info.buyable && m_product.productAttrCode is "GROWTH_A" or "GROWTH_B";
        Rows.Fill(m_slots, m_goRewardSlot, isSecret ? [] : info.goals, (slot, goal) => slot.SetInfo(m_product, goal, () =>
        {
            if (!info.buyable) m_page.ReceiveGoal(m_product, goal);
            else if (info.rationEndDate > 0) ShopController.TellRation(m_product, info.rationEndDate);
            else m_page.OnClickBuy(m_product);
        }));
        if (!isSecret) RowOpening.With(m_slots, info.goals.FindIndex(g => g.status != "RECEIVED"));
    }
}
