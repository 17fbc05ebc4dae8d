namespace Game;

/// <summary>Asks about a lesson.</summary>
public class TutorialMsg(string key, bool check) : Msg(MSG_TYPE.TUTORIAL)
{
    public readonly string key = key;
    public readonly bool check = check;
}
