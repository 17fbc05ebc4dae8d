namespace Game;

/// <summary>An entry of the log as one row of the console.</summary>
public sealed class ConsoleLine(LogEntry entry, bool showsCount, bool isSelected, int size) : IReuseCellData
{
    public int Index { get; set; }
    public LogEntry Entry => entry;
    public bool ShowsCount => showsCount;
    public bool IsSelected => isSelected;
    public int Size => size;
}
