namespace Game;

/// <summary>Asks before a product is bought, and tells what comes with it.</summary>
public sealed class ProductBuyConfirm : UIConfirmPopup
{
    const int AllBonuses = 3;                   // labels: of the first purchase ever, of the first of a month, of an offer

    [Node] Label m_lbName = null!, m_lbPrice = null!, m_lbMileage = null!;
    [Node] Node m_goMileage = null!;
    [Node(Optional = true)] KivSwitch? m_switchIsFirstBonus;
    [Node(Optional = true)] List<Label> m_lbCashs = [];

    public static void create(string popupName, string productName, string priceTag, int firstBonusAmount, int bonusAmount, int mileage, string bonusType,
        Callback? okCallback, Callback? cancelCallback, bool autoClose, bool isAccumulate)
    {
        var popup = Open<ProductBuyConfirm>(popupName, isAccumulate);
        popup.SetInfo(okCallback, cancelCallback, autoClose);
        popup.Show(productName, priceTag, firstBonusAmount, bonusAmount, mileage, bonusType);
    }

    void Show(string productName, string priceTag, int firstBonusAmount, int bonusAmount, int mileage, string bonusType)
    {
        CloseAtMidnight();              // other days have other bonuses
        m_lbName.Fill(productName);
        m_lbPrice.Text = priceTag;
        m_lbMileage.Text = KivUtils.ConvertComma(mileage);
        m_goMileage.Active = mileage > 0;
        if (m_switchIsFirstBonus == null) return;
        m_switchIsFirstBonus.SetCase(firstBonusAmount + bonusAmount > 0 ? bonusType : null);
        if (m_lbCashs.Count != AllBonuses) return;
        switch (bonusType)
        {
            case Product.BONUSTYPE_REAL_FIRST or Product.BONUSTYPE_MONTH_FIRST: foreach (var label in m_lbCashs[..2]) label.Fill(firstBonusAmount); break;
            default: m_lbCashs[2].Fill(bonusAmount); break;
        }
    }

    public void ShowSample(JsonNode data) => Show(JsonUtils.GetString(data, "name"), JsonUtils.GetString(data, "price"), JsonUtils.GetInt(data, "first"), JsonUtils.GetInt(data, "bonus"),
        JsonUtils.GetInt(data, "mileage"), JsonUtils.GetText(data, "type"));
}
