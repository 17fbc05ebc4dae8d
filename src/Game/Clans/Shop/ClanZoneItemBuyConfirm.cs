namespace Game;

/// <summary>Asks before something is bought in the clan's shop.</summary>
public sealed class ClanZoneItemBuyConfirm : UIConfirmPopup
{
    [Node] KivSwitch m_switchPriceType = null!;
    [Node] Label m_lbItemName = null!, m_lbItemPriceCp = null!, m_lbItemPriceAp = null!;
    [Node] Node m_btnYes = null!;

    public static void create(CvcCommonShopItem offer, Callback ok)
    {
        var popup = Open<ClanZoneItemBuyConfirm>("clanZoneItemBuyConfirm", isAccumulate: false);
        if (offer is CvCShopPlayer) (popup.m_lbItemName.Id, popup.m_btnYes.GetBelow<Label>()!.Id) = ("Clan_SignAsk", "Clan_Sign");
        popup.m_lbItemName.Fill(offer.Name);
        popup.m_switchPriceType.SetCase(offer.paymentType);
        popup.m_lbItemPriceAp.Text = popup.m_lbItemPriceCp.Text = KivUtils.ConvertComma(offer.price);
        popup.SetInfo(ok, null, bAutoClose: true);
    }
}
