namespace Game;

/// <summary>Tells that the server didn't answer.</summary>
public sealed class ServerErrorPopup : UIPopup
{
    KivNetAPI.OnMsgCallback? m_onMsg;
    bool m_isQuit;

    public static void create(bool isQuit, KivNetAPI.OnMsgCallback? onMsg, string? wwwerror, bool isNexoError, bool isAccumulate)
    {
        var popup = Open<ServerErrorPopup>("serverErrorPopup", isAccumulate);
        (popup.m_isQuit, popup.m_onMsg) = (isQuit, onMsg);
    }

    void onOkBtnClick()
    {
        if (m_isQuit)
        {
            KivUtils.quit();
            return;
        }
        Hide();
        m_onMsg?.Invoke(new(MSG_TYPE.SERVER_ERROR));
    }
}
