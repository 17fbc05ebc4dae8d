namespace Game;

/// <summary>A grid in sections: a header takes the first place of a new row, with room above it.</summary>
public sealed class KivFastDualGrid : ReuseGrid<IReuseCellDualData>
{
    public delegate Node Func();

    public KivFastScrollView? m_KivScrollView, m_ScrollView;
    public Node? m_ScrollViewPrefab;
    public int m_headerHeight;
    readonly List<int> openers = [];            // the first entry of each row

    protected override KivFastScrollView? View => m_ScrollView != null ? m_ScrollView : m_KivScrollView;
    protected override Node? Prefab => m_ScrollViewPrefab;

    protected override void OnAuthor()
    {
        if (m_KivScrollView == null) m_KivScrollView = Node.GetAbove<KivFastScrollView>();
    }

    /// <summary>Makes the cells, from a function of the caller's or from the template; only once.</summary>
    public void InitData(Func? function = null)
    {
        if (m_ScrollView == null) m_ScrollView = m_KivScrollView != null ? m_KivScrollView : Node.GetAbove<KivFastScrollView>();
        CreateCells(function is null ? null : () => function());
    }

    public override void UpdateAllCellData()
    {
        if (View != null) PlaceEntries();
        base.UpdateAllCellData();
    }

    void PlaceEntries()
    {
        openers.Clear();
        float x = 0, y = 0;
        int inRow = 0;
        for (int k = 0; k < m_listData.Count; k++)
        {
            var entry = m_listData[k];
            bool isHeader = entry.Flag == IReuseCellDualData.Header;
            if (entry.Flag == IReuseCellDualData.RowOpener) entry.Flag = 0;     // of the last layout
            if (inRow == Columns || isHeader && inRow > 0)
            {
                if (!isHeader) entry.Flag = IReuseCellDualData.RowOpener;
                (x, y, inRow) = (0, y - m_cellHeight, 0);
            }
            if (isHeader) y -= m_headerHeight;
            if (inRow == 0) openers.Add(k);
            (entry.x, entry.y) = (x, y);
            x += m_cellWidth;
            inRow++;
        }
    }

    protected override Vector2 PlaceOf(int k) => Columns > 1 ? new(m_listData[k].x, m_listData[k].y) : base.PlaceOf(k);
    protected override float End => Node.LocalPosition.Y + (m_listData.Count > 0 ? m_listData[^1].y - m_cellHeight : 0);

    // The last row that begins above the window's upper edge.
    protected override int FirstIn(float scrolled)
    {
        if (Columns == 1) return base.FirstIn(scrolled);
        int first = 0;
        foreach (int k in openers)
        {
            if (scrolled + m_listData[k].y <= 0) break;
            first = k;
        }
        return first;
    }
}
