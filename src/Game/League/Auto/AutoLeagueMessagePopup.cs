namespace Game;

/// <summary>Asks whether automatic games shall stop, or tells why they have; then it sums them up.</summary>
public sealed class AutoLeagueMessagePopup : UIPopup
{
    public enum PopupType { NONE, PAUSE, FINISHED, ENERGY_SHORTAGE, RESULT }

    public const string Name = "commonPopup_autoLeague";
    const string ResultTitle = "Auto_Result";

    [Node] KivSwitch m_switchButtons = null!, m_switchPicture = null!;
    [Node] Label popupTitle = null!, messageLabel = null!;
    [Node] ScrollView scrollView = null!;
    PopupType popupType;
    bool isShowResult;

    /// <summary>All but the question end the run at once.</summary>
    public static AutoLeagueMessagePopup Create(PopupType type)
    {
        var popup = Open<AutoLeagueMessagePopup>(Name, true);
        popup.SetInfo(type);
        return popup;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        scrollView.contentPivot = Pivot.Left;           // what is short stands in the middle
    }

    public void SetInfo(PopupType type)
    {
        SetOption(POPUP_OPTION_PREVENT_HIDE_ALL);
        (popupType, isShowResult) = (type, false);
        m_switchButtons.SetCase(type == PopupType.PAUSE ? "yesno" : "ok");
        m_switchPicture.SetCase("message");
        if (type != PopupType.PAUSE) AutoLeagueManager.Instance.AutoLeagueStop(true, false);
        if (type == PopupType.RESULT) ShowResult();
        else messageLabel.Id = type switch { PopupType.PAUSE => "Auto_Question", PopupType.FINISHED => "Auto_Finished", _ => "Auto_NoEnergy" };
        if (type != PopupType.ENERGY_SHORTAGE) return;
        if (AutoLeagueSettingPopup.TicketsLeft is > 0 and var left) messageLabel.Text = Texts.Of("Auto_EnergyItems", left);
        else if (AutoLeagueManager.Instance.LacksCash) messageLabel.Id = "Auto_NoCash";
    }

    void OnClickConfirm()
    {
        if (isShowResult)
        {
            AutoLeagueManager.Instance.ClearRewardItem();
            OnClickYes();
            return;
        }
        if (popupType == PopupType.PAUSE) AutoLeagueManager.Instance.AutoLeagueStop(true, false);
        ShowResult();
    }

    void ShowResult()
    {
        isShowResult = true;
        Stage.Current.Touch.Renew();            // a double click doesn't close it unread
        popupTitle.Id = ResultTitle;
        m_switchButtons.SetCase("ok");
        m_switchPicture.SetCase("result");
        var summary = AutoLeagueManager.Instance.GetSummary().TrimEnd();
        if (summary != "") messageLabel.Text = summary;
        else OnClickConfirm();                  // not one game is over
    }

    // What has been told is read; a question is answered with no.
    public override void onBackBtnClick()
    {
        if (popupType == PopupType.PAUSE && !isShowResult) onCancelClick(); else OnClickConfirm();
    }

    public override void onCloseClick() => onBackBtnClick();

    public void ShowSample(JsonNode data)
    {
        bool isQuestion = JsonUtils.GetBool(data, "isQuestion");
        m_switchButtons.SetCase(isQuestion ? "yesno" : "ok");
        m_switchPicture.SetCase(isQuestion ? "message" : "result");
        if (!isQuestion) popupTitle.Id = ResultTitle;
        messageLabel.Text = JsonUtils.GetString(data, "text");
    }
}
