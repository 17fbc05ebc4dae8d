namespace Game;

/// <summary>The shop's page of what helps the whole team.</summary>
public sealed class ShopTeamLayer : ShopCommonLayer
{
    [Node] Node m_goSlot = null!;
    readonly List<ShopTeamSlot> m_listShopTeamSlot = [];

    protected override void Show()
    {
        Rows.Fill(m_listShopTeamSlot, m_goSlot, m_shopData.In("TEAM"), (slot, item) => slot.SetInfo(item, this));
    }
}
