namespace Game;

/// <summary>Shows a card up close.</summary>
public static class BigPlayerCardPopup
{
    public static void create(PlayerCardInfo info, UIAlertPopup.Callback? okSelector, UIAlertPopup.Callback? cancelSelector, bool isAutoClose, bool isAccumulate) =>
        LegacyLog.Log($"closed: bigPlayerCardPopup ({info.MyPlayer.playerId})");
}
