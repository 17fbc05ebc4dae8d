namespace Game;

/// <summary>Tells that the server or the account platform didn't answer.</summary>
public sealed class ServerErrorPopup : UIPopup
{
    [Node] KivSwitch m_switchQuit = null!, m_switchNexoErrorTrue = null!, m_switchNexoErrorFalse = null!, m_switchRetry = null!;
    [Node] Label m_lbWWW = null!;
    KivNetAPI.OnMsgCallback? m_onMsg;
    bool m_isQuit;

    public static void create(bool isQuit, KivNetAPI.OnMsgCallback? onMsg, string? wwwerror, bool isNexoError, bool isAccumulate) =>
        Open<ServerErrorPopup>("serverErrorPopup", isAccumulate).SetInfo(isQuit, isNexoError, onMsg, wwwerror);

    public void SetInfo(bool isQuit, bool isNexoError, KivNetAPI.OnMsgCallback? onMsg, string? wwwerror)
    {
        m_lbWWW.Node.Active = !string.IsNullOrEmpty(wwwerror);
        m_lbWWW.Text = wwwerror ?? "";
        Indicator.Instance.hide();
        (m_onMsg, m_isQuit) = (onMsg, isQuit);
        m_switchQuit.SetCase(isQuit ? "TRUE" : "FALSE");
        m_switchRetry.SetCase(!LeadsHome && !BeginsLesson && onMsg is not null ? "TRUE" : "FALSE");        // else nobody sends the request again
        m_switchNexoErrorTrue.SetCase(isNexoError ? "TRUE" : "FALSE");
        m_switchNexoErrorFalse.SetCase(isNexoError ? "TRUE" : "FALSE");
    }

    // A game that was being loaded is found again from the main screen.
    static bool LeadsHome => KivUtils.GetCurrLayerType() == LAYER_TYPE.GAME_LOADING && StatusBar.Instance != null;

    // The coach says once more what to do, unless he still stands there.
    static bool BeginsLesson => TutorialManager.IsRunning && !TutorialManager.Instance.IsSpeaking;

    /// <summary>For previews, like the other ones that take a JsonNode.</summary>
    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetBool(data, "isQuit"), JsonUtils.GetBool(data, "isNexoError"), _ => { }, null);

    public void onOkBtnClick()
    {
        LegacyLog.Log("Error occur layer at: " + KivUtils.GetCurrLayerType());
        if (!m_isQuit)
        {
            onRetryBtnClick();
            return;
        }
        KivUtils.quit();
    }

    public void onRetryBtnClick()
    {
        if (LeadsHome)
        {
            Hide();
            UILobby.Instance.LeaveGame();
            KivNetAPI.RenewClub(hasPlayed: true).Forget();
        }
        else ProcessOkClick();
    }

    // Who asked sends the request again, or the tutorial begins its step anew.
    void ProcessOkClick()
    {
        Hide();
        if (m_onMsg is not null && !BeginsLesson) m_onMsg(new(MSG_TYPE.SERVER_ERROR));
        else if (TutorialManager.IsRunning) TutorialManager.Instance.OnCreatePrevPopupByServerError();
        else KivNetAPI.RenewClub().Forget();
    }

    public override void onBackBtnClick() => onOkBtnClick();
}
