namespace Game;

/// <summary>How many of something there are, and how many there may be: cards of a club, or chosen clubs.</summary>
public sealed class TradePlayerCount : Component
{
    [Node] Label m_lbCount = null!, m_lbMax = null!;
    [Node("lbCount")] KivColorChanger m_colour = null!;
    Func<int, int, bool> isMarked = (current, max) => current >= max;

    public void SetInfo(int current, int max)
    {
        (m_lbCount.Text, m_lbMax.Text) = (current.ToString(), $"/ {max}");
        m_colour.SetColor(isMarked(current, max) ? 1 : 0);
    }

    public void RefreshCount(int current, int max) => SetInfo(current, max);

    /// <summary>When the count stands out; unless set, when there can't be more.</summary>
    public void SetColorChangeCondition(Func<int, int, bool> condition) => isMarked = condition;
}
