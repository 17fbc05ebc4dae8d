namespace Game;

/// <summary>A plain message, whose look tells whether the game ends with it.</summary>
public class CommonPopup : UIPopup
{
    [Node] Label m_lbMsgQuitTrue = null!, m_lbMsgQuitFalse = null!;
    [Node] KivSwitch m_switchLabel = null!, m_switchBtn = null!;

    /// <summary>Whatever it shows, its buttons only close it.</summary>
    public static void create(string msg, bool isQuit, bool isAccumulate) => Open<CommonPopup>("defaultErrorPopup", isAccumulate).SetInfo(msg, isQuit);

    public void SetInfo(string msg, bool isQuit)
    {
        m_lbMsgQuitTrue.Text = m_lbMsgQuitFalse.Text = msg.Replace("\\n", "\n");
        m_switchLabel.SetCase(isQuit ? "TRUE" : "FALSE");
        m_switchBtn.SetCase(isQuit ? "TRUE" : "FALSE");
    }

    public void SetInfo(JsonNode data) => SetInfo(JsonUtils.GetString(data, "msg"), JsonUtils.GetBool(data, "isQuit"));

    public override void onBackBtnClick() => onCloseClick();
}
