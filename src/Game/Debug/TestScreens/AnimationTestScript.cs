namespace Game;

/// <summary>Begins an animation anew, however far it has come.</summary>
public sealed class AnimationTestScript : Component
{
    const float SlowMotion = .25f;

    [Node] ClipPlayer testAnimation = null!;
    [Node] KivToggleButton m_slow = null!;

    void OnClickAnimPlay()
    {
        testAnimation.Stop();
        testAnimation.Play();
    }

    void OnClickSlow() => testAnimation.Speed = m_slow.IsSelected ? SlowMotion : 1;
}
