namespace Game;

/// <summary>How many cards the club has and may have.</summary>
public sealed class TradePlayerCount : Component
{
    [Node] Label m_lbCurrent = null!, m_lbMax = null!;
    [Node(Optional = true)] KivColorChanger? m_colorChanger;

    public void SetInfo(int playerCnt, int maxPlayerCnt)
    {
        (m_lbCurrent.Text, m_lbMax.Text) = ($"{playerCnt}", $"{maxPlayerCnt}");
        if (m_colorChanger != null) m_colorChanger.SetColor(playerCnt < maxPlayerCnt ? 0 : 1);
    }
}
