namespace Game;

/// <summary>Shows short messages that need no answer and go by themselves. A new one takes the place of the last.</summary>
public sealed class ToastPopupManager : SingletonBehaviour<ToastPopupManager>
{
    const string ToastName = "ToastMessage";
    const float TimeToRead = 1;
    Node? _goMessage;
    bool isBundleUsed;

    public static new ToastPopupManager Instance => GetOrCreateInstance();

    public void create(string message)
    {
        var template = AssetLoader.Instance.LoadFromFile(ContentLayout.BundleFor(ToastName), ToastName);
        if (template == null) return;
        if (isBundleUsed) AssetLoader.Instance.UnloadAssetBundle(ContentLayout.BundleFor(ToastName));       // it stays open with one use
        isBundleUsed = true;
        var toast = template.Copy(Node);
        (toast.LocalPosition, toast.LocalScale) = (default, Vector3.One);
        toast.Get<ToastMessage>()!.SetInfo(message);
        if (_goMessage != null) _goMessage.DestroyNow();
        _goMessage = toast;
    }

    /// <summary>Another screen comes: what has been read goes with the last one, what has just been said stays.</summary>
    internal void Leave()
    {
        if (_goMessage != null && _goMessage.Get<ClipPlayer>()!.Time > TimeToRead) _goMessage.DestroyNow();
    }
}
