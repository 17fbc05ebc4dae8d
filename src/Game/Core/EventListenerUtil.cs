namespace Game;

/// <summary>Keeps a listener from being registered twice.</summary>
public static class EventListenerUtil
{
    public static void SafeAddListener(this Handlers handlers, Action listener)
    {
        handlers.Remove(listener);
        handlers.Add(listener);
    }

    public static void SafeAddListener<T>(ref Action<T>? handlers, Action<T> listener)
    {
        handlers -= listener;
        handlers += listener;
    }

    /// <summary>Leaves those that the template wrote.</summary>
    public static void ClearListener(this Handlers handlers) => handlers.ClearAdded();
}
