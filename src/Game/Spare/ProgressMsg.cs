namespace Game;

/// <summary>How far something is.</summary>
public class ProgressMsg(int msgType, int curr, int total) : Msg(msgType)
{
    public readonly int curr = curr, total = total;
}
