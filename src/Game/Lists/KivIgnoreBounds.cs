namespace Game;

/// <summary>Marks a node that KivUIPanelScale scales as one piece.</summary>
public sealed class KivIgnoreBounds : Component
{
    sealed class Registered
    {
        public readonly HashSet<Node> list = [];
    }

    static HashSet<Node> list => Stage.Current.One<Registered>().list;

    protected override void OnCreate() => list.Add(Node);
    protected override void OnDestroy() => list.Remove(Node);

    public static bool Contains(Node node) => list.Contains(node);
}
