namespace Game;

/// <summary>A core player to choose. The first press chooses him, each further one turns his card over.</summary>
public sealed class CorePlayerSlot : Component
{
    [Node] KivRefPrefab m_cardPlace = null!;
    [Node] Node m_ObjSelected = null!;
    PlayerCardBig m_playerCard = null!;
    TeamPlayer m_pPlayer = null!;
    CorePlayerSelectLayer m_corePlayerSelectLayer = null!;
    bool m_bSelected, m_bIsClicked;

    public bool IsSelected() => m_bSelected;
    public int getPlayerId() => m_pPlayer.playerId;
    public TeamPlayer Player => m_pPlayer;

    protected override void OnCreate() => m_cardPlace.OnCreate += OnCreatePlayerCardBig;

    public void OnCreatePlayerCardBig(Node card) => m_playerCard = card.Get<PlayerCardBig>()!;

    public void SetInfo(TeamPlayer player, CorePlayerSelectLayer layer)
    {
        (m_pPlayer, m_corePlayerSelectLayer) = (player, layer);
        m_playerCard.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, -128, false, true));
        foreach (var collider in m_playerCard.Node.All<BoxCollider>()) collider.Enabled = false;        // the slot takes the touches
        setSelected(false);
    }

    public void setSelected(bool selected)
    {
        m_bSelected = m_ObjSelected.Active = selected;
        if (selected && m_bIsClicked) m_playerCard.ClickCard();
        m_bIsClicked = selected;
    }

    public void onSlotClick() => m_corePlayerSelectLayer.OnSelect(this);
}
