namespace Game;

/// <summary>Widgets beside each other, on one bottom line.</summary>
public sealed class KivTableLine : Component
{
    public enum ALIGNMENT { NONE, CENTER, LEFT, RIGHT }

    public ALIGNMENT Alignment;
    public float OffsetY;                       // free above the line
    public KivTable? Table;
    List<Widget> m_listWidget = [];
    int height;

    public void Reposition()
    {
        m_listWidget = [.. Node.All<Widget>()];
        var sizes = m_listWidget.ConvertAll(SizeOf);
        height = (int)(Alignment == ALIGNMENT.NONE ? sizes.FirstOrDefault().Y : sizes.Select(s => s.Y).DefaultIfEmpty().Max());
        if (Alignment == ALIGNMENT.NONE || Table == null) return;
        float x = Alignment == ALIGNMENT.LEFT ? 0 : (Table.GetSize().X - sizes.Sum(s => s.X)) * (Alignment == ALIGNMENT.CENTER ? .5f : 1);
        for (int i = 0; i < sizes.Count; i++)
        {
            m_listWidget[i].Node.LocalPosition = new(x, -(height - (int)sizes[i].Y) / 2, 0);
            x += sizes[i].X;
        }
    }

    /// <summary>That of its highest widget.</summary>
    public float GetHeight() => height;

    public void AddNode(IEnumerable<Node> nodes)
    {
        foreach (var node in nodes)
        {
            node.SetParent(Node);
            (node.LocalScale, node.LocalPosition) = (Vector3.One, Vector3.Zero);
        }
    }

    // Texts take the size that they need.
    static Vector2 SizeOf(Widget widget)
    {
        if (widget is not TextWidget text) return new(widget.Width, widget.Height);
        text.TakeNaturalSize();
        return text.NaturalSize;
    }
}
