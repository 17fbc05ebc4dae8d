namespace Game;

/// <summary>Asks for the password of a league.</summary>
public sealed class EnterPasswordPopup : UIPopup
{
    [Node] Label m_lbPw = null!;
    [Node] Node m_inputPw = null!;
    Action<string> selector = _ => { };

    public static void create(Action<string> selector)
    {
        var popup = Open<EnterPasswordPopup>("enterPasswordPopup", isAccumulate: false);
        popup.selector = selector;
        Stage.Current.Keyboard.Focus = popup.m_inputPw;
    }

    void OnClickOk()
    {
        var password = m_lbPw.Text;
        Hide();
        if (password != "") selector(password);
    }
}
