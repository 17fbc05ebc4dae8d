namespace Game;

/// <summary>Something on a shelf of the shop.</summary>
public sealed class ShopShelfSlot : Component
{
    const int MostSingle = 20;

    [Node] TextureWidget m_texItem = null!;
    [Node] KivSwitch m_switchCondition = null!;
    [Node] Node m_goSelect = null!;
    [Node(Optional = true)] Node? m_goLock, m_goFive, m_goOwned;
    ShopShelfLayer m_page = null!;

    public Item Item { get; private set; } = null!;
    internal static bool IsSetOfFive(Item item) => item.cnt > MostSingle;

    public void SetInfo(Item item, ShopShelfLayer page)
    {
        (Item, m_page) = (item, page);
        KivUtils.SetTexture(item.imgPath, m_texItem);
        m_switchCondition.SetCase(ShopTeamSlot.ConditionOf(item));
        if (m_goLock != null) m_goLock.Active = !item.buyable;
        if (m_goFive != null) m_goFive.Active = IsSetOfFive(item);
        if (m_goOwned != null) m_goOwned.Active = page.IsOwned(item);
    }

    public void SetSelect(bool isSelected) => m_goSelect.Active = isSelected;

    void OnClickSlot() => m_page.Pick(Item);
}
