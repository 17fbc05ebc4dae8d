namespace Game;

/// <summary>Takes what others hand to it.</summary>
public abstract class NotifyReceiver<T> : Component
{
    public abstract void Notify(T value);
}
