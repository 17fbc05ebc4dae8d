namespace Game;

/// <summary>Changes what the club, or its clan, says to visitors.</summary>
public sealed class ChangeGreetingPopup : UIPopup
{
    public enum GreetingType { GREETING_TYPE_TEAM, GREETING_TYPE_CLAN, GREETING_TYPE_RESTRICTED, GREETING_TYPE_CLAN_REPORT, GREETING_TYPE_CLAN_NOTICE }

    const int Shortest = 2, Forbidden = 2;

    [Node] Label m_lbGreeting = null!;
    [Node] Node m_inputGreeting = null!;
    [Node] KivLabelChangerParser m_lbMsg = null!;
    [Node] KivColorChanger m_colorMsg = null!;
    [Node] KivButton btnOK = null!;
    GreetingType type;
    string before = "";
    Action<string>? changed;

    public static void create(GreetingType type, string greeting, Action<string> onChanged, bool isAccumulate)
    {
        var popup = Open<ChangeGreetingPopup>("Popup_changeGreeting", isAccumulate);
        (popup.type, popup.changed) = (type, onChanged);
        popup.Show(greeting);
    }

    public void ShowSample(JsonNode data) => Show(JsonUtils.GetText(data, "greeting"));

    // How long it may be.
    int Guide => type == GreetingType.GREETING_TYPE_TEAM ? 0 : 1;

    void Show(string greeting)
    {
        m_lbGreeting.Text = before = greeting;
        Stage.Current.Keyboard.Focus = m_inputGreeting;
        Say(Guide, false);
        btnOK.SetEnable(false, "Club_TypeNew");
    }

    void Say(int text, bool isWarning)
    {
        m_lbMsg.SetLabel(text);
        m_colorMsg.SetColor(isWarning ? 1 : 0);
        if (isWarning) Stage.Current.Keyboard.Focus = m_inputGreeting;          // for other words
    }

    void OnChangeTextField()
    {
        var text = UIInputUtils.ReplaceEmojis(m_lbGreeting.Text, "").Replace("\n", "");
        if (text != m_lbGreeting.Text) m_lbGreeting.Text = text;
        Say(Guide, false);
        btnOK.SetEnable(text.Length >= Shortest && text != before, "Club_TypeNew");
    }

    void OnClickChange()
    {
        var greeting = m_lbGreeting.Text.Replace("\n", "");
        if (greeting.Length < Shortest) return;
        if (greeting == before) Hide();
        else if (type == GreetingType.GREETING_TYPE_TEAM) KivNetAPI.ChangeGreeting(this, greeting, processChange, processError);
        else if (type == GreetingType.GREETING_TYPE_CLAN) KivNetAPI.ChangeClanGreeting(this, greeting, processChange, processError);
        else if (type == GreetingType.GREETING_TYPE_CLAN_REPORT) KivNetAPI.ChangeClanIntro(this, greeting, _ => Hide(), processError);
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
            case "INVALID_GREETING_LENGTH" or "INVALID_CLAN_INTRO_LENGTH": Say(Guide, true); return true;
            case "GREETING_RESTRICTED": Hide(); return true;
            default: return false;
        }
    }
}
