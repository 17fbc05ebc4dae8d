using SkiaSharp;

namespace Engine;

// What a window shows beside the stage.
public sealed partial class Canvas
{
    const float Dim = .62f;

    /// <summary>The picture behind everything, if it fills the stage.</summary>
    public Sprite? Ground => FindGround()?.Item.Widget as Sprite;

    (DrawItem Item, Camera Camera)? FindGround()
    {
        foreach (var (sheet, camera, _) in passes) foreach (var item in sheet.Items)
            if (item.Widget is Sprite { Type: PictureType.Simple } sprite && sprite.Height >= Stage.Height && sprite.Width >= Stage.Current.Width && sprite.NaturalSize.X > 0) return (item, camera);
        return null;
    }

    /// <summary>Lets that picture go on beside the stage, mirrored and dim.</summary>
    public void DrawAround(Stage stage, SKCanvas canvas, SKSizeI window, float scale, SKPoint corner)
    {
        if (FindGround() is not var (item, camera)) return;
        var pixels = SKMatrix.CreateScaleTranslation(scale, scale, corner.X, corner.Y);
        var area = pixels.MapRect(SKRect.Create(stage.Width, Stage.Height));
        var matrix = Camera.PlaneOf(item.Matrix * camera.View(stage), true).PostConcat(pixels);
        int saved = canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(area, SKClipOperation.Difference);
        bool isWide = corner.X > corner.Y;
        foreach (bool isFirst in (ReadOnlySpan<bool>)[true, false])
        {
            var mirror = isWide ? SKMatrix.CreateScale(-1, 1, isFirst ? area.Left : area.Right, 0) : SKMatrix.CreateScale(1, -1, 0, isFirst ? area.Top : area.Bottom);
            canvas.Save();
            canvas.ClipRect(isWide ? isFirst ? new(0, 0, area.Left, window.Height) : new(area.Right, 0, window.Width, window.Height)
                : isFirst ? new(0, 0, window.Width, area.Top) : new(0, area.Bottom, window.Width, window.Height));
            Draw(canvas, item, matrix.PostConcat(mirror));
            canvas.Restore();
        }
        canvas.DrawColor(SKColors.Black.WithAlpha((byte)(255 * Dim)), SKBlendMode.SrcOver);
        canvas.RestoreToCount(saved);
    }
}
