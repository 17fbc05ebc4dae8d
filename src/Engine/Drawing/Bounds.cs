using SkiaSharp;

namespace Engine;

/// <summary>A box along the axes, given by two opposite corners.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    static readonly Bounds none = new(new(float.MaxValue), new(float.MinValue));

    public Vector3 Centre => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    /// <summary>
    /// What the active widgets on a node and below it cover, in the space of another node (without one, of the scene);
    /// nothing if there are none.
    /// </summary>
    public static Bounds Of(Node node, Node? space = null)
    {
        if (space is null) return Of(node, node.Matrix);
        return Matrix4x4.Invert(space.Matrix, out var inverse) ? Of(node, node.Matrix * inverse) : default;
    }

    /// <summary>What the content of a node takes up in the node's own space, as the layout and code have placed it: clips may move it about.</summary>
    public static Bounds Inside(Node node)
    {
        Stage.Current.FinishLayout();
        var all = none;
        foreach (var child in node.children) AddPlaced(ref all, child, default, 1, isOwn: true);
        return all == none ? default : all;
    }

    // What a template writes into a stack lies within the stack's own size, but for ornaments.
    static void AddPlaced(ref Bounds all, Node node, Vector3 origin, float scale, bool isOwn)
    {
        if (!node.Active) return;
        var box = node.Box;
        origin += node.position * scale;
        scale *= node.LocalScale.X * box.Shrink;
        if (isOwn && box is { Width: > 0, Height: > 0 })
        {
            var corner = origin + new Vector3(-box.Pivot.X * box.Width, box.Pivot.Y * box.Height, 0) * scale;
            all = all.With(corner).With(corner + new Vector3(box.Width, -box.Height, 0) * scale);
        }
        if (!box.IsFlow) foreach (var child in node.children) AddPlaced(ref all, child, origin, scale, child.isGuest);
    }

    static Bounds Of(Node node, in Matrix4x4 matrix)
    {
        var all = none;
        Add(ref all, node, matrix);
        return all == none ? default : all;
    }

    static void Add(ref Bounds all, Node node, in Matrix4x4 matrix)
    {
        if (!node.Active) return;
        foreach (var c in node.components) if (c is Widget { Enabled: true } widget) AddRect(ref all, widget.Rect, matrix);
        foreach (var child in node.children) Add(ref all, child, child.LocalMatrix * matrix);
    }

    static void AddRect(ref Bounds all, SKRect r, in Matrix4x4 matrix)
    {
        foreach (var corner in (ReadOnlySpan<Vector3>)[new(r.Left, -r.Top, 0), new(r.Right, -r.Top, 0), new(r.Left, -r.Bottom, 0), new(r.Right, -r.Bottom, 0)])
            all = all.With(Vector3.Transform(corner, matrix));
    }
}
