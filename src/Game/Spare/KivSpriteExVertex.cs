namespace Game;

/// <summary>A handle of a bent sprite, which follows it.</summary>
public sealed class KivSpriteExVertex : Widget
{
    KivSpriteEx? m_SpriteEx;
    Vector3 m_v3;

    protected override void OnCreate() => m_SpriteEx = Node.GetAbove<KivSpriteEx>();

    protected override void OnStart() => Tell(Node.Position);

    protected override void OnLateUpdate()
    {
        if (Node.Position is var now && now != m_v3) Tell(now);
    }

    void Tell(Vector3 place)
    {
        m_v3 = place;
        if (m_SpriteEx != null) m_SpriteEx.MarkChanged();
    }
}
