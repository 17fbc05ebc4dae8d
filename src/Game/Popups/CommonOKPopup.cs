namespace Game;

/// <summary>A message to confirm.</summary>
public sealed class CommonOKPopup : UIPopup
{
    public delegate void Callback();

    [Node] Label _msgLabel = null!;
    Callback? _callback;

    public static void create(string msg, Callback? callback, bool isAccumulate)
    {
        var popup = Open<CommonOKPopup>("commonOKPopup", isAccumulate);
        (popup._msgLabel.Text, popup._callback) = (msg, callback);
    }

    /// <summary>Whether the player is reading this message now.</summary>
    public static bool IsShown(string msg) =>
        Popup.Instance.GetTopMost() is var top && top != null && top.GetBelow<CommonOKPopup>() is var shown && shown != null && shown._msgLabel.Text == msg;

    public void onClickedOK()
    {
        OnClickYes();
        _callback?.Invoke();
    }

    public override void onBackBtnClick() => onClickedOK();
}
