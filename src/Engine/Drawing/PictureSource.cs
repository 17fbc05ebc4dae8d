using SkiaSharp;

namespace Engine;

/// <summary>
/// An image, the area of it that fills the widget, and how many of its pixels make a unit. A shadow may lie around the area.
/// What is drawn much smaller than it is takes a reduced copy. Light has colours but no alpha, so that it is added to what it is laid over.
/// </summary>
readonly record struct PictureSource(SKImage Image, SKRect Area, float Scale, float Margin = 0, bool IsReduced = false, bool IsTinted = false, bool IsLight = false)
{
    const float LessLight = .15f;               // pixels at each side
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear), reduced = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public void DrawWhole(SKCanvas canvas, SKRect to, SKPaint paint)
    {
        var m = canvas.TotalMatrix;
        if (IsAsLargeAsDrawn(m, to) && (!IsLight || paint.Color.Alpha == 255))
        {
            // on whole pixels
            canvas.Save();
            canvas.ResetMatrix();
            canvas.DrawImage(Image, MathF.Round(m.TransX + (to.Left - Margin) * Scale), MathF.Round(m.TransY + (to.Top - Margin) * Scale), SKSamplingOptions.Default, paint);
            canvas.Restore();
        }
        else DrawPart(canvas, SKRect.Inflate(Area, Margin * Scale, Margin * Scale), SKRect.Inflate(to, Margin, Margin), paint);
    }

    bool IsAsLargeAsDrawn(in SKMatrix m, SKRect to)
    {
        static bool IsNear(float a, float b, float limit) => Math.Abs(a - b) < limit;
        return m is { SkewX: 0, SkewY: 0, Persp0: 0, Persp1: 0, Persp2: 1 } && IsNear(m.ScaleX, Scale, .001f) && IsNear(m.ScaleY, Scale, .001f)
            && IsNear(Image.Width, (to.Width + 2 * Margin) * Scale, 1.01f) && IsNear(Image.Height, (to.Height + 2 * Margin) * Scale, 1.01f);
    }

    // Where it copies pixel for pixel, Skia lets bright colours overflow under pale light: so that is enlarged, too little to be seen.
    public void DrawPart(SKCanvas canvas, SKRect from, SKRect to, SKPaint paint) =>
        canvas.DrawImage(Image, IsLight ? SKRect.Inflate(from, -LessLight, -LessLight) : from, to, IsReduced ? reduced : smooth, paint);

    public void DrawTiles(SKCanvas canvas, SKRect from, SKRect to, SKPaint paint)
    {
        float width = from.Width / Scale, height = from.Height / Scale;
        if (width < 1 || height < 1) return;
        for (float y = to.Top; y < to.Bottom; y += height) for (float x = to.Left; x < to.Right; x += width)
        {
            float w = Math.Min(width, to.Right - x), h = Math.Min(height, to.Bottom - y);       // the last ones may be cut
            DrawPart(canvas, SKRect.Create(from.Left, from.Top, w * Scale, h * Scale), SKRect.Create(x, y, w, h), paint);
        }
    }
}
