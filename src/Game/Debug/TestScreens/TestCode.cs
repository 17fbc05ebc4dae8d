namespace Game;

/// <summary>Moves an object among its siblings: the later ones are drawn above.</summary>
public sealed class TestCode : Component
{
    [Node] Node m_goObject = null!;
    [Node] Label m_lbIndex = null!;
    int m_IndexNumber;

    protected override void OnStart() => Move(0);

    // At the end the number goes one beyond the last place, and no further.
    void OnClickAdd() => Move(m_goObject.Index >= m_IndexNumber ? m_IndexNumber + 1 : m_IndexNumber);
    void OnClickMinus() => Move(Math.Max(0, m_IndexNumber - 1));

    void Move(int number)
    {
        m_goObject.Index = m_IndexNumber = number;
        LegacyLog.Log(m_lbIndex.Text = $"Sibling Index : {m_goObject.Index}");
    }
}
