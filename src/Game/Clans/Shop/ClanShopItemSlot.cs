namespace Game;

/// <summary>An item of the clan's shop.</summary>
public sealed class ClanShopItemSlot : Component
{
    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbName = null!, m_lbDescr = null!, m_lbPriceAp = null!, m_lbPriceCp = null!;
    [Node] KivSwitch m_switchPrice = null!;
    [Node] Node m_goNotBuyable = null!;
    CvCShopItem m_info = new(null);
    ClanShopLayer m_pTarget = null!;

    public void SetInfo(CvCShopItem item, ClanShopLayer shop)
    {
        (m_info, m_pTarget) = (item, shop);
        KivUtils.SetTexture(item.imgPath, m_texItem);
        m_lbName.Text = item.name;
        m_lbDescr.Text = item.descr;
        m_lbPriceAp.Text = m_lbPriceCp.Text = KivUtils.ConvertComma(item.price);
        m_switchPrice.SetCase(item.paymentType);
        m_goNotBuyable.Active = !item.isBuyable;
        ButtonTouch.Enable(Node, item.isBuyable);
    }

    void OnClickSlot()
    {
        if (m_pTarget.CanPay(m_info)) ClanZoneItemBuyConfirm.create(m_info, () => KivNetAPI.GetClanShopItem(this, m_info.dateId, m_info.slotNo, ProcessScout, UILobby.Instance.ProcessClanError));
        else CommonOKPopup.create(Texts.Of("Clan_FewPoints"), null, false);
    }

    void ProcessScout(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data);
        CommonRecvRewardPopup.create("MILEAGE", data, m_pTarget.RefreshLayer);
    }
}
