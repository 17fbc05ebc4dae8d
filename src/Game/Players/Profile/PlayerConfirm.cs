namespace Game;

/// <summary>A question about a player: what is to be done, and what it costs or brings.</summary>
public sealed class PlayerConfirm : UIConfirmPopup
{
    [Node(Optional = true)] Label? m_lbText, m_lbLeft;
    [Node] Label m_lbSum = null!;
    [Node(Optional = true)] KivSwitch? m_switchKind;

    /// <summary>The popup stays until the answer is there; what its template doesn't show may be left out.</summary>
    public static void create(string name, Callback ok, int sum, string text = "", string left = "", string? kind = null) =>
        Open<PlayerConfirm>(name, false).SetInfo(ok, sum, text, left, kind);

    void SetInfo(Callback? ok, int sum, string text, string left, string? kind)
    {
        SetInfo(ok, null, false);
        m_lbSum.Fill(KivUtils.ConvertComma(sum));
        if (m_lbText != null) m_lbText.Fill(text);
        if (m_lbLeft != null) m_lbLeft.Fill(left);
        if (m_switchKind != null) m_switchKind.SetCase(kind);
    }

    public void ShowSample(JsonNode data) =>
        SetInfo(null, JsonUtils.GetInt(data, "sum"), JsonUtils.GetText(data, "text"), JsonUtils.GetText(data, "left"), JsonUtils.GetText(data, "kind"));
}
