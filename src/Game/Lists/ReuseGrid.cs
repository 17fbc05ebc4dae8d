namespace Game;

/// <summary>
/// A list of any length on a windowful of cells. Each entry keeps its cell as long as it is near the window; what leaves at one end
/// comes back at the other with another entry, and only then is a cell filled anew.
/// </summary>
public abstract class ReuseGrid<T> : Component where T : class, IReuseCellData
{
    const int SpareLines = 2;
    static readonly ClipPlayer[] noPlayers = [];

    public int m_cellWidth, m_cellHeight;
    public bool m_InitCreateData;
    public int m_Column = 1;
    /// <summary>Whether further columns come where there is room, and all share the list's whole width.</summary>
    public bool m_Fills;
    public List<T> m_listData = [];
    protected int m_maxLine;
    UIReuseScrollViewCell[]? m_cellList;
    Func<Node>? create;                         // makes the cells instead of the template
    ClipPlayer[][] players = [];                // of each cell
    int[] shown = [];                           // the entry in each cell, -1 for none
    int lastCount;                              // of the entries, when all cells were last filled
    float lastPos = -1, gap;                    // between two cells of a row

    protected abstract KivFastScrollView? View { get; }
    protected abstract Node? Prefab { get; }

    public int MaxCellData => m_listData.Count;
    public UIReuseScrollViewCell[]? CellListData => m_cellList;
    public int MaxCellList => m_cellList?.Length ?? 0;
    public bool IsInit() => m_cellList is not null;

    public int Columns => !IsVertical ? 1 : Math.Max(Math.Max(1, m_Column), m_Fills ? (int)(View!.panel.ClipSize.X / m_cellWidth) : 1);
    float ColumnWidth => m_Fills ? View!.panel.ClipSize.X / Columns : m_cellWidth;
    protected int Lines => (m_listData.Count + Columns - 1) / Columns;
    bool IsVertical => View!.movement == ScrollView.Movement.Vertical;
    /// <summary>How far the list has been scrolled.</summary>
    float Position => IsVertical ? -View!.panel.ClipOffset.Y : View!.panel.ClipOffset.X;

    // ---- entries

    public void AddItem(T ListData, bool Update)
    {
        m_listData.Add(ListData);
        if (Update) UpdateAllCellData();
    }

    public void InsertItem(int idx, T ListData, bool Update)
    {
        m_listData.Insert(idx, ListData);
        if (Update) UpdateAllCellData();
    }

    public void RemoveItem(T? ListData, bool Update)
    {
        if (ListData is null) return;
        m_listData.Remove(ListData);
        if (Update) UpdateAllCellData();
    }

    public void ClearItem(bool Update)
    {
        m_listData.Clear();
        if (Update) UpdateAllCellData();
    }

    /// <summary>Takes the caller's list itself.</summary>
    public void ChangeItem(List<T> list) => m_listData = list;

    /// <summary>Shows these entries in place of the old ones.</summary>
    public void SetItems(IEnumerable<T> items)
    {
        m_listData = [.. items];
        UpdateAllCellData();
    }

    public T? GetCellData(int index) => index >= 0 && index < m_listData.Count ? m_listData[index] : null;

    // ---- cells

    protected void CreateCells(Func<Node>? create)
    {
        if (m_cellList is not null || View == null || create is null && Prefab == null) return;
        if (create is null && Prefab!.Get<UIReuseScrollViewCell>() == null)
        {
            Stage.LogOnce($"the list's cell \"{Prefab.Name}\" has no class that fills it", Node);
            return;
        }
        Repostion();
        (m_cellList, this.create) = ([], create);
        Grow(m_maxLine * Columns);
    }

    void Grow(int count)
    {
        int first = m_cellList!.Length;
        if (count <= first) return;
        Array.Resize(ref m_cellList, count);
        Array.Resize(ref players, count);
        Array.Resize(ref shown, count);
        Array.Fill(shown, -1);                  // each entry may have another cell now
        for (int i = first; i < count; i++)
        {
            var node = create is null ? Prefab!.Copy(Node) : create();
            if (node.Parent != Node) node.SetParent(Node);
            if (i == 0) gap = m_cellWidth - node.Width;
            node.Name += Columns == 1 || m_Fills ? $": {i}" : $": {i % Columns}x{i / Columns}";
            (node.LocalScale, node.LocalPosition, node.Active) = (Vector3.One, Vector3.Zero, false);
            m_cellList[i] = node.Get<UIReuseScrollViewCell>()!;
            players[i] = node.All<ClipPlayer>().ToArray() is { Length: > 0 } some ? some : noPlayers;
            OnCellCreated(m_cellList[i], i);
        }
    }

    protected virtual void OnCellCreated(UIReuseScrollViewCell cell, int place) { }

    public void RemoveCellAll()
    {
        if (m_cellList is null) return;
        m_listData.Clear();
        foreach (var cell in m_cellList) cell.Node.Destroy();
        m_cellList = null;
    }

