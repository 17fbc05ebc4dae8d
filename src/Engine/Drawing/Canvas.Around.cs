using SkiaSharp;

namespace Engine;

// What a window shows beside the stage.
public sealed partial class Canvas
{
    static readonly SKColor dim = new(3, 8, 12, 165);

    /// <summary>The picture behind everything, if it fills the stage.</summary>
    public Sprite? Ground => FindGround()?.Item.Widget as Sprite;

    (DrawItem Item, Camera Camera)? FindGround()
    {
        foreach (var (sheet, camera, _) in passes) foreach (var item in sheet.Items)
            if (item.Widget is Sprite { Type: PictureType.Simple } sprite && sprite.Height >= Stage.Height && sprite.Width >= Stage.Current.Width && sprite.NaturalSize.X > 0) return (item, camera);
        return null;
    }

    /// <summary>Fills the window around the stage with that picture, enlarged and dim.</summary>
    public void DrawAround(Stage stage, SKCanvas canvas, SKSizeI window, float scale, SKPoint corner)
    {
        if (FindGround() is not var (item, camera)) return;
        var pixels = SKMatrix.CreateScaleTranslation(scale, scale, corner.X, corner.Y);
        var matrix = Upright(Camera.PlaneOf(item.Matrix * camera.View(stage), true)).PostConcat(pixels);
        var area = matrix.MapRect(item.Widget.Rect);
        float cover = Math.Max(window.Width / area.Width, window.Height / area.Height);
        int saved = canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(pixels.MapRect(SKRect.Create(stage.Width, Stage.Height)), SKClipOperation.Difference);
        canvas.SetMatrix(matrix.PostConcat(SKMatrix.CreateScale(cover, cover, window.Width / 2f, window.Height / 2f)));
        item.Widget.Draw(canvas, item.Alpha, Camera.ScaleOf(matrix));           // in the size that is there already
        canvas.DrawColor(dim, SKBlendMode.SrcOver);
        canvas.RestoreToCount(saved);
    }
}
