/*
 * Asks for confirmation and shows the price with thousands separated. The static create opens the
 * popup, then sets the callbacks and the price in two calls; the JSON overload reads "price" and
 * ends in the same label.
 */
namespace Game;

/// <summary>Asks before a locker is bought.</summary>
public sealed class ExtendRosterStorageConfirm : UIConfirmPopup
{
    [Node] Label m_lbCash = null!;

    public static void create(string name, int price, Callback? selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<ExtendRosterStorageConfirm>(name, isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        popup.SetInfo(price);
    }

    public void SetInfo(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "price"));
    public void SetInfo(int price) => m_lbCash.Text = KivUtils.ConvertComma(price);
}
