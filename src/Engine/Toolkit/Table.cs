namespace Engine;

/// <summary>Tells when the children of a row, column or grid stand in their places. They follow every change by themselves.</summary>
public sealed class Table : Component
{
    public event Action? Repositioned;

    public void Reposition()
    {
        Stage.Current.FinishLayout();
        Repositioned?.Invoke();
    }
}
