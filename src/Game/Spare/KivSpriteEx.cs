namespace Game;

/// <summary>A sprite bent over a grid of movable handles, row by row from the lower left. Without handles it is an ordinary sprite.</summary>
public class KivSpriteEx : Mesh
{
    [Node("vertex", Optional = true, Below = true)] public List<KivSpriteExVertex> mVerts = [];
    /// <summary>Columns and rows of quads.</summary>
    public int _vrt_x = 1, _vrt_y = 1;
    public Node? mGameObjChild;

    /// <summary>Whether the first quad has its corners.</summary>
    protected bool HasCorners => Handle(0) != null && Handle(1) != null && Handle(2) != null && Handle(3) != null;

    protected KivSpriteExVertex? Handle(int index) => index < mVerts.Count ? mVerts[index] : null;

    /// <summary>What lies within the picture's borders, from 0 to 1.</summary>
    protected (Vector2 Min, Vector2 Max) Inner()
    {
        var size = NaturalSize;
        if (size.X <= 0 || size.Y <= 0) return (Vector2.Zero, Vector2.One);
        return (new(Border.X / size.X, Border.W / size.Y), new(1 - Border.Z / size.X, 1 - Border.Y / size.Y));
    }

    protected override void OnFill(List<Vector3> verts, List<Vector2> uvs, List<Colour> cols)
    {
        if (!HasCorners)
        {
            base.OnFill(verts, uvs, cols);
            return;
        }
        if (SpriteName == "") return;
        var (min, max) = Inner();
        var step = (max - min) / new Vector2(_vrt_x, _vrt_y);
        for (int row = 0; row < _vrt_y; row++) for (int column = 0; column < _vrt_x; column++)
        {
            int first = row * (_vrt_x + 1) + column, above = first + _vrt_x + 1;
            foreach (int handle in (ReadOnlySpan<int>)[first, above, above + 1, first + 1]) verts.Add(PlaceOf(Handle(handle)));
            var corner = min + step * new Vector2(column, row);
            uvs.AddRange([corner, corner + step with { X = 0 }, corner + step, corner + step with { Y = 0 }]);
            cols.AddRange([DrawingColour, DrawingColour, DrawingColour, DrawingColour]);
        }
    }

    static Vector3 PlaceOf(KivSpriteExVertex? handle) => handle == null ? default : handle.Node.LocalPosition + handle.Node.Shift;

    /// <summary>Makes a new grid of handles that shows the picture as it is.</summary>
    public void ResetVertex(int cntX, int cntY)
    {
        (_vrt_x, _vrt_y) = (Math.Max(1, cntX), Math.Max(1, cntY));
        if (mGameObjChild != null) mGameObjChild.DestroyNow();
        mGameObjChild = new Node("_vertex_", Node);
        mVerts = [];
        var corner = -PivotOffset * new Vector2(Width, Height);
        for (int row = 0; row <= _vrt_y; row++) for (int column = 0; column <= _vrt_x; column++)
        {
            var node = new Node($"v{mVerts.Count}", mGameObjChild) { LocalPosition = new(corner + new Vector2((float)column * Width / _vrt_x, (float)row * Height / _vrt_y), 0) };
            mVerts.Add(node.Add<KivSpriteExVertex>());
            node.SetSize(Width / _vrt_x, Height / _vrt_y);
        }
        MarkChanged();
    }
}
