namespace Game;

/// <summary>Asks before a further step that costs cash.</summary>
public sealed class AdditionalProgressConfirm : UIConfirmPopup
{
    [Node] Label m_lbCash = null!;

    public static void create(string name, int price, Callback? selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate) =>
        Popup.Instance.Create(name, isAccumulate, true, popup =>
        {
            popup.GetBelow<UIConfirmPopup>()!.SetInfo(selector, cancelSelector, bAutoClose);
            popup.GetBelow<AdditionalProgressConfirm>()!.SetInfo(price);
        });

    public void SetInfo(int price) => m_lbCash.Text = KivUtils.ConvertComma(price);

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "price"));
}
