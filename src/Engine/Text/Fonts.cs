using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// <summary>One drawn shape and the character it begins with; x counts from the start of the text.</summary>
readonly record struct Glyph(ushort Id, SKFont Font, int Char, float X, float Y);

/// <summary>
/// The fonts by name, as fonts/fonts.tsv lists them. Each character comes from the first face that has it; for a language that
/// has a column there, in that order.
/// </summary>
public sealed class Fonts
{
    const float OtherScale = .88f;              // East Asian characters look larger at the same size

    sealed record Font(string Bold, string Face, string[] Others, string[] OwnOthers);

    readonly string folder;
    readonly Dictionary<string, Font> fonts = [];
    readonly Dictionary<string, SKTypeface> faces = [];
    readonly Dictionary<SKTypeface, SKShaper> shapers = [];
    readonly Dictionary<(string, float, bool), Lazy<SKFont>[]> sized = [];
    readonly HarfBuzzSharp.Buffer buffer = new();

    public Fonts(string folder, string language)
    {
        this.folder = folder;
        Speak(language);
    }

    internal TextCache Texts { get; private set; } = new();

    /// <summary>Prefers the faces of a language; those that were read stay, as each maps its whole file.</summary>
    public void Speak(string language)
    {
        sized.Clear();
        Texts = new();
        var rows = File.ReadLines(Path.Combine(folder, "fonts.tsv")).Select(l => l.Split('\t')).ToList();
        int own = Math.Max(3, Array.IndexOf(rows[0], language));
        foreach (var row in rows.Skip(1)) fonts[row[0]] = new(row[1], row[2], row[3].Split(' '), row[own].Split(' '));
    }

    public bool Has(string font) => fonts.ContainsKey(font);

    /// <summary>The bold font of the same family, which may be the font itself.</summary>
    public string Bold(string font) => fonts[font].Bold;

    /// <summary>The name of the face that shows a character.</summary>
    public string FaceFor(char character, TextStyle style) =>
        FontFor(character.ToString(), 0, Sized(style)).Typeface is var face ? $"{face.FamilyName} {(face.IsBold ? "Bold" : "Regular")}" : "";

    public (float Ascent, float Descent) Metrics(TextStyle style)
    {
        var metrics = Sized(style)[0].Value.Metrics;
        return (-metrics.Ascent, metrics.Descent);
    }

    /// <summary>Sets a piece of text without line feeds from x on. Notes where each character begins and returns where the piece ends.</summary>
    internal float Set(string text, int from, int to, TextStyle style, float x, List<Glyph> glyphs, Span<float> edges)
    {
        var candidates = Sized(style);
        for (int start = from, end; start < to; start = end)
        {
            var font = FontFor(text, start, candidates);
            for (end = start; end < to && FontFor(text, end, candidates) == font;) end += char.IsSurrogatePair(text, end) ? 2 : 1;
            x = SetRun(text.AsSpan(start, end - start), start, font, style.Spacing, x, glyphs, edges);
        }
        return x;
    }

    float SetRun(ReadOnlySpan<char> text, int first, SKFont font, float spacing, float x, List<Glyph> glyphs, Span<float> edges)
    {
        if (!shapers.TryGetValue(font.Typeface, out var shaper)) shapers[font.Typeface] = shaper = new(font.Typeface);
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        var run = shaper.Shape(buffer, x, 0, font);
        float end = x + run.Width + run.Points.Length * spacing;
        for (int i = 0; i < run.Points.Length; i++)
        {
            int character = (int)run.Clusters[i], next = i + 1 < run.Points.Length ? (int)run.Clusters[i + 1] : text.Length;
            float left = run.Points[i].X + i * spacing, right = i + 1 < run.Points.Length ? run.Points[i + 1].X + (i + 1) * spacing : end;
            glyphs.Add(new((ushort)run.Codepoints[i], font, first + character, left, run.Points[i].Y));
            // the characters of a ligature share its width
            for (int c = character; c < next; c++) edges[first + c] = left + (right - left) * (c - character) / (next - character);
        }
        return end;
    }

    static SKFont FontFor(string text, int i, Lazy<SKFont>[] candidates)
    {
        if (text[i] < 128) return candidates[0].Value;
        int rune = Rune.TryGetRuneAt(text, i, out var whole) ? whole.Value : 0xfffd;
        foreach (var font in candidates) if (font.Value.ContainsGlyph(rune)) return font.Value;
        return candidates[0].Value;
    }

    // Most texts never need the large faces behind the first one.
    Lazy<SKFont>[] Sized(TextStyle style)
    {
        if (sized.TryGetValue((style.Font, style.Size, style.InDefaultFont), out var known)) return known;
        if (!fonts.TryGetValue(style.Font, out var font)) throw new ArgumentException($"no font \"{style.Font}\"");
        Lazy<SKFont> Make(string file, float size) => new(() => new(Face(file), size) { Subpixel = true, Hinting = SKFontHinting.None });
        var others = style.InDefaultFont ? font.Others : font.OwnOthers;
        return sized[(style.Font, style.Size, style.InDefaultFont)] = [Make(font.Face, style.Size), .. others.Select(o => Make(o, style.Size * OtherScale))];
    }

    /// <summary>Gives back what no collection would free: the shapers hold their files. The next text makes them anew.</summary>
    internal void Free()
    {
        foreach (var shaper in shapers.Values) shaper.Dispose();
        shapers.Clear();
    }

    SKTypeface Face(string file)
    {
        if (faces.TryGetValue(file, out var known)) return known;
        return faces[file] = SKTypeface.FromFile(Path.Combine(folder, file)) ?? throw new FileNotFoundException(file);
    }
}
