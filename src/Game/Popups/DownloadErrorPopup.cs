namespace Game;

/// <summary>Tells that there is no connection, or that a download has failed. There is never a second one.</summary>
public sealed class DownloadErrorPopup : UIPopup
{
    const string PopupName = "downloadErrorPopup";

    [Node] KivSwitch m_switchQuit = null!;
    KivNetAPI.OnMsgCallback? m_onMsg;
    bool m_isQuit;

    public static void create(bool isQuit, KivNetAPI.OnMsgCallback? onMsg, bool isAccumulate)
    {
        if (Stage.Current.Root.Find(PopupName) is var open && open != null && open.ActiveInTree) return;
        Open<DownloadErrorPopup>(PopupName, isAccumulate).SetInfo(isQuit, onMsg);
    }

    public void SetInfo(bool isQuit, KivNetAPI.OnMsgCallback? onMsg)
    {
        (m_isQuit, m_onMsg) = (isQuit, onMsg);
        Indicator.Instance.hide();
        KivUtils.StopDownloadTasks();
        m_switchQuit.SetCase(isQuit ? "TRUE" : "FALSE");
    }

    public void SetInfo(JsonNode data) => SetInfo(JsonUtils.GetBool(data, "isQuit"), null);

    public void onOkBtnClick()
    {
        if (!m_isQuit)
        {
            onRetryBtnClick();
            return;
        }
        KivUtils.quit();
    }

    public void onRetryBtnClick()
    {
        m_onMsg?.Invoke(new(MSG_TYPE.SERVER_ERROR));
        Hide();
    }

    public override void onBackBtnClick() => onOkBtnClick();
}
