namespace Game;

/// <summary>Places children column by column.</summary>
public sealed class KivVerticalGrid : Component
{
    public int width = 100, height = 100, vericalCnt = 5;
    public Node? itemsPar;
    /// <summary>Columns follow each other to the left; each grows upwards.</summary>
    public bool left, up;
    /// <summary>Places them again in the next frame.</summary>
    public bool isUpdate;

    protected override void OnStart()
    {
        if (itemsPar == null) itemsPar = Node;
        Reposition();
    }

    protected override void OnUpdate()
    {
        if (!isUpdate) return;
        isUpdate = false;
        Reposition();
    }

    public void Reposition()
    {
        if (itemsPar == null) return;
        int each = Math.Max(1, vericalCnt);
        for (int i = 0; i < itemsPar.Children.Count; i++)
            itemsPar.Children[i].LocalPosition = new(i / each * (left ? -width : width), i % each * (up ? height : -height), 0);
    }
}
