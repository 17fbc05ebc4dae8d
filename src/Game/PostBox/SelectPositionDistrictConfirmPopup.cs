namespace Game;

/// <summary>Asks for positions and a division.</summary>
public sealed class SelectPositionDistrictConfirmPopup : UIConfirmPopup
{
    public delegate void TeamCallBack(string type, string teamCode);

    TeamCallBack _callback = null!;
    ItemPositionType _type;
    string _selectedDistrictCode = "";

    public static void Create(TeamCallBack callback, string initSelectTeamCode, ItemPositionType type, Callback? selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<SelectPositionDistrictConfirmPopup>("selectPositionDistrictConfirmPopup", isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        (popup._callback, popup._selectedDistrictCode, popup._type) = (callback, initSelectTeamCode, type);
    }

    void OnClickOK()
    {
        _callback(_type == ItemPositionType.SELECT_POSITION_FIELDER ? "IF" : "SP", _selectedDistrictCode);
        Hide();
    }
}
