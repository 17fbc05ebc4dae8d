namespace Game;

/// <summary>Tells what an item has done.</summary>
public static class ItemResultMsgPopup
{
    public static void create(string msg, CommonOKPopup.Callback? ok, UIConfirmPopup.Callback? cancel, bool bAutoClose, bool isAccumulate) => CommonOKPopup.create(msg, ok, isAccumulate);
}
