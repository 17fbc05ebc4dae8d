namespace Game;

/// <summary>Opens the wishes of the live album.</summary>
public sealed class LiveAlbumWishLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init("LiveAlbumWishLayer", true, data);
        KivNetAPI.GetPreviewWishPlayers(null, ProcessSuccess, ProcessError);
    }
}
