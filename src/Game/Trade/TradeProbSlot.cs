namespace Game;

/// <summary>A card that may come back, with its chance.</summary>
public sealed class TradeProbSlot : Component
{
    [Node("tradeProbSlots")] KivSwitch _switch = null!;
    [Node] KivSpriteChanger m_spriteChangerBg = null!;
    [Node] Node m_goOverall = null!, m_goUnknown = null!;
    [Node] Label m_lbOverall = null!, m_lbPorbs = null!;
    [Node] List<KivColorChanger> m_goPercents = [];

    /// <summary>Rare kinds have their own range, so only the common ones tell their least overall. Beside odds that are told, an empty place asks nothing.</summary>
    public void SetInfo(TradeProb? row, bool isTold)
    {
        _switch.SetCase(row is null ? "EMPTY" : "PERCENT");
        m_goUnknown.Active = !isTold;
        if (row is null) return;
        m_spriteChangerBg.SetSprite(row.type.ToString().ToLowerInvariant());
        m_goOverall.Active = row.type is PlayerType.NORMAL or PlayerType.SPECIAL;
        (m_lbOverall.Text, m_lbPorbs.Text) = ($"{row.minOverall}", $"{row.prob:0}");
        foreach (var percent in m_goPercents) percent.SetColor(KivUtils.GetPlayerTypeColorIndex(row.type));
    }
}
