namespace Game;

/// <summary>A message to agree to or not.</summary>
public sealed class CommonYesNoPopup : UIConfirmPopup
{
    [Node] Label _msgLabel = null!;

    public static void create(string msg, Callback? callbackYes, Callback? callbackNo, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<CommonYesNoPopup>("commonYesNoPopup", isAccumulate);
        popup.SetInfo(callbackYes, callbackNo, bAutoClose);
        popup._msgLabel.Text = msg;
    }

    public void onClickedYes() => onOkClick();
    public void onClickedNo() => onCloseClick();
}
