using SkiaSharp;

namespace Engine;

// Without a GPU each pixel costs a processor's time, so all of them draw: each a few bands of the picture.
public sealed partial class Canvas
{
    const int LeastPixels = 64 << 10, LeastHeight = 16;

    /// <summary>False when the surface is to be drawn on directly: it has no pixels of its own, or only a few of them change.</summary>
    static bool DrawInBands(SKSurface surface, Action<SKCanvas> draw)
    {
        var area = surface.Canvas.DeviceClipBounds;
        int bands = Math.Min(Environment.ProcessorCount * 2, area.Height / LeastHeight);
        if (area.Width * area.Height < LeastPixels || bands < 2 || Environment.ProcessorCount == 1 || surface.Context is not null || !surface.Canvas.IsClipRect) return false;
        // it changes nothing, but images taken of the surface have to keep what they show
        using (var touch = new SKPaint { Color = SKColors.White, BlendMode = SKBlendMode.Modulate }) surface.Canvas.DrawRect(SKRect.Create(area.Left, area.Top, 1, 1), touch);
        using var pixels = surface.PeekPixels();
        if (pixels is null) return false;
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(area);
        canvas.ClipRect(area);
        draw(canvas);
        using var picture = recorder.EndRecording();
        Parallel.For(0, bands, i =>
        {
            int top = area.Top + area.Height * i / bands, bottom = area.Top + area.Height * (i + 1) / bands;
            using var band = SKSurface.Create(pixels.Info.WithSize(pixels.Width, bottom - top), pixels.GetPixels(0, top), pixels.RowBytes);
            band.Canvas.ClipRect(SKRect.Create(area.Left, 0, area.Width, bottom - top));
            band.Canvas.Translate(0, -top);
            band.Canvas.DrawPicture(picture);
        });
        return true;
    }
}
