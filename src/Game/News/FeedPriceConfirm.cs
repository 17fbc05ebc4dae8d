namespace Game;

/// <summary>Asks before something in the news is paid for: a signing, equipment, rousing words. What it is, the template says.</summary>
public sealed class FeedPriceConfirm : UIConfirmPopup
{
    [Node] Label m_lbName = null!, m_lbPrice = null!;
    [Node] KivSwitch m_switchPriceType = null!;

    public static void create(string popupName, string name, bool isCash, int price, Callback ok)
    {
        var popup = Open<FeedPriceConfirm>(popupName, false);
        popup.SetInfo(ok, null, true);
        popup.Show(name, isCash, price);
    }

    void Show(string name, bool isCash, int price)
    {
        m_lbName.Fill(name);
        m_lbPrice.Text = KivUtils.ConvertComma(price);
        m_switchPriceType.SetCase(isCash ? "CASH" : "AP");
    }

    public void ShowSample(JsonNode data) => Show(JsonUtils.GetString(data, "name"), JsonUtils.GetBool(data, "isCash"), JsonUtils.GetInt(data, "price"));
}
