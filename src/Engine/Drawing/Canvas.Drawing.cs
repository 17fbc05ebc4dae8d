using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

// How what was collected is drawn.
public sealed partial class Canvas
{
    readonly PictureBatch batch = new();
    (DrawItem Item, SKMatrix Matrix) first;     // of the batch
    SKMatrix pixels;                            // from the stage to the last surface
    (int Pass, int Item) cover;                 // where what is seen begins
    bool coverIsDue;

    public void Draw(Stage stage, SKSurface surface, float scale, SKPoint corner)
    {
        if (collected != stage.Frame) Collect(stage);
        collected = -1;                         // what HasChanged saw holds for one drawing
        if (fresh.Count > 1) stage.Content.Look.PrepareNow(fresh.Select(s => s.Wanted));
        (Drawn, HasGpu) = (0, surface.Context is not null);
        pixels = SKMatrix.CreateScaleTranslation(scale, scale, corner.X, corner.Y);
        surface.Canvas.Save();
        surface.Canvas.ResetMatrix();
        surface.Canvas.ClipRect(pixels.MapRect(SKRect.Create(stage.Width, Stage.Height)));
        FindCover(stage);
        if (coverIsDue) FindCover(stage, renews: true);
        if (hasGlass || coverIsDue || !DrawInBands(surface, canvas => DrawPasses(canvas, null))) DrawPasses(surface.Canvas, surface);
        surface.Canvas.Restore();

        void DrawPasses(SKCanvas canvas, SKSurface? whole)
        {
            for (int i = cover.Pass; i < passes.Count; i++)
                if (passes[i].Sheet.Items.Count > 0) DrawPass(stage, canvas, whole, pixels, passes[i], i == cover.Pass ? cover.Item : 0);
        }
    }

    internal bool HasGpu { get; private set; }

    /// <summary>What is being drawn goes right onto the opaque stage: neither into a picture of its own nor through soft edges.</summary>
    internal bool IsBare { get; set; }

