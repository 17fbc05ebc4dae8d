namespace Engine;

/// <summary>Draws a node to a place, and switches itself off there. The window of a panel stands still meanwhile.</summary>
public sealed class PositionSpring : Component
{
    const float Near = .5f;
    Panel? panel;
    ScrollView? view;

    public Vector3 Target { get; private set; }
    public float Strength { get; private set; }
    public event Action? Finished;

    /// <summary>Starts towards a local position, or turns there if it is on its way already.</summary>
    public static PositionSpring Begin(Node node, Vector3 target, float strength)
    {
        var spring = node.GetOrAdd<PositionSpring>();
        (spring.Target, spring.Strength, spring.Finished, spring.Enabled) = (target, strength, null, true);
        return spring;
    }

    protected override void OnCreate() => (panel, view) = (Node.Get<Panel>(), Node.Get<ScrollView>());

    protected internal override void OnUpdate()
    {
        var rest = Target - Node.LocalPosition;
        bool arrives = rest.Length() < Near;
        Move(arrives ? rest : rest * Spring.Share(Strength, Stage.Current.RealDelta));
        if (!arrives) return;
        Enabled = false;
        Finished?.Invoke();
    }

    void Move(Vector3 step)
    {
        if (view != null)
        {
            view.MoveRelative(step);
            return;
        }
        Node.LocalPosition += step;
        if (panel != null) panel.ClipOffset -= new Vector2(step.X, step.Y);
    }
}
