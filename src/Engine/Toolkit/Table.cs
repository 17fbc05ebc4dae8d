namespace Engine;

/// <summary>Lets code change how a row, column or grid of the template lays out its children. They follow every change by themselves.</summary>
public sealed class Table : Component
{
    public int Columns
    {
        get => Node.Box.Columns;
        set
        {
            Node.Box.Columns = value;
            Node.SizeChanged();
        }
    }

    /// <summary>The room between children, across and down.</summary>
    public Vector2 Padding
    {
        get => new(Node.Box.Gap, float.IsNaN(Node.Box.GapDown) ? Node.Box.Gap : Node.Box.GapDown);
        set
        {
            (Node.Box.Gap, Node.Box.GapDown) = (Node.Box.Kind == Kind.Column ? value.Y : value.X, value.Y);
            Node.SizeChanged();
        }
    }

    public event Action? Repositioned;

    /// <summary>For those who want to know when the children stand in their places.</summary>
    public void Reposition()
    {
        Stage.Current.FinishLayout();
        Repositioned?.Invoke();
    }
}
