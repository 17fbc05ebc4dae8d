namespace Game;

/// <summary>Asks before mileage is spent.</summary>
public sealed class MileageItemBuyConfirm : UIConfirmPopup
{
    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbName = null!, m_lbWhat = null!, m_lbPrice = null!;
    [Node] KivLabelParser label_monthlyLimit = null!;

    public static void create(string popupName, MileageItem slotInfo, Callback okAction, bool isAccumulate)
    {
        var popup = Open<MileageItemBuyConfirm>(popupName, isAccumulate);
        popup.SetInfo(okAction, null, bAutoClose: true);
        popup.Show(slotInfo);
    }

    public void ShowSample(JsonNode data) => Show(new(data));

    void Show(MileageItem slotInfo)
    {
        (m_lbName.Text, m_lbWhat.Text) = (slotInfo.name, slotInfo.descr);
        KivUtils.SetTexture(slotInfo.imgPath, m_texItem);
        m_lbPrice.Text = KivUtils.ConvertComma(slotInfo.mileage);
        label_monthlyLimit.Node.Active = slotInfo.monthlyLimit != 0;
        label_monthlyLimit.SetString($"{slotInfo.buyCnt}", $"{slotInfo.monthlyLimit}");
    }
}
