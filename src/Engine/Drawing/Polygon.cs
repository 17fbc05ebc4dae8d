/*
 * Fills the outline through Points with a vertical gradient, from the widget's own colour at the
 * top of Bounds to that colour multiplied by LowerColour at the bottom.
 */
using SkiaSharp;

namespace Engine;

/// <summary>An area between points in the node's own space. Its colour may pass into another towards its lower edge.</summary>
public sealed class Polygon : Widget
{
    /// <summary>
    /// Assign a new array to change the shape, since writing to an element doesn't pass through
    /// Set.
    /// </summary>
    public Vector2[] Points { get; set => Set(ref field, value); } = [];
    public Colour LowerColour { get; set => Set(ref field, value); } = new(1, 1, 1);

    protected internal override SKRect Bounds => Around(Points);

    protected internal override void Draw(SKCanvas canvas, float alpha, float scale)
    {
        if (Points.Length < 3) return;
        using var builder = new SKPathBuilder();
        // Points count upwards but the canvas downwards, hence the minus.
        builder.AddPoly([.. Points.Select(p => new SKPoint(p.X, -p.Y))], true);
        using var path = builder.Detach();
        var area = Bounds;
        SKColorF Tinted(Colour c) => new(c.Red * Colour.Red, c.Green * Colour.Green, c.Blue * Colour.Blue, c.Alpha * alpha);
        // The ends stay at least 1 apart, so that a flat outline still has a gradient with a
        // length.
        using var shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, Math.Max(area.Bottom, area.Top + 1)),
            [Tinted(new(1, 1, 1)), Tinted(LowerColour)], SKColorSpace.CreateSrgb(), SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(path, paint);
    }
}
