using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

// The picture. It is made at the first drawing, since many texts are only measured.
public sealed partial class TextLines
{
    readonly record struct Run(SKTextBlob Blob, int Line, SKColor? Colour);

    List<Run>? runs;
    SKShader? gradient;
    List<Glyph>? dots;
    float dotsWidth;

    float DotsWidth
    {
        get
        {
            if (dots is null) dotsWidth = Fonts.Set(Ellipsis, 0, Ellipsis.Length, style, 0, dots = [], new float[Ellipsis.Length]) - style.Spacing;
            return dotsWidth;
        }
    }

    /// <summary>Draws it in the middle of the area's height.</summary>
    public void Draw(SKCanvas canvas, SKRect area, Align align, float alpha, SKColor? colour = null)
    {
        runs ??= MakeRuns();
        if (style.Shadow.Colour.Alpha > 0) DrawRuns(canvas, area, align, alpha, style.Shadow.Colour, style.Shadow.Down);
        if (style.Outline.Size > 0) DrawRuns(canvas, area, align, alpha, style.Outline.Colour, stroke: style.Outline.Size);
        if (colour is null && style.Fill is { Colours.Length: > 1 } fill) gradient ??= fill.Shader(new SKRect(0, -Fonts.Metrics(style).Ascent * .8f, 10, 0));
        DrawRuns(canvas, area, align, alpha, null, own: colour ?? style.Fill?.Colours[0] ?? SKColors.White, shader: colour is null ? gradient : null);
    }

    // In one colour, or each run in that of its marks, else in the label's own.
    void DrawRuns(SKCanvas canvas, SKRect area, Align align, float alpha, SKColor? one, float down = 0, float stroke = 0, SKColor own = default, SKShader? shader = null)
    {
        var paint = Stage.Current.Content.Look.TextPaint;
        (paint.Style, paint.StrokeWidth) = (stroke > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill, stroke);
        foreach (var run in runs!)
        {
            var colour = one ?? run.Colour ?? own;
            paint.Color = colour.WithAlpha((byte)(colour.Alpha * alpha));
            float x = LeftOf(run.Line, area, align), y = TopOf(run.Line, area) + Baseline * Shrink;
            bool hasShader = shader is not null && run.Colour is null;
            if (Shrink == 1 && !hasShader)
            {
                canvas.DrawText(run.Blob, x, y + down, paint);
                continue;
            }
            if (hasShader) paint.Shader = shader;
            canvas.Save();
            canvas.Translate(x, y);
            if (Shrink < 1) canvas.Scale(Shrink);
            canvas.DrawText(run.Blob, 0, down, paint);
            canvas.Restore();
            if (hasShader) paint.Shader = null;
        }
    }

    List<Run> MakeRuns()
    {
        var made = new List<Run>(lines.Count);
        var all = CollectionsMarshal.AsSpan(glyphs);
        for (int i = 0, first = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            while (first < all.Length && all[first].Char < line.From) first++;
            while (first < all.Length && all[first].Char < line.To)
            {
                var colour = SpanOf(all[first].Char).Colour;
                int end = first + 1;
                while (end < all.Length && all[end].Char < line.To && SpanOf(all[end].Char).Colour == colour) end++;
                if (Blob(all[first..end], -edges[line.From]) is { } blob) made.Add(new(blob, i, colour));
                first = end;
            }
            if (line.IsCut && Blob(CollectionsMarshal.AsSpan(dots), edges[line.To] - edges[line.From]) is { } end_) made.Add(new(end_, i, SpanOf(line.To).Colour));
        }
        return made;
    }

    static SKTextBlob? Blob(ReadOnlySpan<Glyph> glyphs, float x)
    {
        using var builder = new SKTextBlobBuilder();
        for (int from = 0, to; from < glyphs.Length; from = to)
        {
            for (to = from + 1; to < glyphs.Length && glyphs[to].Font == glyphs[from].Font; to++) ;
            var run = builder.AllocateRawPositionedRun(glyphs[from].Font, to - from, null);
            for (int i = from; i < to; i++)
            {
                run.Glyphs[i - from] = glyphs[i].Id;
                run.Positions[i - from] = new(glyphs[i].X + x, glyphs[i].Y);
            }
        }
        return builder.Build();
    }

    TextMarkup.Span SpanOf(int character)
    {
        var spans = markup.Spans;
        int i = spans.Count - 1;
        while (spans[i].Start > character) i--;
        return spans[i];
    }
}
