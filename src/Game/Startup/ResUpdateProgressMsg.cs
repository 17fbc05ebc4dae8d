namespace Game;

/// <summary>One more file of a patch is there.</summary>
public sealed class ResUpdateProgressMsg(int curr, int total, int priority, string filename) : Msg(MSG_TYPE.RES_UPDATE_PROGRESS)
{
    public readonly int curr = curr, total = total, priority = priority;
    public readonly string filename = filename;
}
