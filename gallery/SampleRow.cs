using Engine;
using Game;

namespace Gallery;

/// <summary>A row or tile of the long lists in the gallery; every few entries look different.</summary>
public sealed class SampleRow : UIReuseScrollViewCell
{
    static readonly string[] kinds = ["NORMAL", "SEASON", "SPECIAL", "ACE", "MONSTER"], icons = ["bat", "glove", "ball", "star", "trophy", "cap", "medal"],
        notes = ["Hits to all fields", "Won 12 of the last 20", "선수 영입 · New this week", "Free agent until 2031"];
    [Node] Sprite m_back = null!, m_icon = null!;
    [Node] Label m_title = null!;
    [Node(Optional = true)] Label? m_note, m_number;
    [Node("bar", Optional = true)] Sprite? m_share;

    public override int Index { get; set; }

    public override void UpdateData(IReuseCellData CellData)
    {
        int i = Index = CellData.Index;
        bool isHeader = CellData is IReuseCellDualData { Flag: IReuseCellDualData.Header };
        m_back.SpriteName = isHeader ? "strip" : "row_" + kinds[i % kinds.Length];
        m_icon.SpriteName = "icon/" + icons[i % icons.Length];
        m_title.Text = isHeader ? $"Section {i / 9 + 1}" : $"Entry {i + 1:N0}";
        if (m_note != null) m_note.Text = notes[i % notes.Length];
        if (m_number != null) m_number.Text = (i * 37 % 90 + 10).ToString();
        if (m_share != null) m_share.Fill = i * 37 % 90 / 90f;
    }
}
