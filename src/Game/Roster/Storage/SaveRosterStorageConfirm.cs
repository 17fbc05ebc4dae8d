namespace Game;

/// <summary>Asks before a line-up is stored, with a note if the player likes.</summary>
public sealed class SaveRosterStorageConfirm : UIPopup
{
    public delegate void Callback(string memo);

    [Node] Label m_lbMessage = null!, m_lbInput = null!;
    [Node] Node inputName = null!;
    [Node] KivLabelChangerParser m_changerParserNoti = null!;
    [Node] KivColorChanger m_colorChangerNoti = null!;
    Callback? m_okSelector;
    bool isClickConfirm;

    /// <summary>Whoever would lose a line-up by it hears so.</summary>
    public static void create(int no, string memo, Callback okSelector, bool showLimit, bool isAccumulate, bool replaces)
    {
        var popup = Open<SaveRosterStorageConfirm>("saveRosterStorageConfirm", isAccumulate);
        popup.m_lbMessage.Id = replaces ? "Storage_SaveText" : "Storage_SaveFree";
        popup.SetInfo(no, memo, okSelector, showLimit);
    }

    public void SetInfo(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "no"), JsonUtils.GetText(data, "memo"), null, true);

    public void SetInfo(int no, string memo, Callback? okSelector, bool showLimit)
    {
        m_okSelector = okSelector;
        m_lbMessage.Fill(no);
        m_lbInput.Text = memo;
        Stage.Current.Keyboard.Focus = inputName;
        m_changerParserNoti.SetLabel(showLimit ? 1 : 0);
        m_colorChangerNoti.SetColor(showLimit ? 1 : 0);
    }

    void OnChangeMemo() => m_lbInput.Text = UIInputUtils.ReplaceEmojis(m_lbInput.Text, "");            // no font has them

    void OnClickConfirm()
    {
        if (isClickConfirm) return;
        isClickConfirm = true;
        m_okSelector?.Invoke(string.IsNullOrWhiteSpace(m_lbInput.Text) ? "" : m_lbInput.Text);
    }
}
