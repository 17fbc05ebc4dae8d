namespace Game;

/// <summary>Shows short messages that need no answer.</summary>
public sealed class ToastPopupManager : SingletonBehaviour<ToastPopupManager>
{
    public static new ToastPopupManager Instance => GetOrCreateInstance();

    public void create(string message) => LegacyLog.Log("toast: " + message);
}
