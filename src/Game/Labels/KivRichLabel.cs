using SkiaSharp;

namespace Game;

/// <summary>
/// Shows the text of the label beside it with its style marks: each run is a label of its own, set in the lines of a table. Set the
/// label's text, then call SplitString; the table's height is that of all lines.
/// </summary>
public class KivRichLabel : Component
{
    const int RunDepth = 100;
    readonly List<LabelStyle> m_listStyle = [];
    LabelStyle? m_currentStyle;
    KivTableLine m_currentLine = null!;
    protected Label m_label = null!;
    protected int index;                        // names the runs
    (float Width, float Height) given;          // the label's size in the template

    public KivTable m_table { get; private set; } = null!;

    protected override void OnCreate()
    {
        m_label = Node.Get<Label>()!;
        given = (Node.Box.W, Node.Box.H);
        if (m_table == null) m_table = Templates.Current.Create("KivTable", Node).Get<KivTable>()!;
    }

    /// <summary>Shows a text. One without marks, as most are, stays a single label.</summary>
    public void Show(string text)
    {
        m_table.ClearAll();
        (m_label.Text, m_label.Enabled) = (text, true);
        Node.SetSize(given.Width, given.Height);
        if (!text.StartsWith('@') && !text.AsSpan().ContainsAny('{', '|')) return;
        SplitString();
        Node.SetSize(m_label.Width, m_table.GetSize().Y);
    }

    /// <summary>Builds the table from the label's text.</summary>
    public void SplitString()
    {
        PlaceTable();
        m_table.ClearAll();
        m_listStyle.Clear();
        m_currentStyle = null;
        var text = m_label.Text;
        if (!text.StartsWith('@')) SetStyle(OwnStyle());
        else if (!text.StartsWith("@{")) Warn(" The rich label has a wrong format : " + text);
        AddLine(0);
        var tokens = LabelStyle.Split(text);
        for (int i = index = 0; i < tokens.Length; i++, index++)
        {
            var token = tokens[i];
            if (token == "")
            {
                if (i == 0) continue;
                NewLine();
                if (tokens[i - 1] == "" && i + 1 < tokens.Length && tokens[i + 1] == "") AddLabel("", index);        // a blank line has a height
            }
            else if (token == "{}") EndStyle();
            else if (token.StartsWith('{')) SetStyle(token);
            else AddRun(token);
        }
        m_label.Enabled = false;
        m_table.Reposition();
    }

    public void SetStyle(string token)
    {
        var style = LabelStyle.Read(token, m_currentStyle);
        style.isCurrent = true;
        m_listStyle.Add(style);
        m_currentStyle = style;
    }

    /// <summary>The innermost style in force, if any.</summary>
    public LabelStyle? GetCurrentStyle() => m_listStyle.FindLast(s => s.isCurrent);

    /// <summary>Tells developers of a text that can't be shown as written.</summary>
    protected virtual void Warn(string text) => LegacyLog.LogWarning(text);

    /// <summary>Gives a run the current style in the font of the language; without a style it looks like the label beside.</summary>
    public void SetLabel(Label? label)
    {
        if (label == null)
        {
            Warn("[error] The rich label was given no label.");
            return;
        }
        if (m_currentStyle is not { } style)
        {
            Warn("[error] The rich label has text without a style.");
            (label.Size, label.Colour) = (m_label.Size, m_label.Colour);
            return;
        }
        label.Font = FontOf(LanguageManager.Instance.CurrentLangType, style.weight == "B");
        label.Size = style.fontSize;
        label.Colour = style.color;
        label.Spacing = label.Spacing with { Y = style.spaceY };
    }

    public Label CreateNewLabel(int index) => new Node("Label" + index, m_currentLine.Node).Add<Label>();

    /// <summary>A run that doesn't break.</summary>
    public Label AddLabel(string text, int index)
    {
        var label = CreateNewLabel(index);
        label.Style = m_label.Style;
        label.Font = m_label.Font;
        label.Node.Box.Pivot = Pivot.Left.Share();
        label.Overflow = Overflow.ResizeFreely;
        label.Text = text;
        SetLabel(label);
        label.Depth = RunDepth;
        return label;
    }

    public void NewLine() => AddLine(m_currentStyle is { } style ? style.height - style.fontSize : 0);

    protected virtual void AddRun(string run) => AddLabel(run, index);

    protected virtual void AddLine(int offset)
    {
        m_currentLine = m_table.AddLine(Node.Box.Pivot.X switch { 0 => KivTableLine.ALIGNMENT.LEFT, 1 => KivTableLine.ALIGNMENT.RIGHT, _ => KivTableLine.ALIGNMENT.CENTER });
        m_currentLine.OffsetY = offset;
    }

    void EndStyle()
    {
        if (GetCurrentStyle() is { } innermost) innermost.isCurrent = false;
        m_currentStyle = GetCurrentStyle();
    }

    // What a text without styles of its own is drawn in.
    string OwnStyle()
    {
        var colour = (SKColor)m_label.Colour;
        return $"{{B,{(int)m_label.Size},{colour.Red},{colour.Green},{colour.Blue},{colour.Alpha},{m_label.GivenHeight},{(int)m_label.Spacing.Y}}}";
    }

    // Over the label's rectangle, from its upper left corner down.
    void PlaceTable()
    {
        var node = m_table.Node;
        node.Box.Pivot = Node.Box.Pivot;
        node.SetSize(m_label.Width, m_label.Height);
        (node.LocalPosition, node.LocalScale) = (Vector3.Zero, Vector3.One);
        node.MovePivot(Pivot.TopLeft);
    }

    static string FontOf(DeviceLanguage language, bool isBold) => language switch
    {
        DeviceLanguage.Chinese or DeviceLanguage.SimplifiedChinese or DeviceLanguage.TraditionalChinese => isBold ? LanguageManager.NotoSansTcBold : LanguageManager.NotoSansTcRegular,
        DeviceLanguage.English or DeviceLanguage.Spanish => isBold ? LanguageManager.RobotoCondensedBold : LanguageManager.RobotoCondensedRegular,
        DeviceLanguage.Japanese => isBold ? LanguageManager.NotoSansJpBold : LanguageManager.NotoSansJpRegular,
        _ => isBold ? LanguageManager.NotoSansKrBold : LanguageManager.NotoSansKrRegular,
    };
}
