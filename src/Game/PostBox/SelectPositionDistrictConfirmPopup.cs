namespace Game;

/// <summary>Asks for positions and a division.</summary>
public sealed class SelectPositionDistrictConfirmPopup : UIConfirmPopup
{
    public delegate void TeamCallBack(string type, string districtCode);

    [Node] KivRadio m_radioDivision = null!;
    TeamCallBack _callback = null!;

    public static void Create(TeamCallBack callback, string initSelectTeamCode, ItemPositionType type, Callback? selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<SelectPositionDistrictConfirmPopup>("selectPositionDistrictConfirmPopup", isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        popup._callback = callback;
        popup.Node.Get<PositionChoice>()!.SetInfo(type);
        SelectDistrictConfirmPopup.Choose(popup.m_radioDivision, initSelectTeamCode);
    }

    void OnClickOK()
    {
        _callback(Node.Get<PositionChoice>()!.Key, m_radioDivision.PressedButtonKey);
        Hide();
    }
}
