using SkiaSharp;

namespace Engine;

/// <summary>
/// Shows a text in a style. With an id it follows the label table, also when the language changes; what code puts into Text stays.
/// </summary>
public abstract class TextWidget : Widget
{
    const float LeastReadable = 12;             // in the stage's units; cards have their own rule

    string text = "", pattern = "", styleName = "body";        // the pattern is the template's or code's, with places for values
    string? id, ownFont;
    object?[] values = [];
    bool textByCode, ownColour;
    int tableVersion = -1;
    float size;
    Vector2? spacing;
    TextStyle named = new(), style = new();
    (TextStyle? Of, TextStyle? Style) readable;
    TextLines? lines;                           // never changed, so copies may share them

    /// <summary>Where the lines stand in the width.</summary>
    public Align TextAlign { get; set => Set(ref field, value); }

    /// <summary>The entry of the label table that it shows.</summary>
    public string? Id
    {
        get => id;
        set
        {
            (id, values, textByCode) = (value, [], false);
            Refresh();
        }
    }

    public string Text
    {
        get
        {
            FollowTable();
            return text;
        }
        set
        {
            value ??= "";
            if (textByCode && pattern == value && values.Length == 0) return;
            (pattern, values, textByCode) = (value, [], true);
            Refresh();
        }
    }

    /// <summary>Puts values into the places {0}, {1} … of its text: the one that code wrote last, else the label's own.</summary>
    public void Fill(params object?[] values)
    {
        this.values = values;
        Refresh();
    }

    /// <summary>For a text that is meant as it stands, in every language: the number of an inning, a key.</summary>
    public bool Fixed { get; set; }

    /// <summary>Whether it still shows what the template wrote there for previews, and no entry of the label table.</summary>
    public bool IsSample => !Fixed && id is null && !textByCode && values.Length == 0 && pattern != "";

    // ---- looks

    public string Style
    {
        get => styleName;
        set
        {
            named = Stage.Current.Content.Look.TextStyle(value) ?? throw new ArgumentException($"no text style \"{value}\"");
            styleName = value;
            Restyle();
        }
    }

    /// <summary>The style's font until another one is set.</summary>
    public string Font
    {
        get => style.Font;
        set
        {
            if (!Stage.Current.Content.Fonts.Has(value)) throw new ArgumentException($"no font \"{value}\"");
            ownFont = value;
            Restyle();
        }
    }

    /// <summary>The style's size until another one is set.</summary>
    public float Size
    {
        get => style.Size;
        set
        {
            size = value;
            Restyle();
        }
    }

    /// <summary>More room after each character and between lines; that of the style until it is set.</summary>
    public Vector2 Spacing
    {
        get => new(style.Spacing, style.LineSpacing);
        set
        {
            spacing = value;
            Restyle();
        }
    }

    /// <summary>Its faces are the same in every language.</summary>
    public bool mUseDefaultFont
    {
        get;
        set
        {
            field = value;
            Restyle();
        }
    }

    /// <summary>The style's colour until another one is set.</summary>
    public override Colour Colour
    {
        get => ownColour || style.Fill is null ? base.Colour : ((Colour)style.Fill.Colours[0]).WithAlpha(Alpha);
        set
        {
            base.Colour = value;
            if (ownColour) return;
            ownColour = true;
            MarkChanged();
        }
    }

    /// <summary>Whether "[RRGGBB]" and the like are marks or text.</summary>
    public bool HasMarks { get; set => SetText(ref field, value); } = true;

    // ---- lines

    /// <summary>Whether lines break at the width.</summary>
    public bool Wrap { get; set => SetText(ref field, value); }

    /// <summary>The most lines it shows; 0 is no limit.</summary>
    public int MaxLines { get; set => SetText(ref field, value); }

    public Overflow Overflow
    {
        get;
        set
        {
            field = value;
            if (value == Overflow.ResizeFreely) Node.Box.W = float.NaN;
            if (value is Overflow.ResizeFreely or Overflow.ResizeHeight) Node.Box.H = float.NaN;
            Changed();
        }
    }

    /// <summary>The most that it grows in width while it resizes freely; 0 is no limit.</summary>
    public int OverflowWidth { get; set => SetText(ref field, value); }

    /// <summary>The room its text takes when nothing limits it but OverflowWidth.</summary>
    public Vector2 NaturalSize => SetFor(OverflowWidth).Size;

    /// <summary>The room that another text would take in this label.</summary>
    public Vector2 SizeOf(string text) => new TextLines(text, style, WrapWidthFor(Width), MaxLines, HasMarks).Size;

