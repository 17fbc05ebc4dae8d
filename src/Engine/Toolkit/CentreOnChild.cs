namespace Engine;

/// <summary>Lets a scroll view come to rest only where a child of this node stands in the middle of the window.</summary>
public sealed class CentreOnChild : Component
{
    const float MomentumStrength = 9;
    ScrollView? view;
    float turned;                               // by the wheel since the last page; a touch pad gives less than a step at a time

    /// <summary>How hard a child is drawn to the middle.</summary>
    public float Strength { get; set; } = 8;
    /// <summary>A drag at least so long leads on to the next child; 0 leaves it to the nearest one.</summary>
    public float NextThreshold { get; set; }
    public Node? Centred { get; private set; }

    /// <summary>Another child goes to the middle.</summary>
    public event Action<Node>? Changed;
    /// <summary>It has arrived there.</summary>
    public event Action? Finished;

    protected override void OnEnable()
    {
        view = Node.GetAbove<ScrollView>();
        if (view == null) return;
        view.onDragFinished += Recentre;
        view.WheelTaker = Turn;
    }

    protected override void OnStart() => Recentre();

    protected override void OnDisable()
    {
        if (view == null) return;
        view.onDragFinished -= Recentre;
        view.WheelTaker = null;
    }

    // A step of the wheel leads to the next child, which it would hardly reach otherwise.
    void Turn(float steps)
    {
        turned = turned * steps < 0 ? steps : turned + steps;
        if (Centred == null || Math.Abs(turned) < 1) return;
        int way = -Math.Sign(turned);
        turned = 0;
        var children = Shown;
        CentreOn(children[Math.Clamp(children.IndexOf(Centred) + way, 0, children.Count - 1)]);
    }

    List<Node> Shown => [.. Node.Children.Where(c => c.Active)];

    /// <summary>Takes the child to which the present motion leads.</summary>
    public void Recentre()
    {
        var children = Shown;
        if (view == null || children.Count == 0) return;
        var momentum = view.currentMomentum;
        var middle = Middle - Spring.Dampen(ref momentum, MomentumStrength, float.MaxValue);
        view.currentMomentum = default;
        var nearest = children.MinBy(c => Vector3.DistanceSquared(CentreOf(c), middle))!;
        var dragged = Stage.Current.Touch.Total;
        float back = view.canMoveHorizontally ? dragged.X : -dragged.Y;         // towards earlier children
        if (nearest == Centred && NextThreshold > 0 && Math.Abs(back) > NextThreshold)
            nearest = children[Math.Clamp(children.IndexOf(nearest) - Math.Sign(back), 0, children.Count - 1)];
        CentreOn(nearest);
    }

    public void CentreOn(Node child)
    {
        if (view == null) return;
        var panel = view.Node;
        var away = panel.ToLocal(CentreOf(child)) - panel.ToLocal(Middle);
        var target = panel.LocalPosition - new Vector3(view.canMoveHorizontally ? away.X : 0, view.canMoveVertically ? away.Y : 0, 0);
        PositionSpring.Begin(panel, target, Strength).Finished += () => Finished?.Invoke();
        if (child == Centred) return;
        Centred = child;
        Changed?.Invoke(child);
    }

    Vector3 Middle => (view!.panel.Corners[0] + view.panel.Corners[2]) / 2;

    static Vector3 CentreOf(Node node) =>
        node.ToWorld(new((.5f - node.Box.Pivot.X) * node.Width, (node.Box.Pivot.Y - .5f) * node.Height, 0));
}
