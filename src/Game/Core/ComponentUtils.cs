namespace Game;

/// <summary>Finds components above and below a node.</summary>
public static class ComponentUtils
{
    /// <summary>On everything below the node, but not on itself.</summary>
    public static void SetChildLayerRecursive(Node node, int layer)
    {
        foreach (var below in node.Tree()) if (below != node) below.Layer = layer;
    }

    public static T? GetComponentInParent<T>(this Component component, bool includeInactive = false) where T : class => component.Node.GetComponentInParent<T>(includeInactive);

    /// <summary>The first on the node or its active parents; with inactive ones, on its parents only.</summary>
    public static T? GetComponentInParent<T>(this Node node, bool includeInactive = false) where T : class
    {
        for (var above = includeInactive ? node.Parent : node; above != null; above = above.Parent)
            if ((includeInactive || above.ActiveInTree) && above.Get<T>() is { } found) return found;
        return null;
    }

    public static T? GetComponentOnlyInChildren<T>(this Node node) where T : class => node.Children.Select(c => c.GetBelow<T>()).FirstOrDefault(c => c is not null);
}
