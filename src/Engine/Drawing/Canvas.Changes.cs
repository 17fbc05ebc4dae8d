using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

// Where the next picture differs from the last one, so that a surface that still has that one is drawn in part.
public sealed partial class Canvas
{
    const float GlassEdge = 24;                 // frosted glass shows what lies around it

    readonly record struct Trace(int State, SKRect Area);

    List<Trace> shown = [], next = [];

    /// <summary>In units of the stage, as `HasChanged` found it.</summary>
    public SKRect Changed { get; private set; }

    void FindChanges(Stage stage)
    {
        var whole = SKRect.Create(stage.Width, Stage.Height);
        next.Clear();
        for (int p = cover.Pass; p < passes.Count; p++)
        {
            var (sheet, camera, _) = passes[p];
            var view = camera.View(stage);
            var around = new StateHash();
            around.Add(view);
            around.Add((ulong)camera.Viewport.GetHashCode());
            var window = whole;
            for (var s = sheet; s is not null; s = s.Outer) if (s.Panel is { Clips: true } panel)
            {
                around.Add(s.Matrix);
                around.Add((ulong)panel.Window.GetHashCode());
                if (Camera.PlaneOf(s.Matrix * view, true) is { Persp0: 0, Persp1: 0, Persp2: 1 } plane) window.Intersect(plane.MapRect(panel.Window));
            }
            foreach (ref readonly var item in CollectionsMarshal.AsSpan(sheet.Items)[(p == cover.Pass ? cover.Item : 0)..])
            {
                var state = around;
                state.Add(item);
                var matrix = Upright(Camera.PlaneOf(item.Matrix * view, true));
                var area = matrix is { Persp0: 0, Persp1: 0, Persp2: 1 } ? matrix.MapRect(item.Widget.Bounds) : whole;
                area.Intersect(window);
                next.Add(new(state.Value, area));
            }
        }
        var changed = coverIsDue ? whole : Difference() ?? whole;
        (shown, next) = (next, shown);
        if (hasGlass) foreach (var (sheet, camera, _) in passes) foreach (var item in sheet.Items) if (item.Widget is Backdrop { FillsStage: false } glass)
        {
            var area = SKRect.Inflate(Camera.PlaneOf(item.Matrix * camera.View(stage), true).MapRect(glass.Rect), GlassEdge, GlassEdge);
            if (area.IntersectsWith(changed)) changed.Union(area);
        }
        changed.Intersect(whole);
        Changed = changed;
    }

    // Empty when all that differs is out of sight, null when nothing does.
    SKRect? Difference()
    {
        int before = shown.Count, now = next.Count, first = 0, end = 0, least = Math.Min(before, now);
        for (; first < least && shown[first].State == next[first].State;) first++;
        while (end < least - first && shown[^(end + 1)].State == next[^(end + 1)].State) end++;
        SKRect? all = null;
        void Add(SKRect area) => all = all is not { IsEmpty: false } others ? area : area.IsEmpty ? others : SKRect.Union(others, area);
        for (int i = first; i < Math.Max(before, now) - end; i++)
        {
            if (before == now && shown[i].State == next[i].State) continue;
            if (i < before - end) Add(shown[i].Area);
            if (i < now - end) Add(next[i].Area);
        }
        return all;
    }
}
