namespace Game;

/// <summary>A corner of a polygon, which follows it.</summary>
public sealed class KivVertex : Component
{
    public Colour m_Color = new(1, 1, 1);
    /// <summary>Otherwise it has the polygon's colour.</summary>
    public bool m_Use_Color = true;
    KivPolygon? m_Polygon;
    (Vector3, Colour, bool) known;

    internal Vector3 Place => Node.LocalPosition + Node.Shift;
    public Colour NowColor => m_Use_Color || m_Polygon == null ? m_Color : m_Polygon.Colour;

    protected override void OnCreate() => m_Polygon = Node.GetAbove<KivPolygon>();

    protected override void OnStart() => Tell((Place, m_Color, m_Use_Color));

    protected override void OnLateUpdate()
    {
        if ((Place, m_Color, m_Use_Color) is var now && now != known) Tell(now);
    }

    void Tell((Vector3, Colour, bool) now)
    {
        known = now;
        if (m_Polygon != null) m_Polygon.MarkChanged();
    }
}
