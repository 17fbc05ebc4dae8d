namespace Game;

/// <summary>Tells of an error that nobody has handled. Several lie over each other.</summary>
public sealed class DefaultErrorPopup : CommonPopup
{
    public delegate void Callback();

    [Node] Label popupTitle = null!;
    Callback? m_callback;
    KivNetAPI.OnMsgCallback? m_onMsg;
    bool m_isQuit;

    /// <summary>A code with a text of its own is an answer that the game expects: nothing went wrong then.</summary>
    public static bool IsExpected(string code) => code is not "SERVER_ERROR" && Texts.Find("E_" + code) is not null;

    public static void create(string msg, bool isQuit, KivNetAPI.OnMsgCallback? onMsg, Callback? callback, bool isAccumulate, string code = "")
    {
        bool isTutorial = TutorialManager.IsRunning;
        var popup = Open<DefaultErrorPopup>("defaultErrorPopup", isAccumulate || isTutorial, isDuplicated: true);
        popup.SetInfo(msg, isQuit);
        if (!isQuit && IsExpected(code)) popup.popupTitle.Id = "Popup_Refused";
        popup.SetInfo(isQuit, onMsg, callback);
    }

    public void SetInfo(bool isQuit, KivNetAPI.OnMsgCallback? onMsg, Callback? callback) => (m_isQuit, m_onMsg, m_callback) = (isQuit, onMsg, callback);

    public override void onCloseClick()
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

    public void onRetryBtnClick()
    {
        m_onMsg?.Invoke(new(MSG_TYPE.SERVER_ERROR));
        Hide();
    }
}
