namespace Game;

/// <summary>Asks once for each visit before a trade takes cash.</summary>
public sealed class TradeUseCashConfirmPopup : UIPopup
{
    [Node] Label m_lbText = null!;
    TradeOption? m_pOption;
    Action<TRADE_PRESERVE_USETYPE>? m_callback;

    public static void create(TradeOption option, Action<TRADE_PRESERVE_USETYPE> callback)
    {
        var popup = Open<TradeUseCashConfirmPopup>("tradeUseCashConfirm", false);
        (popup.m_pOption, popup.m_callback) = (option, callback);
        popup.m_lbText.Fill(KivUtils.ConvertComma(option.cashPrice));
    }

    void OnUseCashConfirm()
    {
        Hide();
        if (m_pOption is not null) m_pOption.useCashConfirmed = true;
        m_callback?.Invoke(TRADE_PRESERVE_USETYPE.USE_CASH);
    }
}
