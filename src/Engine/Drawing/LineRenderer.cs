using SkiaSharp;

namespace Engine;

/// <summary>A line through points in the node's own space, whose width and colour change from its start to its end.</summary>
public sealed class LineRenderer : Widget
{
    public Vector2[] Points { get; set => Set(ref field, value); } = [];
    public float StartWidth { get; set => Set(ref field, value); } = 1;
    public float EndWidth { get; set => Set(ref field, value); } = 1;
    public Colour StartColour { get; set => Set(ref field, value); } = new(1, 1, 1);
    public Colour EndColour { get; set => Set(ref field, value); } = new(1, 1, 1);

    protected internal override SKRect Bounds
    {
        get
        {
            float margin = Math.Max(StartWidth, EndWidth) / 2;
            return SKRect.Inflate(Around(Points), margin, margin);
        }
    }

    protected internal override void Draw(SKCanvas canvas, float alpha, float scale)
    {
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round };
        for (int i = 1; i < Points.Length; i++)
        {
            float share = (i - .5f) / (Points.Length - 1);
            paint.StrokeWidth = float.Lerp(StartWidth, EndWidth, share);
            paint.ColorF = Mix(share, alpha);
            canvas.DrawLine(Points[i - 1].X, -Points[i - 1].Y, Points[i].X, -Points[i].Y, paint);
        }
    }

    Colour Mix(float share, float alpha) => new(float.Lerp(StartColour.Red, EndColour.Red, share), float.Lerp(StartColour.Green, EndColour.Green, share),
        float.Lerp(StartColour.Blue, EndColour.Blue, share), float.Lerp(StartColour.Alpha, EndColour.Alpha, share) * alpha);
}
