namespace Game;

/// <summary>A message with a number.</summary>
public class IntMsg(int msgType, int value) : Msg(msgType)
{
    public readonly int value = value;
}
