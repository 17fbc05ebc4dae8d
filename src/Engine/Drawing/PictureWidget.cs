using SkiaSharp;

namespace Engine;

/// <summary>How a picture takes the size of its widget.</summary>
public enum PictureType { Simple, Sliced, Tiled, Advanced }

public enum Flip { None, Horizontally, Vertically, Both }

/// <summary>From the left, from the bottom, or clockwise: around the lower left corner, the middle of the lower side, the centre.</summary>
public enum FillDirection { Horizontal, Vertical, Radial90, Radial180, Radial360 }

/// <summary>What sprites and texture widgets have in common: a picture that can be cut, turned over, tinted and blended.</summary>
public abstract partial class PictureWidget : Widget
{
    static readonly SKColorFilter greyFilter = SKColorFilter.CreateColorMatrix([.3f, .59f, .11f, 0, 0, .3f, .59f, .11f, 0, 0, .3f, .59f, .11f, 0, 0, 0, 0, 0, 1, 0]);
    static readonly Colour white = new(1, 1, 1);
    SKColorFilter? tint;
    Colour tinted = white;

    public PictureType Type { get; set => Set(ref field, value); }
    /// <summary>A picture by name whose shape cuts this one.</summary>
    public string? Mask { get; set => Set(ref field, value); }
    public Flip Flip { get; set => Set(ref field, value); }
    /// <summary>The shown share.</summary>
    public float Fill { get; set => Set(ref field, value); } = 1;
    public FillDirection FillDirection { get; set => Set(ref field, value); }
    /// <summary>It fills from the other end.</summary>
    public bool FillInverted { get; set => Set(ref field, value); }
    /// <summary>The tint at the upper edge; it passes into the lower one.</summary>
    public Colour UpperColour { get; set => Set(ref field, value); } = white;
    public Colour LowerColour { get; set => Set(ref field, value); } = white;
    public bool Grey { get; set => Set(ref field, value); }
    public Blend Blend { get; set => Set(ref field, value); } = Blend.Normal;
    /// <summary>What colours it in place of the plain picture.</summary>
    public Material? Material { get; set => Set(ref field, value); }
    public bool Additive { get => Blend == Blend.Add; set => Blend = value ? Blend.Add : Blend.Normal; }

    /// <summary>It needs no more than a place and a tint.</summary>
    private protected virtual bool IsPlain =>
        Type == PictureType.Simple && Fill >= 1 && Flip == Flip.None && !Grey && Material is null && Blend == Blend.Normal && !HasGradient;

    /// <summary>It only adds its colour to what lies below it.</summary>
    private protected bool IsLight => Additive && Material is null && !Grey && !HasGradient && Fill >= 1 && Flip == Flip.None && Type != PictureType.Tiled;

    internal override bool BlendsPlainly => Blend == Blend.Normal && Material?.Blend is null;

    bool HasGradient => UpperColour != white || LowerColour != white;

    /// <summary>What to draw when a unit is that many pixels large; null draws nothing.</summary>
    internal abstract PictureSource? Source(float scale);

    protected internal override int State => Material is null ? base.State : HashCode.Combine(base.State, Material.State);

    protected internal override void Draw(SKCanvas canvas, float alpha, float scale)
    {
        if (Fill <= 0) return;
        var picture = Source(scale);
        if (Material?.For(Rect, picture) is { } shader)
        {
            using (shader) DrawMaterial(canvas, shader, Paint(alpha));
            return;
        }
        if (picture is not { } source) return;
        if (IsPlain || Fill >= 1 && Flip == Flip.None && !HasGradient)
        {
            DrawPicture(canvas, source, source.IsTinted ? Stage.Current.Content.Look.Paint(alpha) : Paint(alpha));
            return;
        }
        int saved = canvas.Save();
        var r = Rect;
        if (Fill < 1) ClipToFill(canvas, r);
        if (HasGradient) canvas.SaveLayer(SKRect.Inflate(r, source.Margin, source.Margin), Paint(alpha));
        if (Flip != Flip.None) canvas.Scale(Flip == Flip.Vertically ? 1 : -1, Flip == Flip.Horizontally ? 1 : -1, r.MidX, r.MidY);
        DrawPicture(canvas, source, HasGradient ? Stage.Current.Content.Look.Paint(1) : Paint(alpha));
        if (HasGradient) DrawGradient(canvas, SKRect.Inflate(r, source.Margin, source.Margin));
        canvas.RestoreToCount(saved);
    }

