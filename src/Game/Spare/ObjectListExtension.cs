namespace Game;

/// <summary>Destroys what a list holds.</summary>
public static class ObjectListExtension
{
    public static void ClearDestory<T>(this List<T>? list) where T : Component
    {
        if (list is null) return;
        foreach (var component in list) if (component != null) component.Node.Destroy();
        list.Clear();
    }
}
