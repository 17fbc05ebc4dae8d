namespace Game;

/// <summary>A popup that something in it tells of what happens.</summary>
public abstract class PopupNotifyReceiver<T> : UIPopup
{
    public abstract void Notify(T sender);
}
