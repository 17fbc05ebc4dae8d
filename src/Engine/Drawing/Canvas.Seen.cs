using SkiaSharp;

namespace Engine;

// What a player sees, for those who measure it.
public sealed partial class Canvas
{
    /// <summary>All that is drawn now, from the back to the front, without what lies blurred below a backdrop.</summary>
    public List<SeenWidget> See(Stage stage)
    {
        stage.FinishLayout();
        Collect(stage);
        var seen = new List<SeenWidget>();
        foreach (var (sheet, camera, _) in passes)
        {
            var (view, share) = (camera.View(stage), camera.Viewport);
            var window = SKRect.Create(share.Left * stage.Width, (1 - share.Bottom) * Stage.Height, share.Width * stage.Width, share.Height * Stage.Height);
            for (var s = sheet; s is not null; s = s.Outer)
                if (s.Panel is { Clips: true } panel) window = SKRect.Intersect(window, Camera.PlaneOf(s.Matrix * view, true).MapRect(panel.Window));
            See(sheet.Items, view, 1, window, seen);
        }
        return seen;
    }

    static void See(List<DrawItem> items, in Matrix4x4 view, float alpha, SKRect window, List<SeenWidget> seen)
    {
        foreach (var item in items)
        {
            if (item.Widget is Backdrop { FillsStage: true }) seen.Clear();
            var matrix = item.Matrix * view;
            var plane = Camera.PlaneOf(matrix, true);
            if (plane.Persp2 <= 0 || !plane.MapRect(item.Widget.Rect).IntersectsWith(window)) continue;
            if (item.Widget is Flat flat) See(flat.Items, matrix, alpha * item.Alpha, window, seen);
            else seen.Add(new(item.Widget, plane, window, alpha * item.Alpha));
        }
    }
}
