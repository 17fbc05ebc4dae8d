namespace Game;

/// <summary>A line through a few values, with labelled rows and columns. The rows slide up by whole steps until the highest value fits; -1 is no value.</summary>
public sealed class KivGraph : Component
{
    public enum TYPE { ROW, COLUMN }

    const int NoValue = -1, Dot = 9;
    static readonly int[] roundGaps = [100, 200, 500, 1000, 2000, 5000, 10_000, 20_000, 50_000, 100_000, 1_000_000, int.MaxValue / 8];

    /// <summary>The step between two rows, and the value of the bottom one.</summary>
    public int _valueGap = 1, _valueMin;
    [Node(Optional = true)] KivMesh? _mesh;
    /// <summary>Its pivot is its left end.</summary>
    [Node] PictureWidget _textureLine = null!;
    [Node] Node _goLines = null!;
    public KivGraphData _graphDataRow = new(), _graphDataColumn = new();
    List<Dictionary<string, int>> logs = [];
    readonly Dictionary<TYPE, List<KivGraphSlot>> _dictSlot = [];
    readonly List<Vector3> _listLinePosition = [];
    readonly List<PictureWidget> _listTextureLine = [];
    /// <summary>The lower edge of the filled area.</summary>
    public float m_y = 14;

    public int GetColumnCount() => _graphDataColumn._goListPoint.Count;

    public void SetInfo(List<int> rows, List<string> columns)
    {
        if (rows.Count == columns.Count) SetInfo([.. columns.Zip(rows, (label, value) => new Dictionary<string, int> { [label] = value })]);
    }

    protected override void OnReshape() => SetInfo(logs);

    /// <summary>Each entry is one column's label with its value. The columns have room for the last ones; those left over stay empty.</summary>
    public void SetInfo(List<Dictionary<string, int>> logs)
    {
        this.logs = logs = [.. logs.TakeLast(GetColumnCount())];
        if (logs.Count < 2)
        {
            _textureLine.Node.Active = false;
            return;
        }
        if (_dictSlot.Count == 0) MakeSlots();
        LabelAxes(logs);
        _listLinePosition.Clear();
        for (int i = 0; i < logs.Count; i++) _listLinePosition.Add(PointOf(i, ValueOf(logs, i)));
        DrawLines(logs);
        DrawFill(logs);
    }

    /// <summary>Places the rows closely around the values that come next, in round steps.</summary>
    public void FitRows(IReadOnlyCollection<int> values)
    {
        int steps = _graphDataRow._goListPoint.Count - 1, low = values.DefaultIfEmpty().Min(), high = values.DefaultIfEmpty().Max();
        _valueGap = roundGaps.First(gap => low / gap * gap + steps * gap >= high);
        int needed = (high - low / _valueGap * _valueGap + _valueGap - 1) / _valueGap;
        _valueMin = Math.Max(0, (low / _valueGap - (steps - needed) / 2) * _valueGap);
    }

    static int ValueOf(List<Dictionary<string, int>> logs, int index) => logs[index].Values.First();
    public bool IsPointMinusOne(List<Dictionary<string, int>> logs, int index) => ValueOf(logs, index) == NoValue;

    public void SetValues(List<int> values, TYPE type)
    {
        foreach (var (i, slot) in _dictSlot[type].Index()) slot.SetInfo(i < values.Count ? values[i] : 0);
    }

    void MakeSlots()
    {
        foreach (var (type, data) in new[] { (TYPE.ROW, _graphDataRow), (TYPE.COLUMN, _graphDataColumn) })
        {
            data._goSlot.Active = true;
            _dictSlot[type] = [.. data._goListPoint.Select(anchor => KivUtils.InitSlot(data._goSlot, anchor).Get<KivGraphSlot>()!)];
            data._goSlot.Active = false;
        }
        _textureLine.Node.Active = true;
        foreach (var _ in _dictSlot[TYPE.COLUMN]) _listTextureLine.Add(KivUtils.InitSlot(_textureLine.Node, _goLines).Get<PictureWidget>()!);
        _textureLine.Node.Active = false;
    }

    void LabelAxes(List<Dictionary<string, int>> logs)
    {
        var rows = _dictSlot[TYPE.ROW];
        int min = _valueMin, span = _valueGap * (rows.Count - 1);
        foreach (var (i, column) in _dictSlot[TYPE.COLUMN].Index())
        {
            column.SetInfo(i < logs.Count ? logs[i].Keys.First() : "");
            if (i >= logs.Count) continue;
            int over = ValueOf(logs, i) - min - span;
            if (over > 0) min += (over + _valueGap - 1) / _valueGap * _valueGap;
        }
        foreach (var (i, row) in rows.Index()) row.SetInfo(min + _valueGap * i);
    }

    // Anchors may lie anywhere below the graph; lines and fill count from its own place.
    Vector3 PointOf(int column, int value) => new(Node.ToLocal(_graphDataColumn._goListPoint[column].Position).X, GetY(value), 0);

    /// <summary>Values beyond the rows lie on the last of them.</summary>
    public float GetY(int value)
    {
        var rows = _dictSlot[TYPE.ROW];
        float bottom = Node.ToLocal(_graphDataRow._goListPoint[0].Position).Y, top = Node.ToLocal(_graphDataRow._goListPoint[^1].Position).Y;
        return bottom + (top - bottom) * Math.Clamp((float)(value - rows[0]._value) / (rows[^1]._value - rows[0]._value), 0, 1);
    }

    void DrawLines(List<Dictionary<string, int>> logs)
    {
        bool HasValue(int i) => i >= 0 && i < logs.Count && !IsPointMinusOne(logs, i);
        foreach (var (i, line) in _listTextureLine.Index())
        {
            // A value that stands alone is a dot.
            bool isDot = HasValue(i) && !HasValue(i - 1) && !HasValue(i + 1);
            line.Node.Active = isDot || HasValue(i) && HasValue(i + 1);
            if (!line.Node.Active) continue;
            var way = isDot ? new(Dot, 0, 0) : _listLinePosition[i + 1] - _listLinePosition[i];
            line.Node.LocalPosition = isDot ? _listLinePosition[i] - way / 2 : _listLinePosition[i];
            line.Node.LocalAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
            line.Node.SetSize((int)way.Length() + (isDot ? 0 : _textureLine.Node.Height / 2), isDot ? Dot : _textureLine.Node.Height);
        }
    }

    void DrawFill(List<Dictionary<string, int>> logs)
    {
        if (_mesh == null) return;
        var points = new List<Vector3>();
        foreach (var (i, point) in _listLinePosition.Index())
            if (!IsPointMinusOne(logs, i)) points.AddRange([point with { Y = point.Y - 1 }, point with { Y = m_y }]);
        _mesh.SetVertices2D(points);
    }
}
