namespace Game;

/// <summary>A button was clicked.</summary>
public class BtnClickMsg(string btnId) : Msg(MSG_TYPE.BTN_CLICK)
{
    public readonly string btnId = btnId;
}
