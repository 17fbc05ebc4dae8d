using SkiaSharp;

namespace Bench;

/// <summary>
/// What the heavy scene shows, at 1280 by 720, and how it looks when it is drawn without an engine: every picture and text is made
/// once, and all emblems go in one call.
/// </summary>
sealed class HeavyPicture
{
    public const int Width = 1280, Height = 720, Emblems = 800, Panels = 100, Labels = 130, Counters = 20, Areas = 10, AreaPanels = 5, AreaLabels = 12;
    public const int Cell = 64, PanelMargin = 8;
    public static readonly SKRect Glass = SKRect.Create(330, 190, 520, 330);
    static readonly string[] korean = ["선수 영입", "타격 능력치", "오늘의 경기", "구단 관리", "연봉 협상", "강화 성공!", "출석 보상"];
    static readonly string[] english = ["Line-up", "Batting AVG", "Season 12", "Upgrade", "Contract", "Scouting", "Reward x3"];

    readonly SKImage atlas = DrawAtlas(), free = DrawPanel(76, 58), narrow = DrawPanel(72, 60);
    readonly SKTypeface[] faces;
    readonly Dictionary<(string, int), SKTextBlob> texts = [];
    readonly SKRect[] from = new SKRect[Emblems];
    readonly SKRotationScaleMatrix[] to = new SKRotationScaleMatrix[Emblems];
    readonly SKColor[] tints = [.. Enumerable.Range(0, Emblems).Select(Tint)];
    readonly SKPaint plain = new(), ink = new() { IsAntialias = true };
    readonly SKImageFilter blur = SKImageFilter.CreateBlur(7, 7, SKShaderTileMode.Clamp);
    SKImage? uploaded;

    public HeavyPicture(string fonts) =>
        faces = [.. new[] { "BarlowSemiCondensed_600SemiBold.ttf", "PretendardJP-Bold.otf" }.Select(f => SKTypeface.FromFile(Path.Combine(fonts, f)))];

    // ---- what stands where

    public static SKColor Tint(int i) => SKColor.FromHsv(i * 37 % 360, 45, 100).WithAlpha((byte)(150 + i % 100));

    /// <summary>In pixels from the upper left, turned clockwise in radians.</summary>
    public static (float X, float Y, float Turn, float Scale) Emblem(int i, int frame)
    {
        float turn = frame / 60f + i * .1f;
        return ((i * 97 + frame * (1 + i % 3)) % (Width + 40) - 20, i * 61 % Height + 10 * MathF.Sin(turn), turn, .35f + i % 5 * .05f);
    }

    public static SKPoint Panel(int i) => new(10 + i % 10 * 84, 14 + i / 10 * 70);
    public static SKPoint Label(int i) => new(16 + i % 10 * 84, 34 + i / 10 * 53);
    public static SKRect Area(int a) => SKRect.Create(862 + a % 5 * 82, 14 + a / 5 * 350, 78, 330);
    public static float Scrolled(int a, int frame) => (frame * .5f + a * 10) % 66;
    public static string Text(int i) => (i % 2 == 0 ? korean : english)[i % 7];
    public static string Counter(int i, int frame) => (i % 2 == 0 ? "점수 " : "Score ") + (frame * 7 + i);

