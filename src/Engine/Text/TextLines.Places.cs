using SkiaSharp;

namespace Engine;

// Where each character stands, in the area that the text is drawn in. Characters count without marks.
public sealed partial class TextLines
{
    float LineHeight => pitch - style.LineSpacing;

    float baseline = float.NaN;

    float Baseline
    {
        get
        {
            if (!float.IsNaN(baseline)) return baseline;
            var (ascent, descent) = Fonts.Metrics(style);
            return baseline = (LineHeight - ascent - descent) / 2 + ascent;
        }
    }

    float TopOf(int line, SKRect area) => area.MidY + (line * pitch - (lines.Count * pitch - style.LineSpacing) / 2) * Shrink;

    float LeftOf(int line, SKRect area, Align align)
    {
        float free = area.Width - lines[line].Width * Shrink;
        return area.Left + (align == Align.Centre ? free / 2 : align == Align.End ? free : 0);
    }

    /// <summary>The text without its marks.</summary>
    public string Plain => markup.Text;

    /// <summary>The boxes of the visible glyphs, as tight as they are, from the upper left corner of the first line. Spaces have none.</summary>
    public List<SKRect> GlyphBoxes()
    {
        var boxes = new List<SKRect>(glyphs.Count);
        Span<float> width = stackalloc float[1];
        Span<SKRect> box = stackalloc SKRect[1];
        for (int i = 0; i < lines.Count; i++) foreach (var glyph in glyphs)
        {
            if (glyph.Char < lines[i].From || glyph.Char >= lines[i].To) continue;
            glyph.Font.GetGlyphWidths([glyph.Id], width, box);
            if (box[0].IsEmpty) continue;
            box[0].Offset(glyph.X - edges[lines[i].From], glyph.Y + i * pitch + Baseline);
            boxes.Add(box[0]);
        }
        return boxes;
    }

    /// <summary>Where a caret stands before this character: a box without width.</summary>
    public SKRect CaretAt(int character, SKRect area, Align align)
    {
        int line = lines.FindLastIndex(l => l.From <= character);
        float x = edges[Math.Min(character, text.Length)] - edges[lines[line].From];
        return SKRect.Create(LeftOf(line, area, align) + x * Shrink, TopOf(line, area), 0, LineHeight * Shrink);
    }

    /// <summary>The character before which a caret set at this point would stand.</summary>
    public int CaretNear(SKPoint point, SKRect area, Align align)
    {
        int line = Math.Clamp((int)MathF.Floor((point.Y - TopOf(0, area)) / (pitch * Shrink)), 0, lines.Count - 1), best = lines[line].From;
        float x = edges[best] + (point.X - LeftOf(line, area, align)) / Shrink;
        for (int i = best; i <= lines[line].To; i++)
            if (Math.Abs(edges[i] - x) < Math.Abs(edges[best] - x) && !(i < text.Length && char.IsLowSurrogate(text[i]))) best = i;
        return best;
    }

    /// <summary>The word around a character: where it begins and ends.</summary>
    public (int From, int To) WordAt(int character)
    {
        int from = character, to = character;
        while (from > 0 && char.IsLetterOrDigit(text[from - 1])) from--;
        while (to < text.Length && char.IsLetterOrDigit(text[to])) to++;
        return (from, to);
    }

    /// <summary>What a selection covers, line by line.</summary>
    public IEnumerable<SKRect> Areas(int from, int to, SKRect area, Align align)
    {
        for (int i = 0; i < lines.Count; i++)
        {
            int left = Math.Max(from, lines[i].From), right = Math.Min(to, i + 1 < lines.Count ? lines[i + 1].From : text.Length);
            if (left >= right) continue;
            float start = LeftOf(i, area, align) - edges[lines[i].From] * Shrink;
            yield return new(start + edges[left] * Shrink, TopOf(i, area), start + edges[right] * Shrink, TopOf(i, area) + LineHeight * Shrink);
        }
    }
}
