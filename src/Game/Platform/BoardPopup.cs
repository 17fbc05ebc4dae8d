namespace Game;

/// <summary>A board with notices: their titles on the left, the chosen one on the right.</summary>
public sealed class BoardPopup : ModulePopup
{
    [Node] BoardSlot m_slot = null!;
    [Node] Node m_table = null!;
    [Node] KivSpriteChanger m_sprBackdrop = null!, m_sprPicture = null!;
    [Node] Label m_lbTitle = null!, m_lbTag = null!, m_lbText = null!;
    [Node] ScrollView m_scrollText = null!;
    [Node] Node m_line = null!;

    const int MostRows = 100;                   // each is a copy of its own

    readonly List<BoardSlot> m_slots = [];
    readonly List<Node> m_lines = [];

    public static void Create(string name, JsonNode board, Action<bool> closed) => Open<BoardPopup>(name, closed).Fill(board);

    // A board that can't be shown must not stay open over the game.
    void Fill(JsonNode board)
    {
        try
        {
            SetInfo(board);
            CloseAtMidnight();              // each day has news and gifts of its own
        }
        catch
        {
            Hide();
            throw;
        }
    }

    public void SetInfo(JsonNode data)
    {
        foreach (var entry in (JsonUtils.GetArray(data, "entries") ?? []).Take(MostRows))
        {
            var slot = Rows.Add<BoardSlot>(m_slot.Node, m_table);
            slot.SetInfo(entry, Choose);
            m_slots.Add(slot);
        }
        if (m_slots.Count > 0) Choose(m_slots[0]);
    }

    void Choose(BoardSlot chosen)
    {
        if (chosen.IsSelected) return;          // the player reads on where he is
        foreach (var slot in m_slots) slot.SetSelect(slot == chosen);
        string Text(string key) => JsonUtils.GetString(chosen.Entry, key);
        m_sprBackdrop.SetSprite(Text("backdrop"));
        m_sprPicture.SetSprite(Text("picture"));
        (m_lbTitle.Text, m_lbTag.Text, m_lbText.Text) = (Text("title"), Text("tag"), Text("text"));
        m_lbText.Node.Active = m_lbText.Text != "";
        foreach (var line in m_lines) line.DestroyNow();
        m_lines.Clear();
        foreach (var line in (JsonUtils.GetArray(chosen.Entry, "lines") ?? []).Take(MostRows)) m_lines.Add(MakeLine(line));
        m_scrollText.ResetPosition();
    }

    Node MakeLine(JsonNode? line)
    {
        var copy = Rows.Add(m_line);
        foreach (var part in (string[])["name", "hint", "value"]) copy.Find(part)!.Get<Label>()!.Text = JsonUtils.GetString(line, part);
        copy.Find("crest")!.Get<KivSpriteChanger>()!.SetSprite(JsonUtils.GetString(line, "picture") is { Length: > 0 } picture ? picture : null);
        return copy;
    }
}
