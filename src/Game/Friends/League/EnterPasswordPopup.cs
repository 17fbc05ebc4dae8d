namespace Game;

/// <summary>Asks for the password of a league.</summary>
public sealed class EnterPasswordPopup : UIPopup
{
    [Node] Label m_lbPw = null!;
    Action<string> selector = _ => { };

    public static void create(Action<string> selector) => Open<EnterPasswordPopup>("enterPasswordPopup", isAccumulate: false).selector = selector;

    void OnClickOk()
    {
        var password = m_lbPw.Text;
        Hide();
        if (password != "") selector(password);
    }
}
