namespace Game;

/// <summary>Lets the events of a clip call what a screen or the template has registered: OnCalled with the place in the list.</summary>
public sealed class KivAnimationReceiver : Component
{
    public Handlers callback = new();

    public void SetCallback(List<Action> callbacks)
    {
        callback.Clear();
        callbacks.ForEach(callback.Add);
    }

    public void SetCallback(Action callback, bool isClearList)
    {
        if (isClearList) this.callback.Clear();
        this.callback.Add(callback);
    }

    public void OnCalled(int index)
    {
        if (!callback.RunOne(index)) Stage.Log("Out of Range Callback Infos :" + index);
    }
}