    /// <summary>Makes it as large as its text.</summary>
    public void TakeNaturalSize()
    {
        if (Overflow == Overflow.ResizeFreely) return;
        var natural = NaturalSize;
        Node.SetSize(natural.X, natural.Y);
    }

    /// <summary>The height that it was given; the size of its font while its height follows the text.</summary>
    public int GivenHeight => float.IsNaN(Node.Box.H) && (float.IsNaN(Node.Box.Top) || float.IsNaN(Node.Box.Bottom)) ? (int)Size : Height;

    /// <summary>A text as this label would break it at a width: with line feeds. The first line is empty when not one character fits.</summary>
    public string WrapText(string text, float width)
    {
        if (text == "") return "";
        var set = new TextLines(text, style, Math.Max(1, width), 0, HasMarks, fillsLines: true);
        return (set.FirstWidth > width ? "\n" : "") + set.Break(text);
    }

    /// <summary>What it shows in place of its text, such as a password's dots.</summary>
    internal string? Shown { get; set => SetText(ref field, value); }

    /// <summary>Whether the player types it, so that each word stands as it is.</summary>
    internal bool IsTyped { get; set; }

    // ---- for what shows it

    /// <summary>Everything its style says, with what was set here.</summary>
    protected TextStyle TextStyle => style;

    /// <summary>The colour that was set in place of the style's.</summary>
    protected SKColor? OwnColour => Tint is { } tint ? (SKColor)tint.WithAlpha(1) : ownColour ? (SKColor)base.Colour.WithAlpha(1) : null;

    // As wide as it will be drawn.
    protected internal override Vector2 Measure(float available) => LinesFor(MathF.Round(available)).Size;

    /// <summary>Its text in lines for a width, before anything is done about what has no room.</summary>
    protected TextLines LinesFor(float width) => SetFor(WrapWidthFor(width));

    /// <summary>Another text in its place.</summary>
    protected TextLines LinesFor(string text, float width) => Stage.Current.Content.Fonts.Texts.Get(text, ShownStyle, WrapWidthFor(width), MaxLines, HasMarks);

    float WrapWidthFor(float width) => Overflow switch { Overflow.ResizeFreely => OverflowWidth, Overflow.ResizeHeight => width, _ => Wrap ? width : 0 };

    TextLines SetFor(float wrapWidth)
    {
        FollowTable();
        var shown = ShownStyle;
        if (lines is null || lines.WrapWidth != wrapWidth || lines.Style != shown) lines = Stage.Current.Content.Fonts.Texts.Get(Shown ?? text, shown, wrapWidth, MaxLines, HasMarks);
        return lines;
    }

    /// <summary>Its style, but larger where a group around it shrinks so much that nobody could read it.</summary>
    protected TextStyle ShownStyle
    {
        get
        {
            float size = style.Size * GroupShrink;
            if (size >= LeastReadable || style.Size < LeastReadable || Node.GetAbove<Flat>() != null) return style;
            size = style.Size * LeastReadable / size;
            if (readable.Style is null || readable.Of != style || readable.Style.Size != size) readable = (style, style with { Size = size });
            return readable.Style;
        }
    }

    /// <summary>How small it may become before nobody can read it, as a share of its size.</summary>
    protected float LeastReadableShrink => style.Size < LeastReadable || Node.GetAbove<Flat>() != null ? 0 : LeastReadable / (ShownStyle.Size * GroupShrink);

    float GroupShrink
    {
        get
        {
            float shrink = 1;
            for (var node = Node; node is not null; node = node.Parent) shrink *= node.Box.Shrink;
            return shrink;
        }
    }

    // ---- changes

    internal void SetSampleText(string text)
    {
        pattern = text;
        Refresh();
    }

    /// <summary>Makes its text anew, from the table if it has an id.</summary>
    internal void Refresh()
    {
        tableVersion = -1;
        FollowTable();
        Changed();
    }

    void FollowTable()
    {
        var table = Stage.Current.Content.Labels;
        if (tableVersion == table.Version) return;
        tableVersion = table.Version;
        text = TextFormat.Fill(id is null || textByCode ? pattern : table.Find(id) ?? id, values);
        if (text == TextFormat.Missing && !IsTyped) text = "";
        lines = null;
    }

    void Restyle()
    {
        style = named with { Font = ownFont ?? named.Font, Size = size > 0 ? size : named.Size, InDefaultFont = mUseDefaultFont };
        if (spacing is { } own) style = style with { Spacing = own.X, LineSpacing = own.Y };
        Changed();
    }

    void SetText<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    void Changed()
    {
        lines = null;
        MarkChanged();
        if (Node is not null && !Layout.HasFixedSize(Node)) Node.SizeChanged();
    }
}
