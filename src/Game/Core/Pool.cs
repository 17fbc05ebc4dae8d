namespace Game;

/// <summary>Makes the nodes of one template and takes them back for the next use.</summary>
public sealed class Pool(string templateName, int count, Node? originParent)
{
    readonly Stack<Node> inactive = new(count);
    int nextId = 1;
    bool isOver;

    public string GetTemplateName() => templateName;

    /// <summary>One that came back is still hidden.</summary>
    public Node? Spawn()
    {
        while (inactive.TryPop(out var parked)) if (parked != null) return parked;
        var node = CreateSceneObject(templateName);
        if (node == null) return null;
        node.Name = $"{templateName} ({nextId++})";
        node.Add<PoolMember>().myPool = this;
        return node;
    }

    public static Node? CreateSceneObject(string name)
    {
        var template = AssetLoader.Instance.LoadFromFile(name);
        return template == null ? null : template.Copy();
    }

    public void Despawn(Node node)
    {
        if (isOver)
        {
            node.Destroy();
            return;
        }
        node.Active = false;
        node.SetParent(originParent);
        inactive.Push(node);
    }

    /// <summary>Ends the pool; what is lent out ends when it comes back.</summary>
    public void Destroy()
    {
        isOver = true;
        foreach (var node in inactive) node.Destroy();
        inactive.Clear();
        nextId = 1;
    }
}
