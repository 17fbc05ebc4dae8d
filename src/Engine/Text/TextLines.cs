namespace Engine;

/// <summary>A text set in lines, ready to be measured and drawn, with or without a label.</summary>
public sealed partial class TextLines
{
    const float Readable = 12, ShrinkStep = .05f, SpareHeight = .3f;         // of a line may stand out above and below
    const string Ellipsis = "…";

    readonly record struct Line(int From, int To, bool IsCut, float Width);

    readonly TextMarkup markup;
    readonly string text;                       // without marks
    readonly TextStyle style;
    readonly int most;                          // lines, if above 0
    readonly List<Glyph> glyphs;                // of the whole text, as if it were one line
    readonly float[] edges;                     // where each character begins there
    readonly List<Line> lines = [];
    readonly float pitch;
    readonly bool fillsLines;                   // to the last one, because more text follows

    /// <summary>Breaks lines at the width and leaves out those beyond the most, if these are above 0.</summary>
    public TextLines(string text, TextStyle style, float wrapWidth = 0, int most = 0, bool hasMarks = true, bool fillsLines = false)
    {
        (this.style, this.most, WrapWidth, pitch, this.fillsLines) = (style, most, wrapWidth, style.Pitch, fillsLines);
        markup = TextMarkup.Read(text, hasMarks);
        this.text = style.Capitals ? markup.Text.ToUpperInvariant() : markup.Text;
        glyphs = new(this.text.Length);
        edges = new float[this.text.Length + 1];
        float x = 0;
        for (int from = 0, to; from <= this.text.Length; from = to + 1)
        {
            to = ParagraphEnd(from);
            edges[to] = x = Fonts.Set(this.text, from, to, style, x, glyphs, edges);
        }
        SetLines(Break(wrapWidth), most > 0 ? most : int.MaxValue, float.PositiveInfinity, endsWithDots: true);
        Size = Measure();
    }

    // The same text, smaller and cut to so many lines of that width.
    TextLines(TextLines whole, List<(int From, int To)> broken, float shrink, float width, float height, bool endsWithDots)
    {
        (markup, text, style, most, glyphs, edges, pitch, WrapWidth, Shrink) =
            (whole.markup, whole.text, whole.style, whole.most, whole.glyphs, whole.edges, whole.pitch, whole.WrapWidth, shrink);
        int room = Math.Max(1, (int)((height + style.LineSpacing) / (pitch * shrink) + SpareHeight));
        SetLines(broken, most > 0 ? Math.Min(most, room) : room, width / shrink, endsWithDots);
        Size = Measure();
    }

    public float WrapWidth { get; }
    internal TextStyle Style => style;
    public Vector2 Size { get; }
    internal float FirstWidth => lines[0].Width;
    /// <summary>How much smaller than its style it is set.</summary>
    public float Shrink { get; } = 1;

    /// <summary>What each line shows.</summary>
    public IEnumerable<string> Lines => lines.Select(l => text[l.From..l.To] + (l.IsCut ? Ellipsis : ""));

    /// <summary>The text as it was given, with a line feed wherever it breaks.</summary>
    internal string Break(string source)
    {
        var starts = lines.ConvertAll(l => markup.InSource(l.From));
        return string.Join('\n', starts.Select((start, i) => i + 1 < starts.Count ? source[start..starts[i + 1]].TrimEnd(' ', '\n') : source[start..]));
    }

    /// <summary>Some of the text has no room and isn't shown.</summary>
    public bool IsCut => lines.Any(l => l.IsCut) || lines.Sum(l => Visible(l.From, l.To)) < Visible(0, text.Length);

    internal bool IsBroken => lines.Count > 1;

    bool Splits(List<(int From, int To)> broken)
    {
        for (int i = 1; i < broken.Count; i++) if (broken[i].From == broken[i - 1].To && text[broken[i].From - 1] != ' ') return true;
        return false;
    }

    // A word that is wider than its line ends where no line may.
    bool Tears(List<(int From, int To)> broken) => broken.Exists(l => l.To < text.Length && l.To > 0 && text[l.To] is not (' ' or '\n') && !CanBreak(text, l.To));

