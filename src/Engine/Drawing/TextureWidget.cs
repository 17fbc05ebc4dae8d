using SkiaSharp;

namespace Engine;

/// <summary>Shows a picture made or downloaded at run time.</summary>
public sealed class TextureWidget : PictureWidget
{
    PictureSource source;                       // as it was found last
    float sourceStep, wanted;                   // pixels to a unit there; how wide the image should be
    int sourceState;

    public Texture? Texture { get; set => Set(ref field, value); }
    /// <summary>The shown part of the picture, from 0 to 1, counted from the lower left.</summary>
    public SKRect UvRect { get; set => Set(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>Cuts off the sides or the foot of a picture that has another shape than the node, in place of stretching it.</summary>
    public bool Covers { get; set => Set(ref field, value); }

    SKRect Part
    {
        get
        {
            if (!Covers || Texture is null || Width == 0 || Height == 0) return UvRect;
            float wider = Width * Texture.Height / (float)(Height * Texture.Width), w = Math.Min(1, wider), h = Math.Min(1, 1 / wider);
            return SKRect.Create((1 - w) / 2, 1 - h, w, h);
        }
    }

    protected internal override int State => HashCode.Combine(base.State, Texture?.Version);

    protected internal override Vector2 Measure(float available) => Texture is null ? default : new(Texture.Width * UvRect.Width, Texture.Height * UvRect.Height);

    private protected override bool IsPlain => Mask is null && base.IsPlain;

    internal override PictureSource? Source(float scale)
    {
        if (Texture is null) return null;
        float window = Stage.Current.Content.Look.Scale, step = window * Sprite.Enlargement(scale / window);
        int state = OwnState;
        if (step != sourceStep || state != sourceState)
        {
            (sourceStep, sourceState, source) = (step, state, default);
            wanted = Type == PictureType.Simple ? Width / Math.Max(Part.Width, .001f) * step : Texture.Width * step;
        }
        if (wanted == 0 || Texture.Show(wanted) is not { } image) return null;
        return image == source.Image ? source : source = SourceIn(image);
    }

    PictureSource SourceIn(SKImage image)
    {
        var part = Part;
        var area = new SKRect(part.Left * image.Width, (1 - part.Bottom) * image.Height, part.Right * image.Width, (1 - part.Top) * image.Height);
        return new(image, area, Type == PictureType.Simple ? area.Width / Width : (float)image.Width / Texture!.Width, IsReduced: image.Width > wanted * 1.5f);
    }

    protected internal override void Draw(SKCanvas canvas, float alpha, float scale)
    {
        var look = Stage.Current.Content.Look;
        if (Mask is null || look.Picture(new(Mask, Width, Height, look.Scale * Sprite.Enlargement(scale / look.Scale), Mask), null) is not { } mask)
        {
            base.Draw(canvas, alpha, scale);
            return;
        }
        mask.LastFrame = look.Frame;
        canvas.SaveLayer(Rect, null);
        base.Draw(canvas, alpha, scale);
        // A layer cuts to the last pixel, also where the mask itself ends within one.
        var cut = look.Paint(1);
        cut.BlendMode = SKBlendMode.DstIn;
        canvas.SaveLayer(Rect, cut);
        mask.Source.DrawWhole(canvas, Rect, look.Paint(1));
        canvas.Restore();
        canvas.Restore();
    }
}
