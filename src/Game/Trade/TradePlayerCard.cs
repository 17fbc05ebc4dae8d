namespace Game;

/// <summary>One of the four places for cards that go.</summary>
public sealed class TradePlayerCard : Component
{
    [Node] PlayerCardLarge m_playerCardLarge = null!;
    [Node] Node m_goCursor = null!;
    public TeamPlayer? m_player;

    public void SetInfo(TeamPlayer? player, bool isNext)
    {
        if (player is not null && player != m_player) m_playerCardLarge.SetInfo(new(player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_NATIVE, false));
        m_player = player;
        m_playerCardLarge.Node.Active = player is not null;
        m_goCursor.Active = isNext;
    }

    public void PlaySelectAnim() => Node.Get<ClipPlayer>()!.Play("animSelect");

    void OnClickCard()
    {
        if (m_player is not null) Node.GetAbove<TradeLayer>()!.OnSelectCard(m_player);
    }
}
