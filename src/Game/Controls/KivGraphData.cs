namespace Game;

/// <summary>An axis of a graph: the template of its labels, and where they stand, the bottom row or the left column first.</summary>
[Authored]
public sealed class KivGraphData
{
    public Node _goSlot = null!;
    public List<Node> _goListPoint = [];
}
