namespace Game;

/// <summary>An entry of a KivFastMultiGrid: what its kind means is the cell's business.</summary>
public class IReuseCellMultiData : IReuseCellData
{
    public int m_Index, m_iKind;

    public int Index { get => m_Index; set => m_Index = value; }
}
