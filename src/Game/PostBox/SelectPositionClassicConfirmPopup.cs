namespace Game;

/// <summary>Asks for positions.</summary>
public sealed class SelectPositionClassicConfirmPopup : UIConfirmPopup
{
    public delegate void TeamCallBack(string type);

    TeamCallBack _callback = null!;

    public static void Create(TeamCallBack callback, Callback? selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<SelectPositionClassicConfirmPopup>("selectPositionClassicConfirmPopup", isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        popup._callback = callback;
    }

    void OnClickOK()
    {
        _callback("SP");
        Hide();
    }
}
