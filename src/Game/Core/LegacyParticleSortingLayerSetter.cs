namespace Game;

/// <summary>Draws its effect above the panels around it.</summary>
public sealed class LegacyParticleSortingLayerSetter : Component
{
    const int ForegroundDepth = 3000;           // above all panels of its layer
    const string Foreground = "Foreground2";
    const int ForegroundOrder = 2;
    public string Name = Foreground;
    public int Order = ForegroundOrder;

    protected override void OnStart()
    {
        if (Node.Get<Widget>() != null) Raise(Node, Name, Order);
    }

    public static void Raise(Node node, string name = Foreground, int order = ForegroundOrder) =>
        node.GetOrAdd<Panel>().Depth = (name.StartsWith("Foreground") ? ForegroundDepth : 0) + order;
}