    /// <summary>For a drawing together with others of the same image, if it can be drawn so.</summary>
    internal PicturePart? PartFor(in SKMatrix m, float alpha)
    {
        bool isTurnedOnly = m is { Persp0: 0, Persp1: 0 } && Math.Abs(m.ScaleX - m.ScaleY) + Math.Abs(m.SkewX + m.SkewY) < .0001f;
        if (!isTurnedOnly || !IsPlain || Source(Camera.ScaleOf(m)) is not { IsReduced: false } source) return null;
        var r = Rect;
        float unit = r.Width / source.Area.Width;                   // for a pixel
        if (Math.Abs(source.Area.Height * unit - r.Height) > .05f) return null;
        float left = r.Left - source.Margin, top = r.Top - source.Margin, cos = m.ScaleX * unit, sin = m.SkewY * unit;
        float x = m.ScaleX * left + m.SkewX * top + m.TransX, y = m.SkewY * left + m.ScaleY * top + m.TransY;
        if (sin == 0 && Math.Abs(cos - 1) < .001f) (cos, x, y) = (1, MathF.Round(x), MathF.Round(y));        // on whole pixels
        float around = source.Margin * source.Scale;
        var tint = source.IsTinted ? SKColors.White.WithAlpha((byte)(alpha * 255 + .5f)) : (SKColor)(Tint ?? Colour).WithAlpha(alpha);
        return new(source.Image, SKRect.Inflate(source.Area, around, around), new(cos, sin, x, y), tint);
    }

    void DrawMaterial(SKCanvas canvas, SKShader shader, SKPaint paint)
    {
        Material!.Blend?.Apply(paint);
        paint.Shader = shader;
        canvas.DrawRect(Rect, paint);
        paint.Shader = null;
    }

    /// <summary>In its colour, grey or not, and with its blend mode.</summary>
    private protected SKPaint Paint(float alpha)
    {
        if ((Tint ?? Colour).WithAlpha(1) is var colour && colour != tinted)
        {
            tinted = colour;
            tint = colour == white ? null : SKColorFilter.CreateBlendMode((SKColor)colour, SKBlendMode.Modulate);
        }
        var paint = Stage.Current.Content.Look.Paint(alpha);
        paint.ColorFilter = Grey ? greyFilter : tint;
        if (Blend != Blend.Normal) Blend.Apply(paint);
        return paint;
    }

    void DrawGradient(SKCanvas canvas, SKRect r)
    {
        bool upsideDown = Flip is Flip.Vertically or Flip.Both;     // the canvas is turned over, the gradient isn't
        using var shader = SKShader.CreateLinearGradient(new(0, upsideDown ? r.Bottom : r.Top), new(0, upsideDown ? r.Top : r.Bottom),
            [(SKColor)UpperColour, (SKColor)LowerColour], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Modulate };
        canvas.DrawRect(r, paint);
    }

    void ClipToFill(SKCanvas canvas, SKRect r)
    {
        float share = Math.Clamp(Fill, 0, 1), width = r.Width * share, height = r.Height * share;
        switch (FillDirection)
        {
            case FillDirection.Horizontal: canvas.ClipRect(SKRect.Create(FillInverted ? r.Right - width : r.Left, r.Top, width, r.Height)); break;
            case FillDirection.Vertical: canvas.ClipRect(SKRect.Create(r.Left, FillInverted ? r.Top : r.Bottom - height, r.Width, height)); break;
            case FillDirection.Radial90: ClipToWedge(canvas, r, new(r.Left, r.Bottom), -90, 90 * share); break;
            case FillDirection.Radial180: ClipToWedge(canvas, r, new(r.MidX, r.Bottom), 180, 180 * share); break;
            default: ClipToWedge(canvas, r, new(r.MidX, r.MidY), -90, 360 * share); break;
        }
    }

    // Degrees as the canvas has them: 0 leads to the right, 90 down.
    void ClipToWedge(SKCanvas canvas, SKRect r, SKPoint centre, float start, float sweep)
    {
        float full = FillDirection switch { FillDirection.Radial90 => 90, FillDirection.Radial180 => 180, _ => 360 }, reach = r.Width + r.Height;
        using var builder = new SKPathBuilder();
        builder.MoveTo(centre);
        builder.ArcTo(new SKRect(centre.X - reach, centre.Y - reach, centre.X + reach, centre.Y + reach), FillInverted ? start + full - sweep : start, sweep, false);
        builder.Close();
        using var wedge = builder.Detach();
        canvas.ClipPath(wedge, SKClipOperation.Intersect, true);
    }
}
