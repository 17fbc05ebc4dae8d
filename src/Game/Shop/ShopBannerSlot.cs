namespace Game;

/// <summary>A banner in the shop's window; it leads to what it shows.</summary>
public sealed class ShopBannerSlot : Component
{
    [Node] TextureWidget m_texBanner = null!;
    [Node] Label m_lbName = null!;
    [Node] Node m_goSelect = null!;
    Banner m_banner = new(null);

    public string Link => m_banner.link;

    public void SetInfo(Banner banner)
    {
        m_banner = banner;
        m_lbName.Text = banner.name;
        if (banner.imgUrl != "") KivUtils.GetImageFromWWW(banner.imgUrl, picture => m_texBanner.Texture = picture, this).Forget(this);
    }

    void OnPress(bool isDown) => m_goSelect.Active = isDown;

    void OnClickSlot()
    {
        switch (Link)
        {
            case "CASH": Open(LAYER_TYPE.SHOP_CASH); break;
            case "MILEAGE": Open(LAYER_TYPE.SHOP_MILEAGE); break;
            case "EZONE": Open(LAYER_TYPE.SHOP_EZONE); break;
            case "TEAM": Open(LAYER_TYPE.SHOP_TEAM); break;
            case "BADGE": Open(LAYER_TYPE.SHOP_BADGE); break;
            default:
                ShopPackageProductLayer.clickedBannerProductAttrCode = Link == "PRODUCT_ATTR" ? m_banner.productAttrCode : Link;
                KivNetAPI.GetPackageShop(this, UILobby.Instance.processPackageShop);
                break;
        }
    }

    static void Open(LAYER_TYPE page) => UILobby.Instance.SetLayerType(page);
}
