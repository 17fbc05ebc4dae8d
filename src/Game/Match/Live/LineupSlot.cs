namespace Game;

/// <summary>A player's row in the line-up beside the field; the one at bat is selected.</summary>
public sealed class LineupSlot : Component
{
    public enum LineupSlotType { FIELDER, PITCHER }

    const int SelectedColour = 0, PlainColour = 1;

    [Node] KivColorChanger _colorChangerNameFielder = null!;
    /// <summary>A fielder's name, then a pitcher's.</summary>
    [Node] List<Label> m_lbName = [];
    [Node] Sprite m_sprSelected = null!;
    [Node] Node m_GoNum = null!;
    [Node] KivSpriteChanger m_sprChangerNum = null!;
    Player m_pPlayer = null!;
    GameResultTeamSet m_side = null!;
    int m_no;
    bool m_isSelected;
    LineupSlotType m_slotType;

    /// <summary>What a fielder's name leaves free of its place.</summary>
    public float SpareWidth => Math.Max(0, m_lbName[0].Width - m_lbName[0].SizeOf(m_lbName[0].Text).X);

    public void SetInfo(Player player, int no, GameResultTeamSet side)
    {
        (m_pPlayer, m_side, m_no, m_isSelected, m_slotType) = (player, side, no, false, no == 0 ? LineupSlotType.PITCHER : LineupSlotType.FIELDER);
        refresh();
    }

    public void refresh()
    {
        m_sprSelected.Alpha = m_isSelected ? 1 : 0;
        m_GoNum.Active = m_isSelected;
        m_sprChangerNum.SetSprite(m_no == 0 ? null : $"{m_no}");
        for (int i = 0; i < m_lbName.Count; i++)
        {
            m_lbName[i].Node.Active = i == (int)m_slotType;
            m_lbName[i].Text = m_side.ShortNameOf(m_pPlayer);
        }
        if (m_slotType == LineupSlotType.FIELDER) _colorChangerNameFielder.SetColor(m_isSelected ? SelectedColour : PlainColour);
    }

    public void setSelected(bool isSelected)
    {
        if (m_isSelected == isSelected) return;
        m_isSelected = isSelected;
        refresh();
    }

    public void setPlayer(Player player)
    {
        if (m_pPlayer.playerId == player.playerId) return;
        m_pPlayer = player;
        refresh();
    }

    public int getPlayerId() => m_pPlayer.playerId;
}
