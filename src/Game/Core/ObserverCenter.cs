namespace Game;

/// <summary>Tells each event to everybody who asked for it.</summary>
public sealed class ObserverCenter : SingletonBehaviour<ObserverCenter>
{
    readonly Dictionary<MESSAGE_TYPE, List<IObservable>> _dictObservables = [];

    public static new ObserverCenter Instance => GetOrCreateInstance();

    // The first one stays: its observers would be lost.
    protected override void OnCreate()
    {
        if (!IsSecond) base.OnCreate();
    }

    public void AddObserver(MESSAGE_TYPE eMessageType, IObservable observable)
    {
        if (!_dictObservables.TryGetValue(eMessageType, out var all)) _dictObservables[eMessageType] = all = [];
        if (!all.Contains(observable)) all.Add(observable);
    }

    public void RemoveObserver(MESSAGE_TYPE eMessageType, IObservable observable)
    {
        if (_dictObservables.TryGetValue(eMessageType, out var all)) all.Remove(observable);
    }

    public void Publish(MESSAGE_TYPE eMessageType)
    {
        if (!_dictObservables.TryGetValue(eMessageType, out var all)) return;
        for (int i = 0; i < all.Count; i++) all[i].OnNotify(eMessageType);
    }
}
