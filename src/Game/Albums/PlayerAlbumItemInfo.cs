namespace Game;

/// <summary>A card in its pocket, small or, for classics, large.</summary>
public sealed class PlayerAlbumItemInfo : UIReuseScrollViewCell
{
    [Node] Node m_playerCard = null!, m_objHave = null!, m_objNone = null!, m_objWish = null!;
    AlbumLayer m_playerAlbumLayer = null!;
    PlayerAlbumItem m_pPlayer = null!;

    public override int Index { get; set; }

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is PlayerAlbumMultiItem item) SetInfo(item.m_playerAlum, item.m_playerAlbumLayer);
    }

    public void SetInfo(PlayerAlbumItem player, AlbumLayer layer)
    {
        (m_pPlayer, m_playerAlbumLayer) = (player, layer);
        var info = new PlayerCardInfo(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, false);
        if (m_playerCard.Get<PlayerCardAlbum>() is var card && card != null) card.SetInfo(info); else m_playerCard.Get<PlayerCardBig>()!.SetInfo(info);
        (m_objHave.Active, m_objNone.Active, m_objWish.Active) = (player.isOwned, !player.isActivated, player.isWish);
    }

    void OnClickItem() => PlayerAlbumItemPopup.create(m_playerAlbumLayer, m_pPlayer);
}
