namespace Game;

/// <summary>Asks for a division; the own one is chosen already.</summary>
public sealed class SelectDistrictConfirmPopup : UIConfirmPopup
{
    public delegate void TeamCallBack(string districtCode);

    [Node] KivRadio m_radioDivision = null!;
    TeamCallBack _callback = null!;

    public static void Create(TeamCallBack callback, string initSelectTeamCode, Callback? selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<SelectDistrictConfirmPopup>("SelectDistrictConfirmPopup", isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        popup._callback = callback;
        Choose(popup.m_radioDivision, initSelectTeamCode);
    }

    /// <summary>The main screen calls "ALEast" what is "AL_E" here. Where none is known, it is the first.</summary>
    internal static void Choose(KivRadio divisions, string own) =>
        divisions.Init(Math.Max(0, divisions.toggleButtons.FindIndex(b => own.Length > 2 && b.Key == $"{own[..2]}_{own[2..].TrimStart('_')[0]}")));

    void OnClickOK()
    {
        _callback(m_radioDivision.PressedButtonKey);
        Hide();
    }
}
