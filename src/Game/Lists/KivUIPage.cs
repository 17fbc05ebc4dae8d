namespace Game;

/// <summary>The base of page indicators: it is told the last and the current page, then to draw itself.</summary>
public class KivUIPage : Component
{
    public int m_maxCnt, m_nowCur;

    public virtual void Reset() { }
}
