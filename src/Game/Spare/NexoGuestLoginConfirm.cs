namespace Game;

/// <summary>Asks before a login as a guest, and tells what an account would bring.</summary>
public sealed class NexoGuestLoginConfirm : UIConfirmPopup
{
    [Node] Label m_lbCash = null!;

    public static void create(string popupName, int cash, Callback? okSelector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<NexoGuestLoginConfirm>(popupName, isAccumulate);
        popup.SetInfo(okSelector, cancelSelector, bAutoClose);
        popup.m_lbCash.Fill(cash);
    }
}
