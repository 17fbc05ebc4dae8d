namespace Game;

/// <summary>Lines of widgets below each other; its height is theirs.</summary>
public sealed class KivTable : Component
{
    List<KivTableLine> m_listLine = [];

    public IReadOnlyList<KivTableLine> Lines => m_listLine;

    protected override void OnAuthor() => m_listLine = [.. Node.Children.SelectMany(c => c.Components).OfType<KivTableLine>()];

    protected override void OnStart() => Reposition();

    public KivTableLine AddLine(KivTableLine.ALIGNMENT alignment)
    {
        var line = new Node("Line", Node).Add<KivTableLine>();
        (line.Alignment, line.Table) = (alignment, this);
        m_listLine.Add(line);
        return line;
    }

    public void ClearAll()
    {
        foreach (var line in m_listLine) line.Node.DestroyNow();
        m_listLine.Clear();
    }

    public void Reposition()
    {
        float top = 0;
        foreach (var line in m_listLine)
        {
            line.Reposition();
            float height = line.GetHeight();
            line.Node.LocalPosition = new(0, top - line.OffsetY - height / 2, 0);
            top -= height + line.OffsetY;
        }
        Node.SetSize(Node.Width, (int)-top);
    }

    public Vector2 GetSize() => new(Node.Width, Node.Height);
}
