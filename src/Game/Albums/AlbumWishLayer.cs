namespace Game;

/// <summary>The base of the wish lists: a card whose wish is taken back leaves them.</summary>
public abstract class AlbumWishLayer : AlbumLayer
{
    public override void OnPlayerStatusChanged() => Renew();
}
