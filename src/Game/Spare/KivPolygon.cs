namespace Game;

/// <summary>Quads between movable corners, each in a colour of its own. What remains of the last four adds nothing.</summary>
public sealed class KivPolygon : Mesh
{
    [Node("corner", Optional = true, Below = true)] public List<KivVertex> mListVerts = [];

    protected override void OnFill(List<Vector3> verts, List<Vector2> uvs, List<Colour> cols)
    {
        if (mListVerts.Count < 3) return;
        for (int first = 0; first < mListVerts.Count; first += 4) for (int i = first; i < first + 4; i++)
        {
            var corner = mListVerts[Math.Min(i, mListVerts.Count - 1)];
            verts.Add(corner == null ? default : corner.Place with { Z = 0 });
            uvs.Add(default);
            cols.Add(corner == null ? DrawingColour : corner.NowColor);
        }
    }
}
