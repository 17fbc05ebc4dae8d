namespace Game;

/// <summary>The store asks before it sells something.</summary>
public sealed class StorePopup : ModulePopup
{
    [Node] Label m_lbName = null!, m_lbDescr = null!, m_lbPrice = null!;

    public static void Create(ItemList product, Action<bool> closed) => Open<StorePopup>("StorePopup", closed).Show(product);

    /// <summary>For previews.</summary>
    public void SetInfo(JsonNode data) => Show(new("", JsonUtils.GetString(data, "price"), JsonUtils.GetString(data, "title"), JsonUtils.GetString(data, "descr"), "", 0));

    void Show(ItemList product) => (m_lbName.Text, m_lbDescr.Text, m_lbPrice.Text) = (product.localizedTitle, product.localizedDescription, product.formattedString);
}
