namespace Game;

/// <summary>Takes a new name or greeting. What the server refuses is told here, and the text stays for a correction.</summary>
public sealed class ClanNameChangeConfirm : UIPopup
{
    static readonly string[] warnings = ["", "INVALID_CHARACTER", "DUPLICATE_CLAN_NAME", "NOT_ENOUGH_CASH", "FORBIDDEN_WORD", "INVALID_CLAN_NAME_LENGTH", "INVALID_GREETING_LENGTH"];
    // They look like nothing at all.
    const string invisible = "\u3164\u3258\u2800";

    [Node(Optional = true)] Label? m_lbCash;
    [Node] KivLabelChangerParser m_changerParserWarning = null!;
    [Node] Label m_lbTextField = null!;
    [Node] Node m_inputTextField = null!;
    ClanManagementInfo m_targetClanManagement = null!;
    string before = "";

    public static void create(bool isChangeNamePopup, string text, int cash, ClanManagementInfo settings)
    {
        var popup = Open<ClanNameChangeConfirm>(isChangeNamePopup ? "clanNameChangeConfirm" : "clanGreetingChangeConfirm", isAccumulate: false);
        (popup.before, popup.m_targetClanManagement) = (text, settings);
        popup.m_lbTextField.HasMarks = false;
        popup.m_lbTextField.Text = text;
        Stage.Current.Keyboard.Focus = popup.m_inputTextField;
        if (popup.m_lbCash != null) popup.m_lbCash.Text = cash.ToString();
    }

    void OnChangeTextField()
    {
        m_lbTextField.Text = ClanCreateLayer.OneLine(m_lbTextField.Text);
        m_changerParserWarning.Node.Active = false;             // it was about the text before
    }

    void OnClickChangeName()
    {
        m_changerParserWarning.Node.Active = false;
        var text = m_lbTextField.Text;
        if (text == "" || text == before) Hide();
        else if (text.Any(c => char.IsWhiteSpace(c) || invisible.Contains(c))) showMsg("INVALID_CHARACTER");
        else KivNetAPI.Repeat(this, () => KivNetAPI.ChangeClanName(null, text, ProcessChangeClanName, ProcessError));
    }

    void OnClickChangeGreeting()
    {
        m_changerParserWarning.Node.Active = false;
        KivNetAPI.Repeat(this, () => KivNetAPI.ChangeClanGreeting(null, m_lbTextField.Text, ProcessChangeGreeting, ProcessError));
    }

    void ProcessChangeClanName(JsonNode data)
    {
        Hide();
        GameContext.Instance.TakeTeam(data);
        if (m_targetClanManagement != null) m_targetClanManagement.InitInfo(new(JsonUtils.GetNode(data, "info")));
    }

    void ProcessChangeGreeting(JsonNode data)
    {
        Hide();
        if (m_targetClanManagement != null) m_targetClanManagement.ChangeClanGreeting(JsonUtils.GetText(data, "greeting"));
    }

    bool ProcessError(string errorCode, JsonNode? errorParams)
    {
        if (!warnings.Contains(errorCode)) return false;
        showMsg(errorCode);
        return true;
    }

    void showMsg(string code)
    {
        m_changerParserWarning.Node.Active = true;
        Stage.Current.Keyboard.Focus = m_inputTextField;        // for another one
        m_changerParserWarning.SetLabel(Array.IndexOf(warnings, code) is > 0 and < 5 and var i ? i : 0);
    }
}
