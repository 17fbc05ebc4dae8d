namespace Game;

/// <summary>A question whose text stands in the template that the caller names, perhaps with a value.</summary>
public sealed class CommonConfirmPopup : UIConfirmPopup
{
    [Node(Optional = true)] Label? _labelContents;

    public static void create(string popupName, string paramData, Callback? yesCallback, Callback? noCallback, bool isAutoClose, bool isAccumulate)
    {
        var popup = Open<CommonConfirmPopup>(popupName, isAccumulate);
        popup.SetInfo(yesCallback, noCallback, isAutoClose);
        if (popup._labelContents != null) popup._labelContents.Text = paramData;
    }

    void OnClickConfirm() => onOkClick();
    void OnClickCancel() => onCloseClick();
}
