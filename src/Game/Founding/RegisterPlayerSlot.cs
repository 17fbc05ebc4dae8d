namespace Game;

/// <summary>A player in the first line-up. The mark tells that he belongs to the chosen club.</summary>
public sealed class RegisterPlayerSlot : Component
{
    [Node] PlayerCardLarge m_playerCard = null!;
    [Node] Node m_ObjSelected = null!;
    TeamPlayer m_pPlayer = null!;

    public void SetInfo(TeamPlayer player)
    {
        m_pPlayer = player;
        m_playerCard.SetInfo(new(player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_NATIVE));
        setSelected(false);
    }

    public void setSelected(bool selected) => m_ObjSelected.Active = selected;

    public void onSlotClick() => BigPlayerCardPopup.create(new(m_pPlayer, PlayerCardBig.BIG_PLAYER_CARD_MODE_DECK, true), null, null, true, false);
}
