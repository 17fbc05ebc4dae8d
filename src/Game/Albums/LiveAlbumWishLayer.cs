namespace Game;

/// <summary>The live cards that the club wishes for.</summary>
public sealed class LiveAlbumWishLayer : AlbumWishLayer
{
    [Node] Label m_lbCount = null!;

    protected override void ShowCover() => m_lbCount.Text = $"{Album.players.Count}";

    /// <summary>The list begins anew at its top.</summary>
    public override void OnPlayerStatusChanged() => KivNetAPI.Repeat(this, () => KivNetAPI.GetPreviewWishPlayers(this, Turn));

    public override void Request() => KivNetAPI.GetPreviewWishPlayers(this, SetInfo);
    internal override void SetWish(int playerId, bool isWish, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.SetPreviewPlayerWish(null, playerId, isWish, success, error);
}
