namespace Game;

/// <summary>Brings each kind of message to its one listener: a node, or a component, whose whole node then hears it.</summary>
public sealed class MsgManager
{
    readonly Dictionary<int, Thing> m_msgListeners = [];
    Queue<Msg> m_delayMsgs = [];

    public static MsgManager Instance => Stage.Current.One<MsgManager>();

    /// <summary>Refused while the type has a living listener.</summary>
    public void subscribe(int msgType, Thing target)
    {
        if (m_msgListeners.GetValueOrDefault(msgType) == null) m_msgListeners[msgType] = target;
        else LegacyLog.LogWarning($"message {msgType} has a listener already");
    }

    public void subscribe(IEnumerable<int> msgTypes, Thing target)
    {
        foreach (int type in msgTypes) subscribe(type, target);
    }

    public void unsubscribe(int msgType, Thing target)
    {
        if (ReferenceEquals(m_msgListeners.GetValueOrDefault(msgType), target)) m_msgListeners.Remove(msgType);
    }

    public void unsubscribe(IEnumerable<int> msgTypes, Thing target)
    {
        foreach (int type in msgTypes) unsubscribe(type, target);
    }

    public void unsubscribeAll(Thing target) => unsubscribe(m_msgListeners.Keys.ToArray(), target);

    public void publish(Msg msg)
    {
        var listener = m_msgListeners.GetValueOrDefault(msg.msgType);
        if (listener == null) return;
        (listener is Component part ? part.Node : (Node)listener).Send("onMsg", msg);
    }

    public void publishDelayMsg(Msg msg) => m_delayMsgs.Enqueue(msg);

    /// <summary>Messages that are queued meanwhile wait for the next call.</summary>
    public void processDelayMsgs()
    {
        var due = m_delayMsgs;
        m_delayMsgs = [];
        foreach (var msg in due) publish(msg);
    }
}
