namespace Game;

/// <summary>Wants to hear from the ObserverCenter.</summary>
public interface IObservable
{
    void OnNotify(MESSAGE_TYPE eMessageType);
}
