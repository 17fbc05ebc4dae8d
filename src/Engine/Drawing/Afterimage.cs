using SkiaSharp;

namespace Engine;

/// <summary>The last look of a node that closes. It shrinks, fades and is gone, and what it dimmed the screen with fades behind it; nothing of the node itself lives on.</summary>
public sealed class Afterimage : Widget
{
    const float Duration = .14f, EndScale = .88f;
    SKPicture? picture, dimming;
    float pixels;                               // of the picture, for a unit
    double start;

    float Share => Math.Clamp((float)(Stage.Current.RealTime - start) / Duration, 0, 1);

    /// <summary>The screen is still darker than it will be.</summary>
    public bool IsDimming => dimming != null;

    /// <summary>Leaves one below a parent, on the node's layer. The part that dims the screen keeps its size. Where nothing is drawn, as in tests, there is nothing to leave.</summary>
    public static void Leave(Node node, Node parent, Node? dim, int depth)
    {
        var stage = Stage.Current;
        if (stage.Canvas.Drawn == 0 || !node.ActiveInTree) return;
        var picture = stage.Canvas.Record(stage, node, dim);
        var place = new Node("", parent) { Layer = node.children.Count > 0 ? node.children[0].Layer : node.Layer };
        place.SetSize(stage.Width, Stage.Height);
        place.Add<Panel>().Depth = depth;
        var image = place.Add<Afterimage>();
        if (dim is not null) image.dimming = stage.Canvas.Record(stage, dim, null);
        (image.picture, image.pixels, image.start) = (picture, stage.Content.Look.Scale, stage.RealTime);
    }

    protected internal override void OnUpdate()
    {
        MarkChanged();
        if (Share >= 1) Node.Destroy();
    }

    protected override void OnDestroy()
    {
        picture?.Dispose();
        dimming?.Dispose();
    }

    protected internal override void Draw(SKCanvas canvas, float alpha, float scale)
    {
        float gone = Ease.In.At(Share), size = (dimming is null ? 1 : 1 - gone * (1 - EndScale)) / pixels;      // without dimming it fills the screen
        var r = Rect;
        canvas.Save();
        canvas.ClipRect(r);
        canvas.SaveLayer(r, Stage.Current.Content.Look.Paint(alpha * (1 - gone)));
        if (dimming != null)
        {
            canvas.Save();
            canvas.Translate(r.Left, r.Top);
            canvas.Scale(1 / pixels);
            canvas.DrawPicture(dimming);
            canvas.Restore();
        }
        canvas.Translate(r.MidX, r.MidY);
        canvas.Scale(size);
        canvas.Translate(-r.Width * pixels / 2, -r.Height * pixels / 2);
        canvas.DrawPicture(picture!);
        canvas.Restore();
        canvas.Restore();
    }
}
