namespace Game;

/// <summary>Five ratings as a pentagon, clockwise from the top.</summary>
public sealed class KivAbilityGraph : Component
{
    const int Highest = 150;
    const float sin36 = .58778524f, cos36 = .809017f, sin18 = .309017f, cos18 = .95105654f;
    const float Thickness = 2.5f;

    [Node("fill", Below = true)] Polygon m_fill = null!;
    [Node("Line01", Below = true)] Node line01 = null!;
    [Node("Line02", Below = true)] Node line02 = null!;
    [Node("Line03", Below = true)] Node line03 = null!;
    [Node("Line04", Below = true)] Node line04 = null!;
    [Node("Line05", Below = true)] Node line05 = null!;

    public void SetGraph(int ability01, int ability02, int ability03, int ability04, int ability05, float scale)
    {
        int Radius(int ability) => (int)(Math.Min(ability, Highest) * scale);
        int top = Radius(ability01), upperRight = Radius(ability02), lowerRight = Radius(ability03), lowerLeft = Radius(ability04), upperLeft = Radius(ability05);
        Vector2 p0 = new(-sin36 * lowerLeft, -cos36 * lowerLeft), p1 = new(sin36 * lowerRight, -cos36 * lowerRight),
            p2 = new(-cos18 * upperLeft, sin18 * upperLeft), p3 = new(cos18 * upperRight, sin18 * upperRight), p4 = new(0, top);
        m_fill.Points = [p4, p3, p1, p0, p2];
        Join(line01, p0, p1);
        Join(line02, p0, p2);
        Join(line03, p1, p3);
        Join(line04, p2, p4);
        Join(line05, p3, p4);
    }

    static void Join(Node line, Vector2 from, Vector2 to)
    {
        var way = to - from;
        line.SetSize(way.Length(), Thickness);
        line.LocalPosition = new((from + to) / 2, 0);
        line.LocalAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
    }
}
