namespace Game;

/// <summary>Tells of an error that nobody has handled.</summary>
public sealed class DefaultErrorPopup : UIPopup
{
    public delegate void Callback();

    [Node] Label m_lbMsgQuitTrue = null!, m_lbMsgQuitFalse = null!;
    Callback? m_callback;
    KivNetAPI.OnMsgCallback? m_onMsg;
    bool m_isQuit;

    public static void create(string msg, bool isQuit, KivNetAPI.OnMsgCallback? onMsg, Callback? callback, bool isAccumulate)
    {
        var popup = Open<DefaultErrorPopup>("defaultErrorPopup", isAccumulate);
        popup.m_lbMsgQuitTrue.Text = popup.m_lbMsgQuitFalse.Text = msg.Replace("\\n", "\n");
        (popup.m_isQuit, popup.m_onMsg, popup.m_callback) = (isQuit, onMsg, callback);
    }

    void onCloseClick()
    {
        if (m_isQuit)
        {
            KivUtils.quit();
            return;
        }
        m_onMsg?.Invoke(new(MSG_TYPE.SERVER_ERROR));
        m_callback?.Invoke();
        Hide();
    }
}
