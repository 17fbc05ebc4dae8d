namespace Game;

/// <summary>Something that mileage buys.</summary>
public sealed class ShopMileageSlot : Component
{
    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbItemName = null!, m_lbDescr = null!, m_lbPrice = null!;
    [Node] KivLabelParser label_monthlyLimitCount = null!;
    [Node] Node m_goSelect = null!, m_lbSoldOut = null!;
    [Node] KivButton m_btnBuy = null!;
    ShopMileageLayer m_page = null!;
    MileageItem m_slotInfo = null!;

    public void SetInfo(MileageItem slotInfo, ShopMileageLayer page)
    {
        (m_slotInfo, m_page) = (slotInfo, page);
        m_lbItemName.Text = slotInfo.name;
        m_lbDescr.Text = slotInfo.descr;
        m_lbPrice.Text = KivUtils.ConvertComma(slotInfo.mileage);
        label_monthlyLimitCount.Node.Active = slotInfo.monthlyLimit != 0;
        label_monthlyLimitCount.SetString($"{slotInfo.monthlyLimit}");
        m_lbSoldOut.Active = slotInfo.IsSoldOut;
        m_btnBuy.SetEnable(!slotInfo.IsSoldOut);
        KivUtils.SetTexture(slotInfo.imgPath, m_texItem);
    }

    void OnPress(bool isDown) => m_goSelect.Active = isDown;

    void OnClickSlot()
    {
        if (m_slotInfo.IsSoldOut) ToastPopupManager.Instance.create(Texts.Of("E_EXCEED_SHOP_ITEM_LIMIT"));
        else MileageItemBuyConfirm.create("mileageItemBuyConfirm", m_slotInfo, () => m_page.onConfirmBuyClick(m_slotInfo.mileageItemId), false);
    }
}
