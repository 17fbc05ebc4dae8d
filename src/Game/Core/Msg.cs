namespace Game;

/// <summary>A message from one component to another; other messages derive from it and add what they carry.</summary>
public class Msg(int type = 0)
{
    public readonly int msgType = type;

    public Msg(MSG_TYPE type) : this((int)type) { }
}
