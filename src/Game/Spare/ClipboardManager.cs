namespace Game;

/// <summary>Texts to and from the system's clipboard.</summary>
public sealed class ClipboardManager : SingletonBehaviour<ClipboardManager>
{
    /// <summary>What was read last.</summary>
    public string clipboardMsg { get; private set; } = "";

    public static new ClipboardManager Instance => GetOrCreateInstance();

    public void ExportString(string text) => Stage.Current.Device.Clipboard = text;

    public string ImportString()
    {
        SetCopyText(Stage.Current.Device.Clipboard);
        return clipboardMsg;
    }

    public void SetCopyText(string text) => clipboardMsg = text;
}
