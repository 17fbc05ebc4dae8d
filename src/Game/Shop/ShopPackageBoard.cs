namespace Game;

/// <summary>A package in the shop's window.</summary>
public abstract class ShopPackageBoard : Component
{
    [Node] TextureWidget m_texProduct = null!;
    [Node] Label m_lbTitle = null!, m_lbDescr = null!;
    [Node] protected KivButton m_btnPurchase = null!;
    protected ShopPackageProductLayer m_page = null!;
    protected Product m_product = null!;

    public void SetActive(Product? product, ShopPackageProductLayer page)
    {
        Node.Active = product is not null;
        if (product is null) return;
        (m_product, m_page) = (product, page);
        var info = product.info!;
        KivUtils.DownloadImageAndSetup(info.imgUrl, m_texProduct, info.imgPath);
        m_lbTitle.Text = info.title;
        m_lbDescr.Text = product.descr;
        ProductPrice.Show(m_btnPurchase.Node, product);
        m_btnPurchase.SetEnable(info.rationEndDate == 0, () => ShopController.TellRation(product, info.rationEndDate));
        Show(info);
    }

    protected abstract void Show(ProductAttrInfo info);

    void OnClickPurchase() => m_page.OnClickBuy(m_product);
}
