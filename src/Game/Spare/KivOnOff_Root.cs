namespace Game;

/// <summary>Hides the marked nodes below it when the screen is created, so that templates can show them.</summary>
public sealed class KivOnOff_Root : Component
{
    public List<KivOnOff_Child> children = [];

    protected override void OnAuthor()
    {
        if (children.Count == 0) FindChildren();
    }

    protected override void OnCreate() => SetOff();

    public void SetOff()
    {
        foreach (var child in children) child.Node.Active = false;
    }

    // ---- for those who write layouts

    public void FindChildren() => children = Node.All<KivOnOff_Child>();

    /// <summary>Marks what is inactive now, each time only the outermost node, and shows it.</summary>
    public void AutoAttach()
    {
        children.Clear();
        foreach (var node in Node.Tree().Skip(1))
        {
            var hidden = FindDisableParent(node);
            if (hidden != null && hidden.Get<KivOnOff_Child>() == null) Add(hidden.Add<KivOnOff_Child>());
        }
        foreach (var child in children) child.Node.Active = true;
    }

    public void AutoRemove()
    {
        children.Clear();
        foreach (var child in Node.All<KivOnOff_Child>()) child.DestroyNow();
    }

    /// <summary>Reports marks that are gone, and takes up and hides new ones.</summary>
    public void FindDisableChild()
    {
        var found = Node.All<KivOnOff_Child>();
        foreach (var child in children.Except(found)) LegacyLog.LogWarning("KivOnOff_Child Missing!! " + child.Node.Name, context: child.Node);
        foreach (var child in found.Except(children).ToArray())
        {
            LegacyLog.LogWarning("Find New Child Disable GameObject!! " + child.Node.Name, context: child.Node);
            Add(child);
            child.Node.Active = false;
        }
    }

    public List<KivOnOff_Child> Add(KivOnOff_Child newOne) => children = [.. children, newOne];
    public List<KivOnOff_Child> Remove(KivOnOff_Child removeOne) => children = [.. children.Where(c => c != removeOne)];

    /// <summary>The topmost of the inactive nodes from here upwards; none if this one is active.</summary>
    public static Node? FindDisableParent(Node? source)
    {
        if (source == null || source.Active) return null;
        while (source.Parent != null && !source.Parent.Active) source = source.Parent;
        return source;
    }
}
