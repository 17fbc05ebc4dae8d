namespace Game;

/// <summary>How many cards the club has, and how many it may have.</summary>
public sealed class TradePlayerCount : Component
{
    [Node] Label m_lbCount = null!, m_lbMax = null!;
    [Node("lbCount")] KivColorChanger m_colour = null!;

    public void SetInfo(int current, int max)
    {
        (m_lbCount.Text, m_lbMax.Text) = (current.ToString(), $"/ {max}");
        m_colour.SetColor(current >= max ? 1 : 0);
    }

    public void RefreshCount(int current, int max) => SetInfo(current, max);
}
