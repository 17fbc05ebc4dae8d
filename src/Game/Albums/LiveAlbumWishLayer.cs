namespace Game;

/// <summary>The live cards that the club wishes for.</summary>
public sealed class LiveAlbumWishLayer : AlbumWishLayer
{
    [Node] Label m_lbCount = null!;

    protected override void ShowCover() => m_lbCount.Text = $"{Album.players.Count(Shows)}";
    protected override bool Shows(PlayerAlbumItem player) => player.isWish;
    protected override string WhyEmpty => Album.players.Exists(Shows) ? "page" : "album";

    /// <summary>A card leaves at once when its wish is taken back, and the list begins anew at its top.</summary>
    public override void OnPlayerStatusChanged()
    {
        ShowCover();
        ShowCards();
        GoToTop();
    }

    public override void Request() => KivNetAPI.GetPreviewWishPlayers(this, SetInfo);
    internal override void SetWish(int playerId, bool isWish, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.SetPreviewPlayerWish(null, playerId, isWish, success, error);
}
