using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>A text without its marks: "[RRGGBB]" or "[RRGGBBAA]" colours what follows, and "[-]" returns to the colour before.</summary>
sealed class TextMarkup
{
    /// <summary>How the text looks from a character on; no colour stands for the label's own.</summary>
    public readonly record struct Span(int Start, SKColor? Colour);

    readonly List<(int At, int Length)> marks = [];

    TextMarkup(string text) => Text = text;

    public string Text { get; private set; }
    public List<Span> Spans { get; } = [new()];

    public static TextMarkup Read(string source, bool hasMarks)
    {
        var markup = new TextMarkup(source);
        if (hasMarks && source.Contains('[')) markup.TakeMarks(source);
        return markup;
    }

    /// <summary>Where a character of the plain text stands in the source; marks in front of it belong to it.</summary>
    public int InSource(int at)
    {
        foreach (var mark in marks) if (mark.At < at) at += mark.Length; else break;
        return at;
    }

    void TakeMarks(string source)
    {
        var plain = new StringBuilder();
        var colours = new Stack<SKColor?>();
        int removed = 0;
        for (int i = 0; i < source.Length;)
        {
            int length = source[i] == '[' ? ReadMark(source, i, colours) : 0;
            if (length == 0)
            {
                plain.Append(source[i++]);
                continue;
            }
            marks.Add((plain.Length + removed, length));
            removed += length;
            Spans.Add(new(plain.Length, colours.TryPeek(out var colour) ? colour : null));
            i += length;
        }
        Text = plain.ToString();
    }

    // Its length, or 0 when the bracket opens no mark.
    static int ReadMark(string source, int at, Stack<SKColor?> colours)
    {
        int end = source.IndexOf(']', at);
        if (end < 0) return 0;
        var mark = source.AsSpan(at + 1, end - at - 1);
        if (mark is "-") colours.TryPop(out _);
        else if (mark.Length is 6 or 8 && !mark.ContainsAnyExcept("0123456789abcdefABCDEF")) colours.Push(Look.HexColour(mark.ToString()));
        else return 0;
        return end + 1 - at;
    }
}