    /// <summary>Some line ends within a word, as Japanese and Chinese may.</summary>
    internal bool SplitsWords => lines.Zip(lines.Skip(1)).Any(p => p.First.To == p.Second.From);

    /// <summary>Some Japanese line ends within a phrase, as there is no more room.</summary>
    public bool SplitsPhrases => text.AsSpan().ContainsAnyInRange('ぁ', 'ヺ') && lines.Zip(lines.Skip(1)).Any(p => p.First.To == p.Second.From && !BeginsPhrase(text, p.Second.From));

    int Visible(int from, int to) => text[from..to].Count(c => c is not (' ' or '\n'));

    static Fonts Fonts => Stage.Current.Content.Fonts;

    int ParagraphEnd(int from) => text.IndexOf('\n', from) is >= 0 and var end ? end : text.Length;

    Vector2 Measure() => new(MathF.Ceiling(lines.Max(l => l.Width) * Shrink), MathF.Ceiling((lines.Count * pitch - style.LineSpacing) * Shrink));

    /// <summary>Itself if there is room for it; else smaller, at worst with "…" in place of the rest, or only what has room.</summary>
    public TextLines Fit(float width, float height, Overflow overflow = Overflow.Shrink, float least = .8f, bool keepsWords = false)
    {
        bool IsLowEnough(int lines, float shrink) => lines == 1 || lines <= (height + style.LineSpacing) / (pitch * shrink) + SpareHeight;
        if (width <= 0 || Size.X <= width + 1 && IsLowEnough(lines.Count, 1) && !(keepsWords && SplitsWords) && !(IsBroken && Tears(Break(width)))) return this;
        if (overflow == Overflow.Clamp) return new(this, Break(WrapWidth > 0 ? width : 0), 1, width, height, endsWithDots: false);
        if (WrapWidth <= 0) return new(this, Break(0), Math.Clamp(width / Size.X, least, 1), width, height, endsWithDots: true);
        float shrink = 1;
        var broken = Break(width);
        while ((!IsLowEnough(broken.Count, shrink) || keepsWords && Splits(broken)) && shrink > least)
        {
            shrink = Math.Max(least, shrink - ShrinkStep);
            broken = Break(width / shrink);
        }
        if (Tears(broken))
            for (float less = shrink - ShrinkStep; less >= least && style.Size * less >= Readable; less -= ShrinkStep)
            {
                if (Break(width / less) is var whole && Tears(whole)) continue;
                (broken, shrink) = (whole, less);
                break;
            }
        return new(this, broken, shrink, width, height, endsWithDots: true);
    }

    void SetLines(List<(int From, int To)> broken, int most, float width, bool endsWithDots)
    {
        for (int i = 0; i < broken.Count && i < most; i++)
        {
            var (from, to) = broken[i];
            bool goesOn = i == most - 1 && broken.Count > most;
            bool isCut = (goesOn || Measure(from, to) > width + 1) && endsWithDots;
            if (isCut) to = Cut(from, goesOn && width < float.PositiveInfinity ? text.Length : to, width);
            else if (Measure(from, to) > width + 1) to = LongestPart(from, to, width);
            else if (WrapWidth > 0) to = TrimEnd(from, to);
            float dots = isCut ? DotsWidth + style.Spacing : 0;
            lines.Add(new(from, to, isCut, Math.Max(0, edges[to] - edges[from] - style.Spacing + dots)));
        }
    }

    int Cut(int from, int to, float width)
    {
        int end = LongestPart(from, Math.Min(to, ParagraphEnd(from)), width - DotsWidth - style.Spacing);
        return Math.Max(Math.Min(from + 1, end), TrimEnd(from, end));
    }

    int TrimEnd(int from, int to)
    {
        while (to > from && text[to - 1] == ' ') to--;
        return to;
    }

    // Without the space behind the last word.
    float Measure(int from, int to)
    {
        to = TrimEnd(from, to);
        return to == from ? 0 : edges[to] - edges[from] - style.Spacing;
    }

    // Where the longest beginning that fits ends, at least one character.
    int LongestPart(int from, int to, float width)
    {
        if (from == to) return to;
        int end = from + 1;
        while (end < to && Measure(from, end + 1) <= width) end++;
        return end < to && char.IsLowSurrogate(text[end]) ? end + 1 : end;
    }
}
