namespace Game;

/// <summary>Tells that there is no connection.</summary>
public sealed class DownloadErrorPopup : UIPopup
{
    KivNetAPI.OnMsgCallback? m_onMsg;
    bool m_isQuit;

    public static void create(bool isQuit, KivNetAPI.OnMsgCallback? onMsg, bool isAccumulate)
    {
        var popup = Open<DownloadErrorPopup>("downloadErrorPopup", isAccumulate);
        (popup.m_isQuit, popup.m_onMsg) = (isQuit, onMsg);
    }
}
