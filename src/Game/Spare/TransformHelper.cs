namespace Game;

/// <summary>Finds active nodes by name, the node itself among them.</summary>
public static class TransformHelper
{
    public static Node? GetChild(string name, Node root) => root.Tree(false).FirstOrDefault(n => n.IsCalled(name));

    /// <summary>The first node of each name.</summary>
    public static Dictionary<string, Node> GetChilds(List<string> names, Node root)
    {
        var found = new Dictionary<string, Node>();
        foreach (var node in root.Tree(false))
        {
            if (!names.Contains(node.Name)) continue;
            if (!found.TryAdd(node.Name, node)) LegacyLog.LogWarning($"there is more than one \"{node.Name}\" in {root}");
        }
        return found;
    }

    public static T? GetComponentByChilds<T>(Dictionary<string, Node> childs, string name) where T : class =>
        childs.TryGetValue(name, out var node) ? node.Get<T>() : null;
}
