namespace Game;

/// <summary>The shop's page of what helps the whole team.</summary>
public sealed class ShopTeamLayer : ShopCommonLayer
{
    /// <summary>Leaves the code of the item for which the player comes.</summary>
    public const string Wanted = "ShopTeamWanted";

    [Node] Node m_goSlot = null!;
    readonly List<ShopTeamSlot> m_listShopTeamSlot = [];

    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(data);
        var list = m_goSlot.GetAbove<ScrollView>()!;
        KeepPlace(list);
        var wanted = DataParameter.GetStringParam(Wanted, true);
        if (m_listShopTeamSlot.Find(s => s.ItemAttrCode == wanted) is var slot && slot != null) ScrollViewController.ScrollToMiddle(list, slot.Node);
    }

    protected override void Show()
    {
        Rows.Fill(m_listShopTeamSlot, m_goSlot, m_shopData.In("TEAM"), (slot, item) => slot.SetInfo(item, this));
    }
}
