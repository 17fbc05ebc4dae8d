namespace Game;

/// <summary>Tells that there is a newer version of the game. One that is mandatory can't be put off.</summary>
public sealed class UpdateInfoPopup : UIPopup
{
    public delegate void OnMsgCallback(Msg msg);

    [Node] List<Label> descrs = [];
    UpdateInfo m_pInfo = null!;
    OnMsgCallback? m_onMsg;

    public static void create(UpdateInfo info, OnMsgCallback? callback, bool isAccumulate) =>
        Open<UpdateInfoPopup>(info.mandatory ? "updateInfoPopup2" : "updateInfoPopup1", isAccumulate).SetInfo(info, callback);

    public void SetInfo(UpdateInfo info, OnMsgCallback? callback)
    {
        (m_pInfo, m_onMsg) = (info, callback);
        ServerMaintenancePopup.ShowLines(descrs, info.descr);
    }

    public void onOkBtnClick()
    {
        KivUtils.openURL(m_pInfo.updateUrl);
        KivUtils.quit();
    }

    public void onCancleBtnClick()
    {
        m_onMsg?.Invoke(new(MSG_TYPE.CLIENT_UPDATE_CANCEL));
        Hide();
    }

    public override void onBackBtnClick()
    {
        if (m_pInfo.mandatory) onOkBtnClick(); else onCancleBtnClick();
    }
}
