namespace Game;

/// <summary>Tells that there is a newer version of the game.</summary>
public sealed class UpdateInfoPopup : UIPopup
{
    public delegate void OnMsgCallback(Msg msg);

    UpdateInfo m_pInfo = null!;
    OnMsgCallback? m_onMsg;

    public static void create(UpdateInfo info, OnMsgCallback? callback, bool isAccumulate)
    {
        var popup = Open<UpdateInfoPopup>(info.mandatory ? "updateInfoPopup2" : "updateInfoPopup1", isAccumulate);
        (popup.m_pInfo, popup.m_onMsg) = (info, callback);
    }
}
