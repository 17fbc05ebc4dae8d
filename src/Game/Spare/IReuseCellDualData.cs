namespace Game;

/// <summary>An entry or a section's header in a KivFastDualGrid, which also says where it stands.</summary>
public class IReuseCellDualData : IReuseCellData
{
    public const int Header = 1, RowOpener = 2;

    public virtual int Index { get; set; }
    /// <summary>A header by its maker, a row opener by the grid; any other value means an ordinary entry.</summary>
    public virtual int Flag { get; set; }
    public float x, y;
}
