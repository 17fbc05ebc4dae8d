namespace Game;

/// <summary>A dot for each offer; the one in front glows.</summary>
public sealed class ScoutMainPageUI : KivUIPage
{
    [Node] Node _goDot = null!;
    readonly List<KivRollingDot> dots = [];
    int shown = -1;

    public override void Reset()
    {
        if (dots.Count == m_maxCnt + 1 && shown == m_nowCur) return;
        if (dots.Count != m_maxCnt + 1) Rows.Fill(dots, _goDot, Enumerable.Range(0, m_maxCnt + 1), (_, _) => { });
        shown = m_nowCur;
        for (int i = 0; i < dots.Count; i++) dots[i].SetDotActive(i == shown);
    }
}