    UIReuseScrollViewCell? FindCell(int idx) => Array.Find(m_cellList ?? [], c => c.Index == idx);

    public void UpdateCellData(int idx)
    {
        if (m_listData.Find(d => d.Index == idx) is { } entry) UpdateCellData(idx, entry);
    }

    public void UpdateCellData(int idx, T cellData)
    {
        var cell = FindCell(idx);
        if (cell != null) cell.UpdateData(cellData);
    }

    public void SendMessageFromCellList(string methodName)
    {
        foreach (var cell in m_cellList ?? []) cell.Node.Send(methodName);
    }

    public void SendMessageFromCellList(string methodName, int idx)
    {
        if (idx >= 0 && idx < MaxCellList) m_cellList![idx].Node.Send(methodName);
    }

    // ---- the window

    protected override void OnCreate()
    {
        if (m_InitCreateData && m_cellWidth != 0 && View != null && View.movement is ScrollView.Movement.Horizontal or ScrollView.Movement.Vertical) CreateCells(null);
    }

    protected override void OnUpdate()
    {
        if (m_cellList is not null && View != null && Position != lastPos) Validate();
    }

    // What a cell just does goes on.
    protected override void OnReshape()
    {
        if (m_cellList is null) return;
        if (m_Fills) Array.Fill(shown, -1);     // each entry has another place now
        Fit();
    }

    /// <summary>After any change of the list: bounds, window, and every cell anew.</summary>
    public virtual void UpdateAllCellData()
    {
        CreateCells(null);
        if (View == null || m_cellList is null) return;
        if (m_listData.Count < lastCount) Rows.MoveUp();
        lastCount = m_listData.Count;
        Array.Fill(shown, -1);
        Fit();
    }

    void Fit()
    {
        UpdateBounds();
        View!.StopScroll();
        Repostion();
        Grow(m_maxLine * Columns);
        Validate();
    }

    void Repostion()
    {
        var window = View!.panel.ClipSize;
        m_maxLine = (int)MathF.Ceiling(IsVertical ? window.Y / m_cellHeight : window.X / m_cellWidth) + SpareLines;
    }

    void UpdateBounds()
    {
        var place = Node.LocalPosition;
        var end = IsVertical ? place with { X = -place.X, Y = End } : new(place.X + m_listData.Count * m_cellWidth, -place.Y, place.Z);
        View!.bounds = new Bounds(end, end + Vector3.One).With(place);
        View.UpdateScrollbars(true);
        View.RestrictWithinBounds(true, true, true);
    }

    void Validate()
    {
        lastPos = Position;
        int first = m_listData.Count <= m_cellList!.Length ? 0 : FirstIn(Math.Max(0, lastPos));
        for (int k = first; k < first + m_cellList.Length; k++) Show(k, k % m_cellList.Length);
    }

    void Show(int k, int slot)
    {
        var cell = m_cellList![slot];
        bool isThere = k < m_listData.Count;
        if (!isThere) cell.Node.Active = false;
        if (shown[slot] == (isThere ? k : -1)) return;
        shown[slot] = isThere ? k : -1;
        if (!isThere) return;
        var entry = m_listData[k];
        entry.Index = k;
        cell.Node.Active = true;
        cell.Node.LocalPosition = new(PlaceOf(k), cell.Node.LocalPosition.Z);
        if (m_Fills) cell.Node.SetSize(ColumnWidth - gap, cell.Node.Height);
        foreach (var player in players[slot]) player.Reset();       // what the last entry's clips left behind
        cell.UpdateData(entry);
    }

    /// <summary>The first entry to be shown when the list has been scrolled so far.</summary>
    protected virtual int FirstIn(float scrolled) => (int)(scrolled / (IsVertical ? m_cellHeight : m_cellWidth)) * Columns;

    protected virtual Vector2 PlaceOf(int k) => IsVertical ? new(k % Columns * ColumnWidth, -(k / Columns) * m_cellHeight) : new(k * m_cellWidth, 0);

    /// <summary>The lower end of a vertical list in the panel.</summary>
    protected virtual float End => Node.LocalPosition.Y - Lines * m_cellHeight;

    /// <summary>Shows an entry at the beginning of the window, as far as the list goes on behind it.</summary>
    public void SetPostion(int idx)
    {
        CreateCells(null);
        if (View == null) return;
        if (Columns > 1)
        {
            int rest = m_listData.Count % Columns;
            idx = Math.Min(idx, m_listData.Count - (rest != 0 ? (m_maxLine - SpareLines) * Columns + rest : (m_maxLine - 1) * Columns));
        }
        else idx = Math.Min(idx, m_listData.Count + 1 - m_maxLine);
        var offset = IsVertical ? new Vector2(0, -(idx / Columns) * m_cellHeight) : new(idx * m_cellWidth, 0);
        View.MoveTo(offset);
        UpdateAllCellData();
    }
}
