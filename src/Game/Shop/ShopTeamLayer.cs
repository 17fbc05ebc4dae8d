namespace Game;

/// <summary>The shop's page of what helps the whole team.</summary>
public sealed class ShopTeamLayer : ShopCommonLayer
{
    [Node] Node m_goSlot = null!;
    readonly List<ShopTeamSlot> m_listShopTeamSlot = [];

    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(data);
        KeepPlace(m_goSlot.GetAbove<ScrollView>()!);
    }

    protected override void Show()
    {
        Rows.Fill(m_listShopTeamSlot, m_goSlot, m_shopData.In("TEAM"), (slot, item) => slot.SetInfo(item, this));
    }
}
