using SkiaSharp;

namespace Game;

/// <summary>
/// Draws a text with style marks: weights, sizes and colours side by side. Alone it draws all of its own text; as a child of a
/// `KivLabelMng` only what has its weight.
/// </summary>
public sealed class KivLabel : TextWidget
{
    // A piece of text in one style, and from where to where it reaches on its line.
    sealed class Run(TextLines text, SKColor? colour, bool isShown)
    {
        public readonly TextLines Text = text;
        public readonly SKColor? Colour = colour;
        public readonly bool IsShown = isShown;
        public float X, Y, First, Last;
    }

    readonly List<Run> runs = [];
    int filled;
    public bool mIsInspector = true;
    public FontStyle mDrawStyle;
    public KivLabelMng? mKivLabelMng;
    public int m_applyWidth = 100;
    /// <summary>Where the lines stand; they always hang from the top.</summary>
    public Pivot m_Pivot2;

    /// <summary>The weight in which it draws the runs that name none.</summary>
    public FontStyle FontStyle { get; set; }

    /// <summary>Where the visible part of each run stands, from the upper left corner.</summary>
    public IEnumerable<SKRect> Runs => Filled.Where(r => r.IsShown).Select(r => SKRect.Create(r.First, r.Y, r.Last - r.First, r.Text.Size.Y));

    protected override int State => HashCode.Combine(base.State, m_Pivot2, mDrawStyle, FontStyle, mIsInspector, mKivLabelMng == null ? default : (mKivLabelMng.Width, mKivLabelMng.Height));

    List<Run> Filled
    {
        get
        {
            if (filled == State) return runs;
            Fill();
            filled = State;
            return runs;
        }
    }

    protected override void OnEnable() => Node.MovePivot(Pivot.TopLeft);

    protected override Vector2 Measure(float available) =>
        Filled.Count == 0 ? default : new(MathF.Ceiling(runs.Max(r => r.Last) - runs.Min(r => r.First)), MathF.Ceiling(runs.Max(r => r.Y + r.Text.Size.Y)));

    protected override void Draw(SKCanvas canvas, float alpha, float scale)
    {
        foreach (var run in Filled)
            if (run.IsShown) run.Text.Draw(canvas, SKRect.Create(run.X, run.Y, run.Text.Size.X, run.Text.Size.Y), Align.Start, run.Colour is null ? alpha : 1, run.Colour ?? OwnColour);
    }

    void Fill()
    {
        runs.Clear();
        if (mKivLabelMng != null) mKivLabelMng.SetRect(this);
        m_applyWidth = Width;
        var text = mKivLabelMng != null && !mIsInspector ? mKivLabelMng.m_Text : Text;
        var styles = new List<LabelStyle>();
        if (!text.StartsWith('@'))
        {
            var (colour, own) = ((SKColor)Colour, new LabelStyle());
            own.SetStyle($"B,{(int)Size},{colour.Red},{colour.Green},{colour.Blue},{colour.Alpha},{GivenHeight},{(int)Spacing.Y}");
            styles.Add(own);
        }
        new Filling(this, styles).Go(LabelStyle.Split(text));
    }

    // One pass over the text.
    struct Filling(KivLabel label, List<LabelStyle> styles)
    {
        float size = label.Size, top, left, depth;
        int firstOfLine;
        float lineSize;                         // the largest font on the line, 0 before its first run
        FontStyle weight = label.FontStyle;

        public void Go(string[] tokens)
        {
            for (int i = 0; i < tokens.Length; i++)
            {
                var token = tokens[i];
                if (token == "")
                {
                    if (i > 0) EndLine();
                }
                else if (token == "{}")
                {
                    if (styles.Count > 0) styles.RemoveAt(styles.Count - 1);
                }
                else if (!token.StartsWith('{')) Print(token);
                else if (token.Contains('}')) styles.Add(LabelStyle.Read(token, styles.LastOrDefault()));
            }
            AlignLine();
        }

        void Print(string token)
        {
            var style = styles.LastOrDefault();
            if (style is not null) size = style.fontSize;
            if (label.mIsInspector && style?.weight is "B" or "N") weight = style!.weight == "B" ? FontStyle.Bold : FontStyle.Normal;
            bool isShown = label.mIsInspector || style?.weight == (label.mDrawStyle == FontStyle.Bold ? "B" : "N");
            var font = label.mIsInspector && weight == FontStyle.Bold ? Stage.Current.Content.Fonts.Bold(label.Font) : label.Font;
            var text = new TextLines(token, label.TextStyle with { Font = font, Size = size, Shadow = default, Outline = default }, hasMarks: label.HasMarks);
            var boxes = text.GlyphBoxes();
            if (boxes.Count == 0) return;       // only spaces
            var run = new Run(text, style is null ? null : (SKColor)style.color, isShown) { X = left, Y = top, First = left + boxes[0].Left, Last = left + boxes[^1].Right };
            if (lineSize == 0) lineSize = size;
            else if (size > lineSize)
            {
                for (int i = firstOfLine; i < label.runs.Count; i++) label.runs[i].Y += size - lineSize;
                lineSize = size;
            }
            else run.Y += lineSize - size;
            depth = Math.Max(depth, boxes.Max(b => b.Bottom) + (style?.spaceY ?? 0));
            left += (int)(run.Last - run.First) + 1;
            label.runs.Add(run);
        }

        void EndLine()
        {
            AlignLine();
            firstOfLine = label.runs.Count;
            top += styles.LastOrDefault() is { } style ? style.height - style.fontSize + (int)depth : size;
            left = depth = lineSize = 0;
        }

        void AlignLine()
        {
            if (firstOfLine == label.runs.Count) return;
            float share = label.m_Pivot2.Share().X, shift = share * (label.m_applyWidth - (label.runs[^1].Last - label.runs[firstOfLine].First));
            for (int i = firstOfLine; i < label.runs.Count; i++)
            {
                var run = label.runs[i];
                (run.X, run.First, run.Last) = (run.X + shift, run.First + shift, run.Last + shift);
            }
        }
    }
}
