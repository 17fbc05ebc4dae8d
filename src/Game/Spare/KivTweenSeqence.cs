namespace Game;

/// <summary>Plays the tweens of its node one after another; each calls OnPlayNext at its end.</summary>
public sealed class KivTweenSeqence : Component
{
    public List<Tween> Tweeners = [];
    int m_currentIndex;

    protected override void OnAuthor()
    {
        Tweeners = Node.All<Tween>(inactive: false);
        foreach (var tween in Tweeners) tween.Auto = false;
    }

    protected override void OnStart() => PlayCurrent();

    public void OnPlayNext()
    {
        foreach (var tween in Tweeners) tween.Enabled = false;
        m_currentIndex++;
        PlayCurrent();
    }

    void PlayCurrent()
    {
        if (m_currentIndex >= Tweeners.Count) return;
        Tweeners[m_currentIndex].ResetToBeginning();
        Tweeners[m_currentIndex].PlayForward();
    }
}
