namespace Game;

public enum GreetingType { GREETING_TYPE_TEAM, GREETING_TYPE_CLAN, GREETING_TYPE_RESTRICTED, GREETING_TYPE_CLAN_REPORT, GREETING_TYPE_CLAN_NOTICE }

/// <summary>Changes what the club or the clan says to its visitors.</summary>
public sealed class ChangeGreetingPopup : UIPopup
{
    const int Shortest = 2, Forbidden = 2, ClanIntro = 3;

    [Node] Label m_lbGreeting = null!;
    [Node] KivLabelChangerParser m_lbMsg = null!;
    [Node] KivColorChanger m_colorMsg = null!;
    GreetingType type;
    string before = "";
    Action<string>? changed;

    int Guide => type == GreetingType.GREETING_TYPE_TEAM ? 0 : 1;

    public static void create(GreetingType greetingType, string greeting, Action<string>? onChanged, bool isAccumulate)
    {
        var popup = Open<ChangeGreetingPopup>("Popup_changeGreeting", isAccumulate);
        popup.changed = onChanged;
        popup.Show(greetingType, greeting);
    }

    /// <summary>For previews.</summary>
    public void SetInfo(JsonNode data) => Show(GreetingType.GREETING_TYPE_TEAM, JsonUtils.GetString(data, "greeting"));

    void Show(GreetingType greetingType, string greeting)
    {
        (type, before) = (greetingType, greeting);
        m_lbGreeting.Text = greeting;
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
        SoundPlayer.Instance.Play("EF_009");
        var greeting = m_lbGreeting.Text.Replace("\n", "");
        if (greeting == before) Hide();
        else if (greeting.Trim().Length < Shortest) Say(Guide, true);
        else if (type == GreetingType.GREETING_TYPE_TEAM) KivNetAPI.ChangeGreeting(this, greeting, processChange, processError);
        else if (type == GreetingType.GREETING_TYPE_CLAN) KivNetAPI.ChangeClanGreeting(this, greeting, processChange, processError);
        else if (type == GreetingType.GREETING_TYPE_CLAN_REPORT) KivNetAPI.ChangeClanIntro(this, greeting, processChange, processError);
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
            case "INVALID_CLAN_INTRO_LENGTH": Say(ClanIntro, true); return true;
            case "GREETING_RESTRICTED": Hide(); return true;
            default: return false;
        }
    }
}
