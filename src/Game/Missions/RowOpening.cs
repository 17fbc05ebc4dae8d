namespace Game;

/// <summary>Opens a row with the entry that is next, so that each reward lies where the last one lay.</summary>
public sealed class RowOpening : Component
{
    Node first = null!;

    /// <summary>The entries stand side by side in a scroll view.</summary>
    public static void With<TEntry>(List<TEntry> entries, int next) where TEntry : Component
    {
        if (next >= 0) entries[next].Node.Add<RowOpening>().first = entries[0].Node;
    }

    // when the row is seen for the first time: only then it has its length
    protected override void OnStart()
    {
        var row = Node.GetAbove<ScrollView>()!;
        row.ResetPosition();                    // measures it
        float way = Node.LocalPosition.X - first.LocalPosition.X, rest = row.bounds.Size.X + 2 * row.panel.SoftEdge.X - row.panel.ClipSize.X;
        if (rest > 0) row.SetDragAmount(Math.Min(1, way / rest), 0, false);
    }
}
