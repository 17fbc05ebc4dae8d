using SkiaSharp;

namespace Engine;

/// <summary>One colour with hard edges, so that neighbours meet without a seam.</summary>
public sealed class PlainArea : Widget
{
    protected internal override void Draw(SKCanvas canvas, float alpha, float scale)
    {
        var paint = Stage.Current.Content.Look.Paint(1);
        paint.Color = (SKColor)(Tint ?? Colour).WithAlpha(alpha);
        canvas.DrawRect(Rect, paint);
    }
}
