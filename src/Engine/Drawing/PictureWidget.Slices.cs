/*
 * Draws a picture into its widget's rectangle: whole, tiled, or cut by Border into nine patches.
 * Draw calls DrawPicture with the canvas already clipped and flipped as needed, and DrawSlices
 * then picks a way for each patch. Borders are in units, so they are multiplied by the source's
 * Scale to cut the image, but not to place the patches.
 */
using SkiaSharp;

namespace Engine;

/// <summary>How a part of a sliced picture fills its room.</summary>
public enum PartType { Invisible, Sliced, Tiled }

// Pictures whose corners keep their size.
public abstract partial class PictureWidget
{
    /// <summary>How far the corners of a sliced picture reach in, at its natural size: left, top, right, bottom.</summary>
    public Vector4 Border { get; set => Set(ref field, value); }

    // Of the advanced type.
    public PartType LeftPart { get; set => Set(ref field, value); } = PartType.Sliced;
    public PartType TopPart { get; set => Set(ref field, value); } = PartType.Sliced;
    public PartType RightPart { get; set => Set(ref field, value); } = PartType.Sliced;
    public PartType BottomPart { get; set => Set(ref field, value); } = PartType.Sliced;
    public PartType CentrePart { get; set => Set(ref field, value); } = PartType.Sliced;

    /// <summary>
    /// A subclass may replace this step alone, as Particles does, and still get the clipping, flip
    /// and gradient of Draw.
    /// </summary>
    private protected virtual void DrawPicture(SKCanvas canvas, in PictureSource source, SKPaint paint)
    {
        var r = Rect;
        switch (Type)
        {
            case PictureType.Simple: source.DrawWhole(canvas, r, paint); break;
            case PictureType.Tiled: source.DrawTiles(canvas, source.Area, r, paint); break;
            default: DrawSlices(canvas, source, r, paint); break;
        }
    }

    void DrawSlices(SKCanvas canvas, in PictureSource source, SKRect r, SKPaint paint)
    {
        // One factor serves both axes, so corners shrink without distortion when the borders
        // outgrow the room: left and right borders of 20 in a width of 30 give .75, so each is
        // drawn 15 wide. Max keeps a zero border from dividing by zero.
        float fit = Math.Min(1, Math.Min(r.Width / Math.Max(1, Border.X + Border.Z), r.Height / Math.Max(1, Border.Y + Border.W)));
        var (area, inside) = (source.Area, Border * source.Scale);
        // These cuts leave out fit: a corner that lacks room is shrunk, not cropped.
        ReadOnlySpan<float> fromX = [area.Left, area.Left + inside.X, area.Right - inside.Z, area.Right], fromY = [area.Top, area.Top + inside.Y, area.Bottom - inside.W, area.Bottom];
        ReadOnlySpan<float> toX = [r.Left, r.Left + Border.X * fit, r.Right - Border.Z * fit, r.Right], toY = [r.Top, r.Top + Border.Y * fit, r.Bottom - Border.W * fit, r.Bottom];
        for (int y = 0; y < 3; y++) for (int x = 0; x < 3; x++)
        {
            SKRect from = new(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]), to = new(toX[x], toY[y], toX[x + 1], toY[y + 1]);
            // The part settings count only for the advanced type.
            var type = Type == PictureType.Sliced ? PartType.Sliced : PartAt(x, y);
            if (type == PartType.Invisible || from.IsEmpty || to.IsEmpty) continue;
            if (type == PartType.Tiled) source.DrawTiles(canvas, from, to, paint); else source.DrawPart(canvas, from, to, paint);
        }
    }

    // A corner is there as long as one of its two edges is.
    PartType PartAt(int x, int y) => (x, y) switch
    {
        (1, 1) => CentrePart,
        (1, _) => y == 0 ? TopPart : BottomPart,
        (_, 1) => x == 0 ? LeftPart : RightPart,
        _ => (x == 0 ? LeftPart : RightPart) == PartType.Invisible && (y == 0 ? TopPart : BottomPart) == PartType.Invisible ? PartType.Invisible : PartType.Sliced,
    };
}
