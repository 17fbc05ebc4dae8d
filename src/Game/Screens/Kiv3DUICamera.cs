namespace Game;

/// <summary>A camera that slides in its own plane until it stands before a point, and faces it.</summary>
public sealed class Kiv3DUICamera : Component
{
    public Vector3 m_centerPos, m_targerPos;

    public void SetCenter(Vector3 center)
    {
        m_targerPos = center;
        Node.Position = m_centerPos = center with { Z = Node.Position.Z };
        Node.LookAt(m_targerPos);
    }
}
