namespace Game;

/// <summary>Asks for a division.</summary>
public sealed class SelectDistrictConfirmPopup : UIConfirmPopup
{
    public delegate void TeamCallBack(string teamCode);

    TeamCallBack _callback = null!;
    string _selectedDistrictCode = "";

    public static void Create(TeamCallBack callback, string initSelectTeamCode, Callback? selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<SelectDistrictConfirmPopup>("SelectDistrictConfirmPopup", isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        (popup._callback, popup._selectedDistrictCode) = (callback, initSelectTeamCode);
    }

    void OnClickOK()
    {
        _callback(_selectedDistrictCode);
        Hide();
    }
}
