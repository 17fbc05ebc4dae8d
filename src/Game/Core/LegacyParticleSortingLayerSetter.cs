namespace Game;

/// <summary>Draws its effect above the panels around it.</summary>
public sealed class LegacyParticleSortingLayerSetter : Component
{
    const int ForegroundDepth = 3000;           // above all panels of its layer
    public string Name = "Foreground2";
    public int Order = 2;

    protected override void OnStart()
    {
        if (Node.Get<Widget>() != null) Node.GetOrAdd<Panel>().Depth = (Name.StartsWith("Foreground") ? ForegroundDepth : 0) + Order;
    }
}
