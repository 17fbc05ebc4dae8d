namespace Game;

/// <summary>Asks for one of the four groups of positions.</summary>
public sealed class SelectPositionClassicConfirmPopup : UIConfirmPopup
{
    public delegate void TeamCallBack(string type);

    [Node] KivRadio m_radioPosition = null!;
    TeamCallBack _callback = null!;

    public static void Create(TeamCallBack callback, Callback? selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<SelectPositionClassicConfirmPopup>("selectPositionClassicConfirmPopup", isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        popup._callback = callback;
        popup.m_radioPosition.Init(0);
    }

    void OnClickOK()
    {
        _callback(m_radioPosition.PressedButtonKey);
        Hide();
    }
}
