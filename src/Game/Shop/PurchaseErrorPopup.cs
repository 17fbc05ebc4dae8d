namespace Game;

/// <summary>Tells that a purchase failed, in the store or at the game server, which may be asked again.</summary>
public sealed class PurchaseErrorPopup : UIPopup
{
    public delegate void Callback();

    [Node(Optional = true)] KivSwitch? m_switchStoreError, m_switchOneStore, m_switchErrorCode;
    [Node(Optional = true)] Label? m_lbErrorMsg;
    Callback? m_retry, m_cancel;
    bool m_isLast;

    /// <summary>The game server refused.</summary>
    public static void create(string errorCode, bool isLast, Callback? retryCallback, Callback? cancelCallback, bool isAccumulate)
    {
        var popup = Open<PurchaseErrorPopup>(isLast ? "networkErrorPopup" : "purchaseErrorPopup", isAccumulate);
        (popup.m_retry, popup.m_cancel, popup.m_isLast) = (retryCallback, cancelCallback, isLast || IsFinal(errorCode));
        popup.Show(errorCode, false);
    }

    /// <summary>The store refused.</summary>
    public static void create(string errorCode, bool isAccumulate)
    {
        var popup = Open<PurchaseErrorPopup>("purchaseErrorPopup", isAccumulate);
        popup.m_isLast = true;
        popup.Show(errorCode, true);
    }

    static bool IsFinal(string errorCode) => errorCode is "INVALID_RECEIPT" or "DUPLICATE_RECEIPT";

    void Show(string errorCode, bool isStoreError)
    {
        if (m_switchStoreError == null) return;
        m_switchStoreError.SetCase(isStoreError ? "true" : "false");
        if (m_switchOneStore != null) m_switchOneStore.SetCase("false");
        if (m_lbErrorMsg != null) m_lbErrorMsg.Fill(errorCode);
        if (m_switchErrorCode != null) m_switchErrorCode.SetCase(IsFinal(errorCode) ? errorCode : "default");
    }

    public void onOkBtnClick()
    {
        (m_isLast ? m_cancel : m_retry)?.Invoke();
        Hide();
    }

    public override void onBackBtnClick() => onOkBtnClick();

    public void ShowSample(JsonNode data) => Show(JsonUtils.GetString(data, "errorCode"), JsonUtils.GetBool(data, "isStoreError"));
}
