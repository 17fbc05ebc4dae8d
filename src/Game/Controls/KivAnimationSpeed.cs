namespace Game;

/// <summary>Plays a clip no faster than allowed.</summary>
public sealed class KivAnimationSpeed : Component
{
    public float m_fMaxSpeed = 1;
}
