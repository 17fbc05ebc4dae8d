namespace Game;

/// <summary>Asks before a player's training is reset, for AP.</summary>
public sealed class PopupTrainingResetConfirm : UIConfirmPopup
{
    [Node] Label m_lbCashSaleBefore = null!, m_lbCashSaleAfter = null!, m_lbCash = null!;
    [Node] KivSwitch m_switchIsSale = null!, m_switchIsSpcReset = null!;

    public static void create(InstructInfo info, bool isSpcReset, Callback ok, Callback? cancel, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<PopupTrainingResetConfirm>("popup_trainingResetConfirm", isAccumulate);
        popup.SetInfo(ok, cancel, bAutoClose);
        popup.SetInfo(info, isSpcReset);
    }

    void SetInfo(InstructInfo info, bool isSpcReset)
    {
        int price = isSpcReset ? info.specialResetAp : info.resetAp;
        m_switchIsSpcReset.SetCase(isSpcReset ? "special" : "normal");
        if (info.isEvent) CloseAtMidnight();
        m_switchIsSale.SetCase(info.isEvent ? "true" : "false");
        m_lbCash.Text = m_lbCashSaleBefore.Text = KivUtils.ConvertComma(price);
        m_lbCashSaleAfter.Text = KivUtils.ConvertComma(info.calcEventAP(price, info.trainingSaleRatio, info.isEvent));
    }

    public void ShowSample(JsonNode data) => SetInfo(new(data), JsonUtils.GetBool(data, "keeps"));
}
