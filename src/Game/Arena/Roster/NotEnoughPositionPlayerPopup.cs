namespace Game;

/// <summary>Nobody can play an empty place; it offers a way to find somebody.</summary>
public sealed class NotEnoughPositionPlayerPopup : UIPopup
{
    public Action? callbackOk;

    public static void create(bool isAccumulate, Action? callbackOk) => Open<NotEnoughPositionPlayerPopup>("NotEnoughPositionPlayerPopup", isAccumulate).callbackOk = callbackOk;

    void OnClickOk() => callbackOk?.Invoke();
}
