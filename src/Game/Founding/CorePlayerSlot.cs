namespace Game;

/// <summary>A core player to choose.</summary>
public sealed class CorePlayerSlot : Component
{
    [Node] PlayerCardLarge m_playerCard = null!;
    [Node] Node m_ObjSelected = null!;
    TeamPlayer m_pPlayer = null!;
    CorePlayerSelectLayer m_corePlayerSelectLayer = null!;
    bool m_bSelected;

    public bool IsSelected() => m_bSelected;
    public int getPlayerId() => m_pPlayer.playerId;

    public void SetInfo(TeamPlayer player, CorePlayerSelectLayer layer)
    {
        (m_pPlayer, m_corePlayerSelectLayer) = (player, layer);
        m_playerCard.SetInfo(new(player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_CORE));
        setSelected(false);
    }

    public void setSelected(bool selected) => m_bSelected = m_ObjSelected.Active = selected;

    public void onSlotClick()
    {
        SoundPlayer.Instance.Play("EF_008");
        m_corePlayerSelectLayer.OnSelect(this);
    }
}
