namespace Game;

/// <summary>Scrolls a view until a node shows at a chosen point of the window; half way is the middle.</summary>
public static class ScrollViewController
{
    const float SpringStrength = 8, Middle = .5f;

    public static void ScrollToTarget(ScrollView view, Node target, float x) => GotoTarget(view, Anchor(view, x), target);

    /// <summary>In the middle, as far as the ends of the list allow.</summary>
    public static void ScrollToMiddle(ScrollView view, Node target)
    {
        view.UpdateScrollbars(true);
        ScrollToTarget(view, target, Middle);
        view.RestrictWithinBounds(true);
    }

    public static void ScrollToTargetSmooth(ScrollView view, Node target, float x) => GotoTargetSmooth(view, Anchor(view, x), target);

    static Vector3 Anchor(ScrollView view, float x) => (view.panel.Corners[0] + view.panel.Corners[2]) * x;

    static void GotoTarget(ScrollView view, Vector3 anchor, Node target) => view.MoveRelative(-Offset(view, anchor, target));

    static void GotoTargetSmooth(ScrollView view, Vector3 anchor, Node target) =>
        PositionSpring.Begin(view.panel.Node, view.panel.Node.LocalPosition - Offset(view, anchor, target), SpringStrength);

    static Vector3 Offset(ScrollView view, Vector3 anchor, Node target)
    {
        var panel = view.panel.Node;
        var way = panel.ToLocal(target.Position) - panel.ToLocal(anchor);
        return new(view.canMoveHorizontally ? way.X : 0, view.canMoveVertically ? way.Y : 0, 0);
    }
}
