namespace Game;

/// <summary>A pocket of an album.</summary>
public sealed class PlayerAlbumMultiItem(AlbumLayer layer, PlayerAlbumItem player) : IReuseCellMultiData
{
    public readonly AlbumLayer m_playerAlbumLayer = layer;
    public readonly PlayerAlbumItem m_playerAlum = player;
}
