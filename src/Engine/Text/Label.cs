using SkiaSharp;

namespace Engine;

/// <summary>A text in one style. "[RRGGBB]" colours what follows, "[-]" ends that.</summary>
public sealed class Label : TextWidget
{
    const float LeastOfWholeName = .92f;

    TextLines? whole, fitted;
    (int, int, Overflow, float) room;

    /// <summary>How small a text that is too long may become before it ends with "…", as a share of its size.</summary>
    public float LeastShrink = .8f;

    /// <summary>A name whose last word stands for all of it where the whole has no room: that of a club or a player.</summary>
    public bool Shortens;

    /// <summary>The size in which the text is shown, after it was made to fit.</summary>
    public float FinalSize => Fitted.Style.Size * Fitted.Shrink;

    /// <summary>The lines as they are shown.</summary>
    public TextLines Fitted
    {
        get
        {
            var now = (Width, Height, Overflow, LeastShrink);
            var lines = LinesFor(Width);
            if (lines != whole || room != now) (whole, room, fitted) = (lines, now, Fit(lines));
            return fitted!;
        }
    }

    protected internal override Vector2 Measure(float available) => OnOneLine(available) is { } line ? new(Math.Min(line.Size.X, available), line.Size.Y) : base.Measure(available);

    // A name breaks only where one line would make it much smaller.
    TextLines? OnOneLine(float width) => Shortens && Wrap && LinesFor(Text, 0) is var line && line.Size.X * LeastOfWhole <= width ? line : null;

    float LeastOfWhole => Math.Max(LeastOfWholeName, LeastReadableShrink);

    TextLines Fit(TextLines lines)
    {
        float least = Shortens ? Math.Max(LeastShrink, LeastReadableShrink) : LeastShrink;
        if (OnOneLine(Width) is { } line) return line.Fit(Width, Height, Overflow, least);
        var all = lines.Fit(Width, Height, Overflow, least, keepsWords: Shortens);
        if (!Shortens) return all;
        bool isWhole = !all.IsCut && !all.SplitsWords && all.Shrink >= (all.IsBroken ? least : LeastOfWhole);
        if (isWhole || LastWord is not { } word) return all;
        if (Year != "" && LinesFor(Year + word, 0).Fit(Width, Height, Overflow, least) is { IsCut: false } dated) return dated;
        var last = LinesFor(word, 0).Fit(Width, Height, Overflow, least);
        return last.IsCut ? LinesFor(word, Width).Fit(Width, Height, Overflow, least) : last;
    }

    /// <summary>The room that it fills in a row that is too narrow for all of it.</summary>
    internal float WidthWithin(float width) =>
        Shortens && !Wrap && width < NaturalSize.X * LeastOfWhole && LastWord is { } word ? Math.Min(width, LinesFor(Year + word, 0).Size.X) : width;

    // "'31 " in front of a name tells one card of a person from another.
    string Year => Text.IndexOf(' ') is > 0 and var end && Text.IndexOf('\'') is >= 0 and var mark && mark + 1 < end && char.IsDigit(Text[mark + 1]) ? Text[..(end + 1)] : "";
    string? LastWord => Text.TrimEnd().LastIndexOfAny([' ', '・', '·']) is > 0 and var end ? Text[(end + 1)..] : null;

    protected internal override void Draw(SKCanvas canvas, float alpha, float scale) => Fitted.Draw(canvas, Rect, TextAlign, alpha, OwnColour);
}
