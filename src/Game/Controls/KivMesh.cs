namespace Game;

/// <summary>Fills the area below a line. Its points come in pairs, one on the line and one on the lower edge.</summary>
public sealed class KivMesh : Component
{
    public void SetVertices2D(List<Vector3> points)
    {
        if (points.Count == 0) return;
        static Vector2 Flat(Vector3 p) => new(p.X, p.Y);
        Node.GetOrAdd<Polygon>().Points = [.. points.Where((_, i) => i % 2 == 0).Select(Flat), .. points.Where((_, i) => i % 2 == 1).Select(Flat).Reverse()];
    }
}