    /// <summary>What is seen of a node now, in pixels of the window, but for a part of it and for what it blurs.</summary>
    internal SKPicture Record(Stage stage, Node node, Node? without)
    {
        stage.FinishLayout();
        Collect(stage);
        float scale = stage.Content.Look.Scale;
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(stage.Width * scale, Stage.Height * scale));
        isRecording = true;
        foreach (var pass in passes)
        {
            pass.Sheet.Items.RemoveAll(i => i.Widget is Backdrop || !i.Widget.Node.IsBelow(node) || without is not null && i.Widget.Node.IsBelow(without));
            if (pass.Sheet.Items.Count > 0) DrawPass(stage, canvas, null, SKMatrix.CreateScale(scale, scale), pass, 0);
        }
        isRecording = false;
        return recorder.EndRecording();
    }

    // A kept backdrop covers all that lies below it, so that the picture begins there. What moves below is followed only now and then.
    void FindCover(Stage stage, bool renews = false)
    {
        (cover, coverIsDue) = (default, false);
        if (!hasBackdrop) return;
        var below = new StateHash();
        for (int p = 0; p < passes.Count; p++)
        {
            AddView(ref below, passes[p], stage);
            var items = passes[p].Sheet.Items;
            for (int i = 0; i < items.Count; i++)
            {
                if (items[i].Widget is Backdrop { FillsStage: true } backdrop)
                {
                    if (renews) backdrop.Follow(below.Value, pixels, stage.RealTime);
                    coverIsDue = backdrop.IsDue(below.Value, pixels, stage.RealTime);
                    if (backdrop.IsKept) cover = (p, i);
                }
                below.Add(items[i]);
            }
        }
    }

    void DrawPass(Stage stage, SKCanvas canvas, SKSurface? surface, SKMatrix pixels, Pass pass, int firstItem)
    {
        var (sheet, camera, _) = pass;
        var view = camera.View(stage) * new Matrix4x4(pixels.ScaleX, 0, 0, 0, 0, pixels.ScaleY, 0, 0, 0, 0, 1, 0, pixels.TransX, pixels.TransY, 0, 1);
        int saved = canvas.Save();
        canvas.SetMatrix(pixels);
        if (camera.Viewport is var v && v != new SKRect(0, 0, 1, 1))
            canvas.ClipRect(SKRect.Create(v.Left * stage.Width, (1 - v.Bottom) * Stage.Height, v.Width * stage.Width, v.Height * Stage.Height));
        bool soft = false;
        IsBare = !isRecording;
        for (var s = sheet; s is not null; s = s.Outer) if (s.Panel is { Clips: true } panel)
        {
            canvas.SetMatrix(Camera.PlaneOf(s.Matrix * view, true));
            canvas.ClipRect(panel.Window, SKClipOperation.Intersect, true);
            soft |= panel.Softness != default;
            IsBare = false;
        }
        if (soft) canvas.SaveLayer();
        DrawItems(canvas, surface, pixels.ScaleX, view, sheet.Items, firstItem);
        for (var s = soft ? sheet : null; s is not null; s = s.Outer) if (s.Panel is { } panel)
        {
            canvas.SetMatrix(Camera.PlaneOf(s.Matrix * view, true));
            FadeEdges(canvas, panel.Window, panel.SoftEdge);
        }
        canvas.RestoreToCount(saved);
    }

    void DrawItems(SKCanvas canvas, SKSurface? surface, float scale, in Matrix4x4 view, List<DrawItem> items, int firstItem)
    {
        SKRect window = canvas.DeviceClipBounds;
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items)[firstItem..])
        {
            if (item.Widget is Backdrop { FillsStage: true } backdrop)
            {
                DrawBatch(canvas);
                backdrop.Draw(canvas, surface, scale);
                continue;
            }
            var matrix = Upright(Camera.PlaneOf(item.Matrix * view, true));
            if (matrix.Persp2 <= 0 || !IsInside(matrix, item.Widget.Bounds, window)) continue;      // behind the camera, or out of sight
            Drawn++;
            if (item.Widget is PictureWidget picture && picture.PartFor(matrix, item.Alpha) is { } part && (HasGpu || !part.IsOnWholePixels))
            {
                if (part.Image != batch.Image) DrawBatch(canvas);
                if (batch.Count == 0) first = (item, matrix);
                batch.Add(part);
                continue;
            }
            DrawBatch(canvas);
            Draw(canvas, item, matrix);
        }
        DrawBatch(canvas);
    }

    // One that fails leaves the picture to the others.
    static void Draw(SKCanvas canvas, in DrawItem item, in SKMatrix matrix)
    {
        int saved = canvas.SaveCount;
        try
        {
            canvas.SetMatrix(matrix);
            item.Widget.Draw(canvas, item.Alpha, Camera.ScaleOf(matrix));
        }
        catch (Exception e)
        {
            canvas.RestoreToCount(saved);
            Stage.LogOnce($"can't be drawn: {e}", item.Widget.Node);
        }
    }

    void DrawBatch(SKCanvas canvas)
    {
        if (batch.Count == 1) Draw(canvas, first.Item, first.Matrix);
        else if (batch.Count > 1)
        {
            canvas.ResetMatrix();
            batch.Draw(canvas, Stage.Current.Content.Look.Paint(1));
        }
        batch.Clear();
        first = default;
    }

    // What faces a camera in perspective is only larger or smaller.
    static SKMatrix Upright(in SKMatrix m) => m is not { Persp0: 0, Persp1: 0, Persp2: > 0 and not 1 } ? m
        : new(m.ScaleX / m.Persp2, m.SkewX / m.Persp2, m.TransX / m.Persp2, m.SkewY / m.Persp2, m.ScaleY / m.Persp2, m.TransY / m.Persp2, 0, 0, 1);

    static bool IsInside(in SKMatrix m, SKRect r, SKRect window)
    {
        if (m.Persp0 != 0 || m.Persp1 != 0) return true;
        float x = m.ScaleX * r.MidX + m.SkewX * r.MidY + m.TransX, y = m.SkewY * r.MidX + m.ScaleY * r.MidY + m.TransY;
        float halfWidth = (Math.Abs(m.ScaleX) * r.Width + Math.Abs(m.SkewX) * r.Height) / 2, halfHeight = (Math.Abs(m.SkewY) * r.Width + Math.Abs(m.ScaleY) * r.Height) / 2;
        return x + halfWidth > window.Left && x - halfWidth < window.Right && y + halfHeight > window.Top && y - halfHeight < window.Bottom;
    }

    static void FadeEdges(SKCanvas canvas, SKRect window, Vector2 edge)
    {
        if (edge.X > 0) Fade(canvas, window, new(window.Left, 0), new(window.Right, 0), edge.X / window.Width);
        if (edge.Y > 0) Fade(canvas, window, new(0, window.Top), new(0, window.Bottom), edge.Y / window.Height);
    }

    static void Fade(SKCanvas canvas, SKRect window, SKPoint from, SKPoint to, float share)
    {
        using var shader = SKShader.CreateLinearGradient(from, to, [SKColors.Transparent, SKColors.Black, SKColors.Black, SKColors.Transparent], [0, share, 1 - share, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = shader };
        canvas.DrawRect(window, paint);
    }
}
