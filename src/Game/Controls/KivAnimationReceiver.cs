namespace Game;

/// <summary>Lets the events of a clip call what a screen has registered: OnCalled with the place in the list.</summary>
public sealed class KivAnimationReceiver : Component
{
    readonly List<Action> callbackInfos = [];

    public void SetCallback(List<Action> callbacks)
    {
        callbackInfos.Clear();
        callbackInfos.AddRange(callbacks);
    }

    public void SetCallback(Action callback, bool isClearList)
    {
        if (isClearList) callbackInfos.Clear();
        callbackInfos.Add(callback);
    }

    public void OnCalled(int index)
    {
        if (index >= 0 && index < callbackInfos.Count) callbackInfos[index]();
        else LegacyLog.LogWarning("Out of Range Callback Infos :" + index);
    }
}
