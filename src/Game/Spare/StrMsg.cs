namespace Game;

/// <summary>A message with a text.</summary>
public class StrMsg(int msgType, string str) : Msg(msgType)
{
    public readonly string str = str;
}
