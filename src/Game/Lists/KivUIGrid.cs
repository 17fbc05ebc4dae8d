namespace Game;

/// <summary>
/// Places its node's children in cells when code asks for it: in an order, around a pivot, if need be gliding. Where the cells just
/// follow each other, the template's own grid does.
/// </summary>
public class KivUIGrid : Component
{
    public enum Arrangement { Horizontal, Vertical, CellSnap }
    public enum Sorting { None, Alphabetic, Horizontal, Vertical, Custom }

    const float SpringStrength = 15;
    public Arrangement arrangement;
    public Sorting sorting;
    public Pivot pivot;
    /// <summary>0 for a single line.</summary>
    public int maxPerLine;
    public float cellWidth = 200, cellHeight = 200;
    public bool animateSmoothly, hideInactive, keepWithinPanel;
    /// <summary>An older way to ask for the alphabetic order.</summary>
    public bool sorted;
    public Action? onReposition;
    public Comparison<Node>? onCustomSort;
    bool hasBegun;

    /// <summary>Lays out in the next frame.</summary>
    public bool repositionNow
    {
        set
        {
            if (value) Enabled = true;
        }
    }

    protected override void OnStart()
    {
        bool smoothly = animateSmoothly;
        animateSmoothly = false;
        Reposition();
        (animateSmoothly, hasBegun, Enabled) = (smoothly, true, false);
    }

    protected override void OnUpdate()
    {
        Reposition();
        Enabled = false;
    }

    public List<Node> GetChildList()
    {
        var children = Node.Children.Where(c => !hideInactive || c.Active);
        return sorted && sorting == Sorting.None ? Sort(Sorting.Alphabetic) : Sort(sorting);

        List<Node> Sort(Sorting by) => by switch
        {
            Sorting.Alphabetic => [.. children.OrderBy(c => c.Name, StringComparer.Ordinal)],
            Sorting.Horizontal => [.. children.OrderBy(c => c.LocalPosition.X)],
            Sorting.Vertical => [.. children.OrderByDescending(c => c.LocalPosition.Y)],
            Sorting.Custom when onCustomSort is not null => [.. children.Order(Comparer<Node>.Create(onCustomSort))],
            _ => [.. children],
        };
    }

    public Node? GetChild(int index) => GetChildList().ElementAtOrDefault(index);
    public int GetIndex(Node child) => GetChildList().IndexOf(child);

    public void AddChild(Node child)
    {
        child.SetParent(Node);
        repositionNow = true;
    }

    public bool RemoveChild(Node child)
    {
        if (child.Parent != Node) return false;
        child.SetParent(Stage.Current.Root);
        repositionNow = true;
        return true;
    }

    public virtual void Reposition()
    {
        var children = GetChildList();
        int along = maxPerLine > 0 ? Math.Min(maxPerLine, children.Count) : children.Count, lines = along > 0 ? (children.Count + along - 1) / along : 0;
        var size = arrangement == Arrangement.Vertical ? new Vector2(lines - 1, along - 1) : new Vector2(along - 1, lines - 1);
        var corner = -pivot.Share() * size * new Vector2(cellWidth, -cellHeight);
        for (int i = 0; i < children.Count; i++)
        {
            var (column, row) = arrangement == Arrangement.Vertical ? (i / along, i % along) : (i % along, i / along);
            var place = children[i].LocalPosition;
            Put(children[i], arrangement == Arrangement.CellSnap
                ? new(Snap(place.X, cellWidth), Snap(place.Y, cellHeight), place.Z)
                : new(corner.X + column * cellWidth, corner.Y - row * cellHeight, place.Z));
        }
        if (keepWithinPanel) ConstrainWithinPanel();
        onReposition?.Invoke();
    }

    static float Snap(float at, float cell) => cell > 0 ? MathF.Round(at / cell) * cell : at;

    void Put(Node child, Vector3 place)
    {
        if (animateSmoothly && hasBegun) PositionSpring.Begin(child, place, SpringStrength);
        else child.LocalPosition = place;
    }

    public void ConstrainWithinPanel()
    {
        var view = Node.GetAbove<ScrollView>();
        if (view != null)
        {
            view.UpdateScrollbars(true);
            view.RestrictWithinBounds(true);
            return;
        }
        var panel = Node.GetAbove<Panel>();
        if (panel == null) return;
        var own = Bounds.Of(Node, panel.Node);
        Node.LocalPosition += new Vector3(panel.Constrain(new(own.Min.X, own.Min.Y), new(own.Max.X, own.Max.Y)), 0);
    }
}
