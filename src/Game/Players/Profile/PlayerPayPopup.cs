namespace Game;

/// <summary>Two ways to pay for something that a player gets: one of the club's tickets, or points or cash.</summary>
public sealed class PlayerPayPopup : UIPopup
{
    [Node] TextureWidget m_textureItem = null!, m_texturePrice = null!;
    [Node] Label m_lbItemCnt = null!, m_lbPrice = null!;
    [Node] Label m_lbText = null!, popupTitle = null!;
    [Node(Optional = true)] Label? m_lbLeft;
    Action<bool>? pay;

    /// <summary>Hands over whether the ticket, of which there is a picture, was chosen. Games left are shown when there are any.</summary>
    public static void create(string name, Action<bool> pay, string picture, int count, string money, int price, string text, int left = 0) =>
        Open<PlayerPayPopup>(name, false).SetInfo(pay, picture, count, money, price, text, left);

    void SetInfo(Action<bool>? pay, string picture, int count, string money, int price, string text, int left)
    {
        this.pay = pay;
        KivUtils.SetTexture(picture, m_textureItem);
        KivUtils.SetTexture(MetaInfoItem.PictureOf(money), m_texturePrice);
        m_lbItemCnt.Fill(count);
        m_lbPrice.Fill(KivUtils.ConvertComma(price));
        if (left > 0) (popupTitle.Id, m_lbText.Id) = ("Boost_Extend", "Boost_More");
        m_lbText.Fill(text);
        if (m_lbLeft == null) return;
        m_lbLeft.Node.Parent!.Active = left > 0;
        m_lbLeft.Fill(left);
    }

    void OnClickItem() => Choose(true);
    void OnClickPrice() => Choose(false);

    void Choose(bool usesItem)
    {
        Hide();
        pay?.Invoke(usesItem);
    }

    public void ShowSample(JsonNode data) => SetInfo(null, MetaInfoItem.PictureOf(JsonUtils.GetString(data, "item")), JsonUtils.GetInt(data, "count"), JsonUtils.GetString(data, "money"), JsonUtils.GetInt(data, "price"), JsonUtils.GetString(data, "text"), JsonUtils.GetInt(data, "left"));
}
