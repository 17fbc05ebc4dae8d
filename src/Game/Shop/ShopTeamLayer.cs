namespace Game;

/// <summary>The shop's page of what helps the whole team.</summary>
public sealed class ShopTeamLayer : ShopCommonLayer
{
    [Node] Node m_goSlot = null!;
    readonly SlotCopies<ShopTeamSlot> m_listShopTeamSlot = new();

    protected override void Show()
    {
        m_listShopTeamSlot.Show(m_goSlot, m_goSlot.Parent!, m_shopData.In("TEAM"), (slot, item) => slot.SetInfo(item, this));
        m_goSlot.Active = false;
    }
}
