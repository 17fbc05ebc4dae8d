namespace Game;

/// <summary>Reports an event by its code.</summary>
public class EventMsg(string eventCode) : Msg(MSG_TYPE.EVENT)
{
    public readonly string eventCode = eventCode;
}
