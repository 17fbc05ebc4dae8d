namespace Game;

/// <summary>Where the still cuts of certain names appear.</summary>
[Authored]
public sealed class StillCutPosition
{
    public List<string> names = [];
    public List<Node> objects = [];

    public bool contains(string name) => names.Contains(name);
    public Node ObjectFor(string name) => objects[names.IndexOf(name)];

    public static void SetDict(IDictionary<string, Node> map, List<string> names, List<Node> objects)
    {
        for (int i = 0; i < names.Count; i++) map[names[i]] = objects[i];
    }
}
