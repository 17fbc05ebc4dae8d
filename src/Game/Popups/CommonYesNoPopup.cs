namespace Game;

/// <summary>A message to agree to or not.</summary>
public sealed class CommonYesNoPopup : UIConfirmPopup
{
    [Node] Label _msgLabel = null!;
    [Node("popupTitle")] Label m_title = null!;
    [Node] Node m_btnYes = null!, m_btnNo = null!;

    /// <summary>The deed is the label of what Yes does, mostly that of the button that led here: it names the popup and its answer.</summary>
    public static CommonYesNoPopup create(string msg, Callback? callbackYes, Callback? callbackNo, bool bAutoClose, bool isAccumulate, string? deed = null)
    {
        var popup = Open<CommonYesNoPopup>("commonYesNoPopup", isAccumulate);
        popup.SetInfo(callbackYes, callbackNo, bAutoClose);
        popup._msgLabel.Text = msg;
        if (deed is null) return popup;
        popup.m_title.Id = popup.m_btnYes.GetBelow<Label>()!.Id = deed;
        popup.m_btnNo.GetBelow<Label>()!.Id = "Popup_Cancel";
        return popup;
    }

    public void onClickedYes() => onOkClick();
    public void onClickedNo() => onCloseClick();
}
