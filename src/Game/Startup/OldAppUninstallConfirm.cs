namespace Game;

/// <summary>Asks whether to remove an older game that was installed separately.</summary>
public sealed class OldAppUninstallConfirm : UIConfirmPopup
{
    public static void create(string popupName, Callback? okSelector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate) =>
        Open<OldAppUninstallConfirm>(popupName, isAccumulate).SetInfo(okSelector, cancelSelector, bAutoClose);
}
