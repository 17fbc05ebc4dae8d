namespace Engine;

// What the stage shows: the scene, its width and its cameras.
public sealed partial class Stage
{
    /// <summary>The template that the scene was made from, once `LoadScene` has made one.</summary>
    public string Scene { get; private set; } = "";

    /// <summary>`LoadScene` has made a new scene.</summary>
    public event Action? SceneLoaded;

    /// <summary>
    /// Makes a template the new content of the stage, in a later frame, when its pictures are ready. Everything else goes, but for
    /// nodes that are kept. The task ends when the new scene is there; if there is no such template, the old one stays.
    /// </summary>
    public async Task<Node> LoadScene(string name)
    {
        long frame = Frame;
        await Content.Templates.Prepare(name);
        await new Wait(static () => false, () => Frame > frame);       // never under the feet of who asked
        var kept = new List<Node>();
        FindKept(Root, kept);
        foreach (var node in kept) if (node.Parent != Root) node.SetParent(Root, keepWorldPlace: true);
        foreach (var node in Root.children.ToArray()) if (!node.IsKept) node.DestroyNow();
        TakeNextWidth();
        Scene = name;
        var scene = Content.Templates.Create(name);
        SceneLoaded?.Invoke();
        return scene;
    }

    static void FindKept(Node node, List<Node> found)
    {
        foreach (var child in node.children) if (child.IsKept) found.Add(child); else FindKept(child, found);
    }

    /// <summary>Takes the width that the window has by now: before a screen is made, and when the window rests in another shape.</summary>
    public void TakeNextWidth()
    {
        if (Width == NextWidth) return;
        Enter();
        Width = NextWidth;
        Placements++;
        Layout.Arrange(Root, Width, Height);
        foreach (var c in Root.All<Component>()) if (c.HasLived) Run(c, static c => c.OnReshape());
    }

    /// <summary>All cameras of the scene, also those that are off.</summary>
    public IReadOnlyList<Camera> AllCameras => Cameras;

    /// <summary>The camera that draws a node.</summary>
    public Camera CameraOf(Node node)
    {
        var above = node;
        while (above.Layer == 0 && above.Parent is { } parent) above = parent;
        foreach (var camera in Cameras) if (camera.IsOn && camera.Layers.Contains(above.Layer)) return camera;
        return PlainCamera;
    }
}