    public static SKImage DrawAtlas()
    {
        using var surface = SKSurface.Create(new SKImageInfo(8 * Cell, 8 * Cell));
        using var paint = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 64; i++)
        {
            float x = i % 8 * Cell + Cell / 2, y = i / 8 * Cell + Cell / 2;
            paint.Color = new(150, 160, 190);
            surface.Canvas.DrawCircle(x, y, 28, paint);
            paint.Color = SKColors.White;
            surface.Canvas.DrawRect(x - 6 - i / 8, y - 18, 12 + i / 4, 36, paint);
        }
        return surface.Snapshot();
    }

    public static SKImage DrawPanel(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width + 2 * PanelMargin, height + 2 * PanelMargin));
        using var shader = SKShader.CreateLinearGradient(default, new(0, height), [new(60, 110, 160), new(20, 40, 80)], SKShaderTileMode.Clamp);
        using var shadow = new SKPaint { IsAntialias = true, Color = new(0, 0, 0, 130), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2) };
        using var fill = new SKPaint { IsAntialias = true, Shader = shader };
        surface.Canvas.Translate(PanelMargin, PanelMargin);
        surface.Canvas.DrawRoundRect(0, 3, width, height, 9, 9, shadow);
        surface.Canvas.DrawRoundRect(0, 0, width, height, 9, 9, fill);
        return surface.Snapshot();
    }

    // ---- drawn bare

    public void Draw(SKCanvas canvas, int frame)
    {
        canvas.Clear(new(20, 40, 80));
        for (int i = 0; i < Panels; i++) canvas.DrawImage(free, Panel(i).X - PanelMargin, Panel(i).Y - PanelMargin, SKSamplingOptions.Default);
        for (int i = 0; i < Labels; i++) DrawText(canvas, i < Counters ? Counter(i, frame) : Text(i), Label(i).X, Label(i).Y, 14, i >= Counters);
        for (int a = 0; a < Areas; a++)
        {
            var area = Area(a);
            float top = area.Top - Scrolled(a, frame);
            canvas.Save();
            canvas.ClipRect(area, SKClipOperation.Intersect, true);
            for (int k = 0; k < AreaPanels; k++) canvas.DrawImage(narrow, area.Left + 3 - PanelMargin, top + k * 70 + 20 - PanelMargin, SKSamplingOptions.Default);
            for (int k = 0; k < AreaLabels; k++) DrawText(canvas, Text(a + k), area.Left + 8, top + k * 28 + 40, 13, true);
            canvas.Restore();
        }
        for (int i = 0; i < Emblems; i++)
        {
            var (x, y, turn, scale) = Emblem(i, frame);
            from[i] = SKRect.Create(i % 8 * Cell, i / 8 % 8 * Cell, Cell, Cell);
            to[i] = SKRotationScaleMatrix.Create(scale, turn, x, y, Cell / 2, Cell / 2);
        }
        uploaded ??= canvas.Context is GRContext gpu ? atlas.ToTextureImage(gpu) : atlas;
        canvas.DrawAtlas(uploaded, from, to, tints, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), plain);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(Glass, 18), SKClipOperation.Intersect, true);
        canvas.SaveLayer(new SKCanvasSaveLayerRec { Bounds = Glass, Backdrop = blur });
        canvas.DrawColor(new(16, 26, 54, 120), SKBlendMode.SrcOver);
        canvas.Restore();
        canvas.Restore();
    }

    void DrawText(SKCanvas canvas, string text, float x, float y, int size, bool isKept)
    {
        if (!texts.TryGetValue((text, size), out var blob))
        {
            blob = Set(text, size);
            if (isKept) texts[(text, size)] = blob;
        }
        ink.Color = new(0, 0, 0, 204);
        canvas.DrawText(blob, x, y + 1, ink);
        ink.Color = SKColors.White;
        canvas.DrawText(blob, x, y, ink);
        if (!isKept) blob.Dispose();
    }

    SKTextBlob Set(string text, int size)
    {
        using var builder = new SKTextBlobBuilder();
        float x = 0;
        for (int start = 0, end; start < text.Length; start = end)
        {
            bool isLatin = text[start] < 0x1100;
            for (end = start; end < text.Length && text[end] < 0x1100 == isLatin;) end++;
            using var font = new SKFont(faces[isLatin ? 0 : 1], size) { Subpixel = true, Hinting = SKFontHinting.None };
            var glyphs = font.GetGlyphs(text.AsSpan(start, end - start));
            builder.AddPositionedRun(glyphs, font, font.GetGlyphPositions(glyphs, new(x, 0)));
            x += font.MeasureText(glyphs);
        }
        return builder.Build()!;
    }
}
