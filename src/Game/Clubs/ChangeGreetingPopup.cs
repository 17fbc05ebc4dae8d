namespace Game;

/// <summary>Changes what the club says to its visitors.</summary>
public sealed class ChangeGreetingPopup : UIPopup
{
    const int Shortest = 2, Guide = 0, Forbidden = 1;

    [Node] Label m_lbGreeting = null!;
    [Node] Node m_inputGreeting = null!;
    [Node] KivLabelChangerParser m_lbMsg = null!;
    [Node] KivColorChanger m_colorMsg = null!;
    string before = "";
    Action<string>? changed;

    public static void create(string greeting, Action<string> onChanged, bool isAccumulate)
    {
        var popup = Open<ChangeGreetingPopup>("Popup_changeGreeting", isAccumulate);
        popup.changed = onChanged;
        popup.Show(greeting);
    }

    public void ShowSample(JsonNode data) => Show(JsonUtils.GetString(data, "greeting"));

    void Show(string greeting)
    {
        m_lbGreeting.Text = before = greeting;
        Stage.Current.Keyboard.Focus = m_inputGreeting;
        Say(Guide, false);
    }

    void Say(int text, bool isWarning)
    {
        m_lbMsg.SetLabel(text);
        m_colorMsg.SetColor(isWarning ? 1 : 0);
    }

    void OnChangeTextField()
    {
        var text = UIInputUtils.ReplaceEmojis(m_lbGreeting.Text, "").Replace("\n", "");
        if (text != m_lbGreeting.Text) m_lbGreeting.Text = text;
    }

    void OnClickChange()
    {
        var greeting = m_lbGreeting.Text.Replace("\n", "");
        if (greeting == before) Hide();
        else if (greeting.Trim().Length < Shortest) Say(Guide, true);
        else KivNetAPI.ChangeGreeting(this, greeting, processChange, processError);
    }

    void processChange(JsonNode data)
    {
        changed?.Invoke(JsonUtils.GetString(data, "greeting") is var greeting and not "null" ? greeting : m_lbGreeting.Text);
        Hide();
    }

    bool processError(string code, JsonNode? errorParams)
    {
        switch (code)
        {
            case "FORBIDDEN_WORD": Say(Forbidden, true); return true;
            case "INVALID_GREETING_LENGTH": Say(Guide, true); return true;
            case "GREETING_RESTRICTED": Hide(); return true;
            default: return false;
        }
    }
}
